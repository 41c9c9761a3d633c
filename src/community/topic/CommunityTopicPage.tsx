export function CommunityTopicPage() {
  return null;
}
