export function PointsAndRewardsPage() {
  return null;
}
