import type { CommunityProfile } from "../../core/api/community/types";

/** First and last name, else the display name, else the username. */
export function memberName(profile: CommunityProfile): string {
  const fullName = [profile.first_name, profile.last_name].filter(Boolean).join(" ");
  return fullName || profile.display_name || profile.username;
}
