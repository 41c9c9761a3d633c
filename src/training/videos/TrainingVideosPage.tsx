export function TrainingVideosPage() {
  return null;
}
