export function CommunityHubPage() {
  return null;
}
