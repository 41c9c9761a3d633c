export function CommunityLeaderboardPage() {
  return null;
}
