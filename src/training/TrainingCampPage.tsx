export function TrainingCampPage() {
  return null;
}
