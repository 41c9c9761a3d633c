/*
 * Shows points transactions as a list of cards, for reward points or tier points. A reward that is
 * not yet revealed shows Unclaimed, which gets the reveals and onClaimReward, in place of its
 * points and label. The rest of the card stays the same in both states.
 */
import { Coins } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { PointsTransaction } from "../../core/api/ranking/types";
import { useDateFormat } from "../../i18n/useDateFormat";
import { eventLabel } from "./eventLabel";
import type { PointsListProps } from "./PointsTable";
import { ExpiryDate, FollowUp, REWARD_DATE, Unclaimed, waitingRow } from "./pointsCells";
import { isUnrevealed } from "./rewards";
import { SignedPoints } from "./SignedPoints";
import "./PointsCards.css";

export function PointsCards({ items, pointsType, reveals, onClaimReward }: PointsListProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // A date that formats to nothing shows as a dash.
  const created = (item: PointsTransaction) => formatDate(item.createdAt, REWARD_DATE) || "-";
  // Reward points get labelled dates of creation and expiry; for other types the date of creation
  // stands alone. An item that leads nowhere shows a coin for TIER and a dash otherwise.
  return (
    <ul className="points-cards">
      {items.map((item) => {
        // waitingRow may leave out the class; without the default, the word "undefined" would end
        // up in className.
        const { className = "", style } = waitingRow(item, reveals);
        return (
          <li key={item.id} className={`points-card ${className}`} style={style}>
            <div>
              {isUnrevealed(item, reveals) ? (
                <Unclaimed item={item} reveals={reveals} onClaimReward={onClaimReward} />
              ) : (
                <>
                  <SignedPoints points={item.pointsAmount} />
                  <p>{eventLabel(item, t)}</p>
                </>
              )}
            </div>
            {pointsType === "REWARD" ? (
              <dl>
                <div>
                  <dt>{t("pointsRewards.createdLabel")}</dt> <dd>{created(item)}</dd>
                </div>
                <div>
                  <dt>{t("pointsRewards.expiryLabel")}</dt>{" "}
                  <dd>
                    <ExpiryDate item={item} />
                  </dd>
                </div>
              </dl>
            ) : (
              <span>{created(item)}</span>
            )}
            <div className="points-card__page">
              <FollowUp item={item} nowhere={pointsType === "TIER" ? <Coins className="icon" /> : "-"} />
            </div>
          </li>
        );
      })}
    </ul>
  );
}
