export function CommunityUserProfilePage() {
  return null;
}
