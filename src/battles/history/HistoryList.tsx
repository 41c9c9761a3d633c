/*
 * Draws the battle history as a RecordList, described by one set of columns that serves both the
 * table and the cards. The query result comes in as a whole, and RecordList receives it together
 * with the failure and empty texts. Selection and sorting belong to the parent: a press on a
 * battle's name calls onSelect, and a heading reports through onSort. Each row also carries its
 * share of the profit scale as a CSS variable, which the stylesheet can draw from.
 */
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { CREATE_BATTLE_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import type { BattleHistoryItem } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { useIsMobile } from "../../core/useIsMobile";
import { useDateFormat } from "../../i18n/useDateFormat";
import type { Question } from "../../ui/Answer/Answer";
import { NoSearchResults } from "../../ui/NoSearchResults/NoSearchResults";
import { RecordList } from "../../ui/RecordList/RecordList";
import { formatBattleType } from "../battleLabels";
import { BattleCover } from "../card/BattleCover";
import { SignedFigure } from "../SignedFigure";
import type { HistorySort } from "./historyRequest";
import { pagePath } from "./pagePath";
import { pnlShares } from "./pnlShares";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";
import "./HistoryList.css";

interface HistoryListProps {
  of: Question<BattleHistoryItem[]>;
  selected?: BattleHistoryItem;
  onSelect: (battle: BattleHistoryItem) => void;
  sort: HistorySort;
  onSort: (sort: HistorySort) => void;
}

/** One zero line runs through the rows; each row's own line leans to the side of its result. */
export function HistoryList({ of: battles, selected, onSelect, sort, onSort }: HistoryListProps) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  // The shares are worked out over all the loaded battles together, so one row's share can change
  // when the list does. Before data arrives an empty list is used. A row gets data-loss only for a
  // pnl below zero; at zero or above the value is undefined and React leaves the attribute out.
  const shareOf = pnlShares(battles.data ?? []);
  // On a phone the details open in a sheet over the cards, so a selection there neither narrows
  // the list nor hides the page link.
  const isBesideDetails = Boolean(selected) && !isMobile;
  return (
    <RecordList
      of={battles}
      label={t("header.battlesHistory")}
      className={`history-table ${isBesideDetails ? "history-table--beside-details" : ""}`}
      keyOf={({ battleId }) => battleId}
      selectedKey={selected?.battleId}
      rowProps={(battle) => ({
        style: { "--share": shareOf(battle) } as CSSProperties,
        "data-loss": battle.pnl < 0 || undefined,
      })}
      sort={sort}
      onSort={onSort}
      columns={{
        cover: {
          className: "history-cover",
          cell: ({ battleCover }) => (
            <BattleCover src={battleCover || CREATE_BATTLE_IMAGE} fallback={CREATE_BATTLE_IMAGE} alt="" />
          ),
        },
        code: {
          heading: t("tableHeaders.battleId"),
          className: "history-code",
          // A battle without a code shows the first seven characters of its id: "abcdefghij"
          // appears as "abcdefg". The full id is still what keys and selects the row.
          cell: ({ battleCode, battleId }) => battleCode || battleId.slice(0, 7),
        },
        name: {
          heading: t("tableHeaders.name"),
          sortField: "sortName",
          className: "history-name",
          // The button tells assistive technology what a press does: it opens a dialog on a phone
          // and toggles a pressed state elsewhere. HistoryTab finds the selected row through
          // aria-pressed=true when the panel closes, so dropping that attribute would break the
          // return of focus.
          cell: (battle, isSelected) => (
            <button
              type="button"
              className="row-link"
              {...(isMobile ? { "aria-haspopup": "dialog" } : { "aria-pressed": isSelected })}
              onClick={() => onSelect(battle)}
            >
              <bdi>{battleDisplayName(battle.battleName, t)}</bdi>
            </button>
          ),
        },
        type: {
          heading: t("tableHeaders.type"),
          sortField: "sortType",
          cell: ({ type }) => formatBattleType(type, t),
        },
        dates: {
          heading: t("tableHeaders.startEndDate"),
          sortField: "sortDate",
          className: "history-dates",
          cell: (battle) => <HistoryDates {...battle} />,
        },
        pnl: {
          heading: t("tableHeaders.pnl"),
          sortField: "sortPnl",
          isNumber: true,
          className: "history-pnl",
          cell: ({ pnl }) => <Pnl value={pnl} />,
          // A card has no column headings, so the amount brings its own label.
          cardCell: ({ pnl }) => (
            <>
              <small>{t("tableHeaders.pnl")}</small> <Pnl value={pnl} />
            </>
          ),
        },
        page: {
          heading: t("tableHeaders.battle"),
          isNumber: true,
          isHidden: isBesideDetails,
          // The column is hidden while the details stand beside the list, since they hold a link
          // to the same page.
          cell: (battle) => (
            <Link className="history-link button button--tertiary" to={pagePath(battle)}>
              {t("battlesHistory.battlePage")}
            </Link>
          ),
        },
      }}
      card={{ lead: ["cover", "name"], end: ["pnl", "page"], facts: ["dates", "type"] }}
      failure={t("battles.error")}
      empty={<NoSearchResults message={t("battlesHistory.notFound")} />}
    />
  );
}

function Pnl({ value }: { value: number }) {
  // The text is formatted without a currency, while the raw number goes along for SignedFigure to
  // work from.
  return <SignedFigure value={value} text={formatCurrency({ value, showCurrency: false })} />;
}

/** When the battle began and ended, on two lines. */
function HistoryDates({ startDate, endDate }: BattleHistoryItem) {
  const formatDate = useDateFormat();
  // With either date lacking, the cell stays empty rather than showing half a period.
  if (!startDate || !endDate) return null;
  return (
    <>
      <bdi>{formatDate(startDate, "MMM dd • hh:mm a")} -</bdi>
      <br />
      <bdi>{formatDate(endDate, "MMM dd • hh:mm a")}</bdi>
    </>
  );
}
