/*
 * Shows the points directory as a table with one row for each event and one column for each tier.
 * Sorting is left to the caller: the headers get the current sort and report a press through
 * onSort, and the rows are drawn in the order they come in.
 */
import { useTranslation } from "react-i18next";
import { useRankingLevels } from "../../core/api/ranking/rankingQueries";
import { SortableHeader } from "../../ui/SortableHeader/SortableHeader";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { DirectoryEvent, DirectoryPoints } from "./directoryCells";
import { TIER_COLUMNS, tierRange } from "./directoryTiers";
import { findTier } from "./tierProgress";
import type { PointsDirectory } from "./usePointsDirectory";
import "./directoryCells.css";
import "./DirectoryTable.css";

/**
 * DirectoryCards takes these props too, so the same directory can be handed to either. kind
 * decides how an event is shown.
 */
export interface DirectoryProps extends PointsDirectory {
  kind: "reward" | "tier";
}

/**
 * selectedTier and onSelectTier are not taken up here, as all tiers stand side by side.
 */
export function DirectoryTable({ kind, rows, sort, onSort }: DirectoryProps) {
  const { t } = useTranslation();
  const { data: levels } = useRankingLevels();
  // Head and body both run through TIER_COLUMNS, which keeps each figure under its own tier.
  // eventType is the row's key and must be unique among the rows.
  return (
    <table className="table directory-table" aria-label={t("pointsRewards.tabs.calculator")}>
      <thead>
        <tr>
          <th>{t("pointsRewards.event")}</th>
          {TIER_COLUMNS.map((column, index) => (
            <SortableHeader key={column} className="table__number" field={column} sort={sort} onSort={onSort}>
              <span className="directory-table__tier">
                <TierIcon tier={index + 1} />
                <span>
                  {tierName(index + 1, t)} {t("pointsRewards.skills")}
                </span>
                <small className="figure">{tierRange(findTier(index + 1, levels))}</small>
              </span>
            </SortableHeader>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map((row) => (
          <tr key={row.eventType} className="directory-row">
            <td>
              <DirectoryEvent row={row} kind={kind} />
            </td>
            {TIER_COLUMNS.map((column) => (
              <td key={column} className="table__number">
                <DirectoryPoints points={row[column]} />
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}
