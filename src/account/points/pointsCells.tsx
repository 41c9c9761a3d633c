/*
 * Holds the cells and row styling that the views of the points history share. Whether an entry is
 * unrevealed or expired is asked of the reward helpers, so that the row, the claim button and the
 * expiry date agree. The follow-up cell picks one of three outcomes: the entry's own action, a
 * link to its battle, or a placeholder.
 */
import type { CSSProperties, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Link, useNavigate } from "react-router";
import type { PointsTransaction } from "../../core/api/ranking/types";
import { battlePath } from "../../core/routes";
import { useAuth } from "../../core/session/AuthProvider";
import { useDateFormat } from "../../i18n/useDateFormat";
import { Button } from "../../ui/Button/Button";
import { endsSession, followUpPath, getCleanCtaText } from "./followUp";
import {
  battleIdOf,
  claimTimeLeft,
  isRewardExpired,
  isUnrevealed,
  type Reveals,
  rewardExpiry,
} from "./rewards";
import "../../ui/textLink.css";
import "./pointsCells.css";

export const REWARD_DATE = "MMM d, yyyy";

/** The line under an unclaimed reward is the time left to claim it. */
export function waitingRow(item: PointsTransaction, reveals: Reveals) {
  // Revealed and expired entries get no props at all, so spreading the result leaves their row
  // unchanged.
  if (!isUnrevealed(item, reveals) || isRewardExpired(item)) return {};
  return { className: "points-waiting", style: { "--left": claimTimeLeft(item) } as CSSProperties };
}

interface UnclaimedProps {
  item: PointsTransaction;
  reveals: Reveals;
  onClaimReward: (reward: PointsTransaction) => void;
}

/** Stands in place of an amount that is still to be revealed. */
export function Unclaimed({ item, reveals, onClaimReward }: UnclaimedProps) {
  // An expired reward loses its claim button. Otherwise the button is pending as long as `reveals`
  // holds the entry's id, which keeps the row in step with a reveal begun elsewhere.
  const { t } = useTranslation();
  return (
    <span className="points-unclaimed">
      {t("pointsRewards.rewardReveal.unclaimedReward")}
      {isRewardExpired(item) ? (
        <span className="points-expired">{t("pointsRewards.rewardReveal.expired")}</span>
      ) : (
        <Button variant="transparent" pending={reveals.has(item.id)} onPress={() => onClaimReward(item)}>
          {t("pointsRewards.rewardReveal.claim")}
        </Button>
      )}
    </span>
  );
}

export function ExpiryDate({ item }: { item: PointsTransaction }) {
  const formatDate = useDateFormat();
  return (
    <span className={isRewardExpired(item) ? "points-expired points-expired--date" : undefined}>
      {formatDate(rewardExpiry(item), REWARD_DATE) || "-"}
    </span>
  );
}

interface FollowUpProps {
  item: PointsTransaction;
  /** Stands where an entry leads nowhere. */
  nowhere?: ReactNode;
}

/** What can be done about an entry, or else the battle that it comes from. */
export function FollowUp({ item, nowhere = "-" }: FollowUpProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { logout } = useAuth();
  // A missing action becomes an empty text and so an empty label, which leads on to the battle
  // link below.
  const action = item.actionData ?? "";
  const label = getCleanCtaText(action);
  const battleId = battleIdOf(item);

  function follow() {
    const path = followUpPath(action);
    // Checked before the path, since "Close session: 42" would also yield a path, to battle 42.
    if (endsSession(action)) void logout();
    else if (path) void navigate(path);
  }

  // The entry's own action goes before its battle: "Battle: 42" shows "Battle" and opens the page
  // of battle 42. It is a button and not a link because a follow-up may log out instead of
  // navigating.
  if (label) {
    return (
      <button type="button" className="text-link points-link" onClick={follow}>
        {label}
      </button>
    );
  }
  if (!battleId) return nowhere;
  return (
    <Link className="text-link points-link" to={battlePath(battleId)}>
      {t("pointsRewards.battle")}
    </Link>
  );
}
