export function CreateTopicPage() {
  return null;
}
