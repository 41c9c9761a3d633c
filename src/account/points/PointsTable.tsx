/*
 * Draws already loaded points entries as a plain table with two sortable headings. Each row gets
 * its waiting style from `waitingRow`, and its event cell shows either the claim prompt or the
 * signed amount with its label, depending on `reveals`. Rows appear in the order in which they are
 * given: a click on a heading only calls `onSort`, and the caller has to supply the sorted items.
 */
import { Star } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { PointsTransaction, PointsType } from "../../core/api/ranking/types";
import { useDateFormat } from "../../i18n/useDateFormat";
import { SortableHeader } from "../../ui/SortableHeader/SortableHeader";
import type { Sort } from "../../ui/SortableHeader/sort";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { eventLabel } from "./eventLabel";
import { ExpiryDate, FollowUp, REWARD_DATE, Unclaimed, waitingRow } from "./pointsCells";
import { isReward, isUnrevealed, type Reveals } from "./rewards";
import { SignedPoints } from "./SignedPoints";
import { useTier } from "./useTier";
import "./PointsTable.css";

export type PointsSortField = "eventType" | "createdAt";

/**
 * The part without sorting, for a view of the same entries that has no headings to click; the
 * table's own props add the sort to it.
 */
export interface PointsListProps {
  /**
   * Ids must be unique, since they are the row keys. An empty array leaves the headings above an
   * empty body.
   */
  items: PointsTransaction[];
  pointsType: PointsType;
  reveals: Reveals;
  onClaimReward: (reward: PointsTransaction) => void;
}

interface PointsTableProps extends PointsListProps {
  sort: Sort<PointsSortField>;
  onSort: (sort: Sort<PointsSortField>) => void;
}

export function PointsTable({ items, pointsType, reveals, onClaimReward, sort, onSort }: PointsTableProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  // The user's tier, not the entry's: all entries that are not rewards share this icon, and their
  // cell stays empty while there is no tier.
  const tier = useTier();
  // Spread into both headings, so that they agree on the current sort.
  const sorting = { sort, onSort };
  // Headings and cells must stay in step. The expiry heading and the expiry cell hang on the same
  // check of `pointsType`, which gives five columns for REWARD and four for TIER; changing one
  // check alone would shift the cells against their headings.
  return (
    <table className="table points-table" aria-label={t("pointsRewards.pointsEarned")}>
      <thead>
        <tr>
          <td />
          <SortableHeader {...sorting} field="eventType">
            {t("pointsRewards.event")}
          </SortableHeader>
          <SortableHeader {...sorting} field="createdAt">
            {t("pointsRewards.date")}
          </SortableHeader>
          <th>{t("pointsRewards.page")}</th>
          {pointsType === "REWARD" && <th>{t("pointsRewards.expiresOn")}</th>}
        </tr>
      </thead>
      <tbody>
        {items.map((item) => (
          <tr key={item.id} {...waitingRow(item, reveals)}>
            <td>{isReward(item) ? <Star className="icon" /> : tier && <TierIcon tier={tier} />}</td>
            <td>
              <div className="points-table__event">
                {isUnrevealed(item, reveals) ? (
                  <Unclaimed item={item} reveals={reveals} onClaimReward={onClaimReward} />
                ) : (
                  <>
                    <SignedPoints points={item.pointsAmount} />
                    <span>{eventLabel(item, t)}</span>
                  </>
                )}
              </div>
            </td>
            <td className="points-table__date">{formatDate(item.createdAt, REWARD_DATE) || "-"}</td>
            <td>
              <FollowUp item={item} />
            </td>
            {pointsType === "REWARD" && (
              <td className="points-table__date">
                <ExpiryDate item={item} />
              </td>
            )}
          </tr>
        ))}
      </tbody>
    </table>
  );
}
