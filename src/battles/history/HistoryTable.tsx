/*
 * Draws the battle history as a plain table with sortable headings, selectable rows and
 * placeholder rows while loading. HistoryTable works out each row's share of the profit scale and
 * how many rows to draw, then hands single values to the memoized HistoryTableRow. Sorting and
 * selection are not kept here: both are reported through onSort and onSelect, and come back as
 * props. A selected battle also changes the layout, since the column of page links gives way to
 * the details.
 */
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { CREATE_BATTLE_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import type { BattleHistoryItem } from "../../core/api/battles/types";
import { SortableHeader } from "../../ui/SortableHeader/SortableHeader";
import { useSteps } from "../../ui/useSteps";
import { formatBattleType } from "../battleLabels";
import { BattleCover } from "../card/BattleCover";
import { HistoryDates, HistoryPnl, pagePath } from "./historyCells";
import type { HistorySort } from "./historyRequest";
import { pnlShares } from "./pnlShares";
import "./HistoryTab.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";
import "./HistoryTable.css";

export interface HistoryListProps {
  battles?: BattleHistoryItem[];
  /**
   * May be true while battles are already there; the placeholder rows are then added below them.
   */
  isLoading: boolean;
  selected?: BattleHistoryItem;
  onSelect: (battle: BattleHistoryItem) => void;
}

interface HistoryTableProps extends HistoryListProps {
  sort: HistorySort;
  onSort: (sort: HistorySort) => void;
}

/**
 * The numbers serve only as React keys; the length sets how many placeholder rows appear.
 */
const WAITING_ROWS = [1, 2, 3, 4, 5, 6];

/** One zero line runs through the rows; each row's own line leans to the side of its result. */
export function HistoryTable({
  battles = [],
  isLoading,
  selected,
  onSelect,
  sort,
  onSort,
}: HistoryTableProps) {
  const { t } = useTranslation();
  const sorting = { sort, onSort };
  // Measured over all battles, not just the rows drawn so far, so a row's line keeps its length
  // while further rows are added.
  const shareOf = pnlShares(battles);
  // How many rows to draw at present, fed by the total; the slice below cuts the list to it.
  const drawn = useSteps(battles.length);
  // There are six columns at all times and a seventh, with the page link, only when nothing is
  // selected. The heading, hasLink on the rows and the colSpan of 6 or 7 follow the same condition
  // and must change together, or the cells no longer line up with their headings.
  return (
    <table
      className={`table history-table ${selected ? "history-table--beside-details" : ""}`}
      aria-label={t("header.battlesHistory")}
      aria-busy={isLoading}
    >
      <thead>
        <tr>
          <td />
          <th>{t("tableHeaders.battleId")}</th>
          <SortableHeader {...sorting} field="sortName">
            {t("tableHeaders.name")}
          </SortableHeader>
          <SortableHeader {...sorting} field="sortType">
            {t("tableHeaders.type")}
          </SortableHeader>
          <SortableHeader {...sorting} field="sortDate">
            {t("tableHeaders.startEndDate")}
          </SortableHeader>
          <SortableHeader {...sorting} field="sortPnl" className="table__number">
            {t("tableHeaders.pnl")}
          </SortableHeader>
          {!selected && <th className="table__number">{t("tableHeaders.battle")}</th>}
        </tr>
      </thead>
      <tbody>
        {battles.slice(0, drawn).map((battle) => (
          <HistoryTableRow
            key={battle.battleId}
            battle={battle}
            share={shareOf(battle)}
            isSelected={battle.battleId === selected?.battleId}
            hasLink={!selected}
            onSelect={onSelect}
          />
        ))}
        {isLoading &&
          WAITING_ROWS.map((row) => (
            <tr key={row}>
              <td colSpan={selected ? 6 : 7}>
                <div className="skeleton">{t("common.loading")}</div>
              </td>
            </tr>
          ))}
      </tbody>
    </table>
  );
}

interface HistoryTableRowProps {
  battle: BattleHistoryItem;
  /**
   * The battle's value from pnlShares, passed on to the stylesheet as --share.
   */
  share: number;
  isSelected: boolean;
  /**
   * False while any battle is selected, not just this one, as the whole column goes.
   */
  hasLink: boolean;
  onSelect: (battle: BattleHistoryItem) => void;
}

/**
 * memo compares the props shallowly, so selecting another battle can redraw just the two rows
 * whose isSelected changed, provided hasLink stays the same. That works only if the parent passes
 * the same onSelect function each time; a new one on every render redraws every row. This is also
 * why the row gets a boolean and a number instead of the selected battle and the shareOf function.
 */
const HistoryTableRow = memo(function HistoryTableRow({
  battle,
  share,
  isSelected,
  hasLink,
  onSelect,
}: HistoryTableRowProps) {
  const { t } = useTranslation();
  return (
    <tr
      className="history-row"
      style={{ "--share": share } as React.CSSProperties}
      data-loss={battle.pnl < 0 || undefined}
      data-selected={isSelected || undefined}
    >
      <td className="history-table__cover">
        <BattleCover src={battle.battleCover || CREATE_BATTLE_IMAGE} fallback={CREATE_BATTLE_IMAGE} alt="" />
      </td>
      <td className="history-table__code">{battle.battleCode || battle.battleId.slice(0, 7)}</td>
      <td className="history-table__name history-line">
        <button type="button" className="row-link" aria-pressed={isSelected} onClick={() => onSelect(battle)}>
          <bdi>{battleDisplayName(battle.battleName, t)}</bdi>
        </button>
      </td>
      <td className="history-table__type">{formatBattleType(battle.type, t)}</td>
      <td>
        <HistoryDates {...battle} />
      </td>
      <td className="table__number">
        <HistoryPnl pnl={battle.pnl} />
      </td>
      {hasLink && (
        <td className="table__number">
          <Link className="history-link button button--tertiary" to={pagePath(battle)}>
            {t("battlesHistory.battlePage")}
          </Link>
        </td>
      )}
    </tr>
  );
});
