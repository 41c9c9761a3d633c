/*
 * Shows what each event brings in each tier, through RecordList, which gets one set of columns for
 * both its table and its cards. Rows, sorting and the selected tier come from the caller as a
 * PointsDirectory and changes go back through onSort and onSelectTier, so nothing is kept here.
 * The ranking levels are fetched only for the ranges in the headings.
 */
import { Star } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { useRankingLevels } from "../../core/api/ranking/rankingQueries";
import type { PointsEventRow, TierColumn } from "../../core/api/ranking/types";
import { AppRoute } from "../../core/routes";
import { Pill } from "../../ui/Pill/Pill";
import { type Column, RecordList } from "../../ui/RecordList/RecordList";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { TIER_COLUMNS, tierRange } from "./directoryTiers";
import { signedPoints } from "./SignedPoints";
import { findTier } from "./tierProgress";
import type { PointsDirectory } from "./usePointsDirectory";
import "./DirectoryList.css";

interface DirectoryListProps extends PointsDirectory {
  kind: "reward" | "tier";
}

/** A column for each tier; on cards, one tier at a time. */
export function DirectoryList({ kind, rows, sort, onSort, selectedTier, onSelectTier }: DirectoryListProps) {
  const { t } = useTranslation();
  // Undefined until the levels have arrived; the rows do not wait for them.
  const { data: levels } = useRankingLevels();

  // The column's name serves as its sort field and as the key into the row, while its place gives
  // the tier: index 0 is tier 1. The order of TIER_COLUMNS therefore decides which icon, name and
  // range stand over which points.
  const tierColumn = (column: TierColumn, index: number): Column<PointsEventRow, TierColumn> => ({
    heading: (
      <span className="directory-tier">
        <TierIcon tier={index + 1} />
        <span>
          {tierName(index + 1, t)} {t("pointsRewards.skills")}
        </span>
        <small className="figure">{tierRange(findTier(index + 1, levels))}</small>
      </span>
    ),
    sortField: column,
    isNumber: true,
    // Takes the field named by column out of the row. Only points below 0 are marked as a loss; 0
    // is not.
    cell: ({ [column]: points }) => (
      <span className={`figure ${points < 0 ? "figure--loss" : ""}`}>{signedPoints(points)}</span>
    ),
  });

  // card names its parts by the keys of columns, so a tier's key must stay its TierColumn value
  // for selectedTier to find it. Choosing another pill changes the end of each card.
  // Object.fromEntries forgets the exact keys, which the cast gives back.
  return (
    <RecordList
      of={rows}
      label={t("pointsRewards.tabs.calculator")}
      className="directory-table"
      keyOf={({ eventType }) => eventType}
      sort={sort}
      onSort={onSort}
      columns={{
        event: {
          heading: t("pointsRewards.event"),
          cell: (row) => <DirectoryEvent row={row} kind={kind} />,
          // On a card no tier heading is in sight, so the icon tells the selected tier; reward
          // events get a star instead.
          cardCell: (row) => (
            <span className="directory-event">
              {kind === "tier" ? (
                <TierIcon tier={TIER_COLUMNS.indexOf(selectedTier) + 1} />
              ) : (
                <Star className="icon" />
              )}
              <DirectoryEvent row={row} kind={kind} />
            </span>
          ),
        },
        ...(Object.fromEntries(
          TIER_COLUMNS.map((column, index) => [column, tierColumn(column, index)]),
        ) as Record<TierColumn, Column<PointsEventRow, TierColumn>>),
      }}
      card={{ lead: ["event"], end: [selectedTier], facts: [] }}
      aboveCards={
        <div className="directory-tiers">
          {TIER_COLUMNS.map((column, index) => (
            <Pill key={column} isSelected={column === selectedTier} onChange={() => onSelectTier(column)}>
              {tierName(index + 1, t)}
            </Pill>
          ))}
        </div>
      }
      failure={t("battleDetail.battleError")}
    />
  );
}

/** Referrals lead to where one's own are. */
function DirectoryEvent({ row, kind }: { row: PointsEventRow; kind: "reward" | "tier" }) {
  // In the tier directory even a referral stays plain text.
  if (kind === "tier" || row.eventType !== "REFERRAL") return row.description;
  return (
    <Link className="row-link" to={`${AppRoute.ACCOUNT_SETTINGS}?tab=referral`}>
      {row.description}
    </Link>
  );
}
