import { lazy, Suspense, useState } from "react";
import {
  useRankingTransactions,
  useRewardReveals,
  useUnrevealedRewardsCount,
} from "../../core/api/ranking/rankingQueries";
import type { PointsTransaction } from "../../core/api/ranking/types";
import { orReload } from "../../core/orReload";
import { PointsEarnedSection } from "./PointsEarnedSection";
import { newRewards } from "./rewards";
import { TierOverview } from "./TierOverview";
import "./PointsRewardsDashboard.css";

const RewardRevealModal = lazy(() => orReload(import("./RewardRevealModal")));

/** Where the user stands, what brought the points, and the rewards still to be revealed. */
export function PointsRewardsDashboard() {
  const { data: transactions = [], isError, isFetching, refetch } = useRankingTransactions();
  const { data: unrevealed } = useUnrevealedRewardsCount();
  const reveals = useRewardReveals();
  const [claimed, setClaimed] = useState<PointsTransaction>();
  const [isSequenceOpen, setSequenceOpen] = useState(false);
  const waiting = newRewards(transactions, reveals);
  const unrevealedCount = unrevealed?.count ?? waiting.length;

  return (
    <div className="rewards">
      <TierOverview />
      <PointsEarnedSection
        reveals={reveals}
        unrevealedCount={unrevealedCount}
        onNewRewardsClick={() => setSequenceOpen(true)}
        onClaimReward={setClaimed}
      />
      <Suspense>
        {claimed && (
          <RewardRevealModal mode="single" reward={claimed} onDismiss={() => setClaimed(undefined)} />
        )}
        {isSequenceOpen && (
          <RewardRevealModal
            mode="sequential"
            reward={waiting[0]}
            totalUnrevealedCount={unrevealedCount}
            hasFailed={isError && transactions.length === 0}
            isRetrying={isFetching}
            onRetry={refetch}
            onDismiss={() => setSequenceOpen(false)}
          />
        )}
      </Suspense>
    </div>
  );
}
