import { useProfile } from "../../core/api/account/accountQueries";
import { useRankingProfile } from "../../core/api/ranking/rankingQueries";

/** The user's tier; none where it did not load. */
export function useTier(): number | undefined {
  const { data: profile } = useProfile();
  const { data: ranking } = useRankingProfile();
  return profile?.tier ?? ranking?.levelTier;
}
