/*
 * Sends the new bio to the server and then writes it into the cached profiles.
 */
import { queryClient } from "../../queryClient";
import { communityKeys, myCommunityProfileQuery } from "./communityQueries";
import { communityService } from "./communityService";
import type { CommunityProfile } from "./types";

/** Changes the signed-in member's bio, at once wherever it shows. */
export async function saveBio(bio: string): Promise<void> {
  // Awaited first, so a failed request throws and leaves the cache as it was.
  await communityService.updateProfile({ bio });
  const me = queryClient.getQueryData(myCommunityProfileQuery.queryKey);
  // Without a cached profile the member's id is unknown, so the second key cannot be built.
  if (!me) return;
  for (const queryKey of [communityKeys.myProfile, communityKeys.profile(me.user_id)])
    queryClient.setQueryData<CommunityProfile>(queryKey, (profile) => profile && { ...profile, bio });
}
