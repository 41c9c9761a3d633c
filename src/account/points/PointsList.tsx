/*
 * Describes the columns of the points history and leaves the drawing to RecordList, as table rows
 * or as cards. Each entry is judged against `reveals`: one that is still hidden shows a claim
 * prompt in place of its amount and event. The selected points type decides whether expiry is
 * shown and how a card is laid out. Sorting is not done here; the current sort and its handler go
 * straight through to the caller.
 */
import { Coins, Star } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { PointsTransaction, PointsType } from "../../core/api/ranking/types";
import { useDateFormat } from "../../i18n/useDateFormat";
import type { Question } from "../../ui/Answer/Answer";
import { RecordList } from "../../ui/RecordList/RecordList";
import type { Sort } from "../../ui/SortableHeader/sort";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { eventLabel } from "./eventLabel";
import { ExpiryDate, FollowUp, REWARD_DATE, Unclaimed, waitingRow } from "./pointsCells";
import { isReward, isUnrevealed, type Reveals } from "./rewards";
import { SignedPoints } from "./SignedPoints";
import { useTier } from "./useTier";
import "./PointsList.css";

/**
 * These values double as the query's sort field in the section above the list, so a new one has to
 * be a field the ranking query can sort by.
 */
export type PointsSortField = "eventType" | "createdAt";

interface PointsListProps {
  /**
   * The whole state of the query rather than bare rows, so that RecordList can also show the
   * failure and empty texts given below.
   */
  of: Question<PointsTransaction[]>;
  pointsType: PointsType;
  reveals: Reveals;
  onClaimReward: (reward: PointsTransaction) => void;
  sort: Sort<PointsSortField>;
  onSort: (sort: Sort<PointsSortField>) => void;
}

export function PointsList({ of: items, pointsType, reveals, onClaimReward, sort, onSort }: PointsListProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  const tier = useTier();
  // Taken from the selected tab, not from the entries, so the columns and card layout stay the
  // same even when there are no rows.
  const isRewards = pointsType === "REWARD";
  return (
    <RecordList
      of={items}
      label={t("pointsRewards.pointsEarned")}
      className="points-table"
      cardsUpTo={1024}
      keyOf={({ id }) => id}
      rowProps={(item) => waitingRow(item, reveals)}
      sort={sort}
      onSort={onSort}
      columns={{
        picture: {
          // Decided per entry: a reward gets a star, and another entry the user's own tier icon,
          // or nothing while the tier is unknown.
          cell: (item) => (isReward(item) ? <Star className="icon" /> : tier && <TierIcon tier={tier} />),
        },
        event: {
          heading: t("pointsRewards.event"),
          sortField: "eventType",
          // The amount and the event label must stay out of the hidden branch, or the reward would
          // be given away before it is claimed.
          cell: (item) => (
            <div className="points-event">
              {isUnrevealed(item, reveals) ? (
                <Unclaimed item={item} reveals={reveals} onClaimReward={onClaimReward} />
              ) : (
                <>
                  <SignedPoints points={item.pointsAmount} />
                  <span>{eventLabel(item, t)}</span>
                </>
              )}
            </div>
          ),
        },
        created: {
          heading: t("pointsRewards.date"),
          cardHeading: t("pointsRewards.createdLabel"),
          sortField: "createdAt",
          className: "points-table__date",
          // The dash appears when the formatter returns an empty text.
          cell: (item) => formatDate(item.createdAt, REWARD_DATE) || "-",
        },
        page: {
          heading: t("pointsRewards.page"),
          cell: (item) => <FollowUp item={item} />,
          // On a card, a tier entry that leads nowhere shows coins instead of the dash that the
          // table cell and reward cards use.
          cardCell: (item) => <FollowUp item={item} nowhere={isRewards ? "-" : <Coins className="icon" />} />,
        },
        expires: {
          heading: t("pointsRewards.expiresOn"),
          cardHeading: t("pointsRewards.expiryLabel"),
          isHidden: !isRewards,
          className: "points-table__date",
          cell: (item) => <ExpiryDate item={item} />,
        },
      }}
      card={
        isRewards
          ? { lead: ["event"], end: ["page"], facts: ["created", "expires"] }
          : { lead: ["event"], end: ["created", "page"], facts: [] }
      }
      failure={t("battleDetail.battleError")}
      empty={<p className="notice">{t("pointsRewards.noTransactions")}</p>}
    />
  );
}
