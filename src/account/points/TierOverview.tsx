/*
 * Gathers the tier, the ranking profile and the levels, and hands them to the card once all three
 * are there.
 */
import { useTranslation } from "react-i18next";
import { useProfile } from "../../core/api/account/accountQueries";
import { useRankingLevels, useRankingProfile } from "../../core/api/ranking/rankingQueries";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { TierOverviewCard } from "./TierOverviewCard";
import { useTier } from "./useTier";

/** The tier card, or why it cannot be shown: figures that did not load never read as none. */
export function TierOverview() {
  const { t } = useTranslation();
  // Not required for the card: its reward points are preferred, and the ranking's own figure
  // stands in while they are missing.
  const { data: profile } = useProfile();
  const ranking = useRankingProfile();
  const levels = useRankingLevels();
  const tier = useTier();

  if (!tier || !ranking.data || !levels.data) {
    // Retrying asks again only for the queries without data; for the others `false` goes into
    // `Promise.all`, which accepts plain values.
    return (
      <LoadFailure
        message={t("battleDetail.battleError")}
        onRetry={() => Promise.all([!ranking.data && ranking.refetch(), !levels.data && levels.refetch()])}
      />
    );
  }
  return (
    <TierOverviewCard
      tier={tier}
      tierPoints={ranking.data.tierPoints}
      rewardPoints={profile?.rewards_points ?? ranking.data.rewardPoints}
      levels={levels.data}
    />
  );
}
