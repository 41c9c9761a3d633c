/*
 * Shows the way to the next tier beside the user's reward points and current tier. `tierProgress`
 * works out the goal, the share and the remainder from the tier points and the levels; the card
 * itself just formats and draws them. At the top tier a short notice replaces the progress, while
 * the two facts remain.
 */
import { Star } from "lucide-react";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import type { RankingLevel } from "../../core/api/ranking/types";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { tierProgress } from "./tierProgress";
import "./TierOverviewCard.css";

interface TierOverviewCardProps {
  tier: number;
  tierPoints: number;
  /**
   * Shown as a fact of its own; it plays no part in the progress, which rests on `tierPoints`.
   */
  rewardPoints: number;
  levels: RankingLevel[];
}

/** The next tier's badge, large, is the progress bar: its top chevron fills with the points. */
export function TierOverviewCard({ tier, tierPoints, rewardPoints, levels }: TierOverviewCardProps) {
  const { t } = useTranslation();
  const { isTop, nextTier, nextName, goal, share, remaining } = tierProgress(tier, tierPoints, levels);
  // An empty name also falls back to the translated one, which `??` would not do.
  const next = nextName || tierName(nextTier, t);
  // Serves as the visible heading and as the accessible name of the progress bar.
  const title = t("pointsRewards.progressTowardsTier", { tier: next });

  // The bar draws one span for each tier up to the next, so a next tier of 3 gives three chevrons.
  // Its reported value is capped at the goal, since `aria-valuenow` must not pass `aria-valuemax`:
  // 1,600 points towards 1,500 are announced as 1,500.
  return (
    <section className="tier-card">
      {isTop ? (
        <h2 className="tier-card__progress">{t("pointsRewards.maxTierReached")}</h2>
      ) : (
        <div className="tier-card__progress">
          <h2>{title}</h2>
          <p className="tier-card__points figure">
            <strong>{tierPoints.toLocaleString("en-US")}</strong>{" "}
            <span>/ {goal.toLocaleString("en-US")}</span>
          </p>
          <div
            className="tier-climb"
            style={{ "--progress": share } as CSSProperties}
            role="progressbar"
            aria-label={title}
            aria-valuemax={goal}
            aria-valuenow={Math.min(tierPoints, goal)}
          >
            {Array.from({ length: nextTier }, (_, step) => (
              <span key={step} />
            ))}
          </div>
          <p className="tier-card__remaining">
            {t("pointsRewards.remainingToTier", { points: remaining.toLocaleString("en-US"), tier: next })}
          </p>
        </div>
      )}
      <dl className="tier-card__fact">
        <dt>{t("pointsRewards.rewardPoints")}</dt>
        <dd>
          <Star className="icon" />
          <span className="figure">{rewardPoints.toLocaleString("en-US")}</span>
        </dd>
      </dl>
      <dl className="tier-card__fact">
        <dt>{t("pointsRewards.tierLabel")}</dt>
        <dd>
          <TierIcon tier={tier} />
          {tierName(tier, t)}
        </dd>
      </dl>
    </section>
  );
}
