/*
 * Joins the tier card, the points history and the reveal modal. It holds which reward was claimed
 * and whether the modal is open; the list and the "new rewards" button both go through
 * `openReveal` to set the two together.
 */
import { useState } from "react";
import {
  useRankingTransactions,
  useRewardReveals,
  useUnrevealedRewardsCount,
} from "../../core/api/ranking/rankingQueries";
import type { PointsTransaction } from "../../core/api/ranking/types";
import { lazyPart } from "../../core/lazyPart";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { PointsEarnedSection } from "./PointsEarnedSection";
import { newRewards } from "./rewards";
import { TierOverview } from "./TierOverview";
import "./PointsRewardsDashboard.css";

const RewardRevealModal = lazyPart(() => import("./RewardRevealModal"));

/** Where the user stands, what brought the points, and the rewards still to be revealed. */
export function PointsRewardsDashboard() {
  const { data: transactions = [], isError, refetch } = useRankingTransactions();
  const { data: unrevealed } = useUnrevealedRewardsCount();
  const reveals = useRewardReveals();
  // Also selects the modal's mode: a reward means "single", undefined means "sequential".
  const [claimed, setClaimed] = useState<PointsTransaction>();
  const [isRevealing, setRevealing] = useState(false);
  // Worked out again on each render, so `waiting[0]` can become another reward while the modal is
  // open.
  const waiting = newRewards(transactions, reveals);
  // A count of 0 from the query is kept; the loaded list is counted only when there is no count
  // yet.
  const unrevealedCount = unrevealed?.count ?? waiting.length;

  /** One reward, or else all that wait, one after the other. */
  function openReveal(reward?: PointsTransaction) {
    // Set on every opening, also to undefined, so that a reward claimed earlier does not turn a
    // sequential run into a single one.
    setClaimed(reward);
    setRevealing(true);
  }

  return (
    <div className="rewards">
      <TierOverview />
      <PointsEarnedSection
        reveals={reveals}
        unrevealedCount={unrevealedCount}
        onNewRewardsClick={() => openReveal()}
        onClaimReward={openReveal}
      />
      <LazyModal isOpen={isRevealing}>
        <RewardRevealModal
          isOpen={isRevealing}
          mode={claimed ? "single" : "sequential"}
          reward={claimed ?? waiting[0]}
          totalUnrevealedCount={unrevealedCount}
          hasFailed={!claimed && isError && transactions.length === 0}
          onRetry={refetch}
          onDismiss={() => setRevealing(false)}
        />
      </LazyModal>
    </div>
  );
}
