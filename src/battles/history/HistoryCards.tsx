/*
 * Draws the battle history as a list of cards, each with cover, name, type, PnL, dates and a link
 * to the battle's page. The parent holds the battles and the selection; pressing a name hands that
 * battle back through `onSelect`. The list grows in steps, so a long history need not be drawn at
 * once.
 */
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { CREATE_BATTLE_IMAGE } from "../../assets/battlePictures";
import { battleDisplayName } from "../../core/api/battles/battleDisplayName";
import type { BattleHistoryItem } from "../../core/api/battles/types";
import { useSteps } from "../../ui/useSteps";
import { formatBattleType } from "../battleLabels";
import { BattleCover } from "../card/BattleCover";
import type { HistoryListProps } from "./HistoryTable";
import { HistoryDates, HistoryPnl, pagePath } from "./historyCells";
import { pnlShares } from "./pnlShares";
import "./HistoryTab.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";
import "./HistoryCards.css";

/**
 * Placeholder cards follow the battles already drawn, so loading more does not empty the list.
 */
const WAITING_CARDS = [1, 2, 3, 4];

/** The history on a phone. */
export function HistoryCards({ battles = [], isLoading, selected, onSelect }: HistoryListProps) {
  const { t } = useTranslation();
  // Shares are worked out from all battles, not just those drawn so far, so a card's share does
  // not change as further cards appear.
  const shareOf = pnlShares(battles);
  const drawn = useSteps(battles.length);
  return (
    <ul className="history-cards" aria-busy={isLoading}>
      {battles.slice(0, drawn).map((battle) => (
        <HistoryMobileCard
          key={battle.battleId}
          battle={battle}
          share={shareOf(battle)}
          isSelected={battle.battleId === selected?.battleId}
          onSelect={onSelect}
        />
      ))}
      {isLoading &&
        WAITING_CARDS.map((card) => (
          <li key={card} className="skeleton history-cards__waiting">
            {t("common.loading")}
          </li>
        ))}
    </ul>
  );
}

interface HistoryMobileCardProps {
  battle: BattleHistoryItem;
  /**
   * Reaches the stylesheet as the custom property `--share`.
   */
  share: number;
  isSelected: boolean;
  onSelect: (battle: BattleHistoryItem) => void;
}

/**
 * Memoised so that a new selection or a further step redraws only cards whose props changed. This
 * works only while the parent passes the same `onSelect` function and the same battle objects
 * between renders.
 */
const HistoryMobileCard = memo(function HistoryMobileCard({
  battle,
  share,
  isSelected,
  onSelect,
}: HistoryMobileCardProps) {
  const { t } = useTranslation();
  // The data attributes are left out when their value is undefined, so styles can test for their
  // mere presence. A PnL of exactly 0 is not marked as a loss.
  return (
    <li
      className="history-card history-row"
      style={{ "--share": share } as React.CSSProperties}
      data-loss={battle.pnl < 0 || undefined}
      data-selected={isSelected || undefined}
    >
      <BattleCover src={battle.battleCover || CREATE_BATTLE_IMAGE} fallback={CREATE_BATTLE_IMAGE} alt="" />
      <div className="history-card__name history-line">
        <button type="button" className="row-link" aria-haspopup="dialog" onClick={() => onSelect(battle)}>
          <bdi>{battleDisplayName(battle.battleName, t)}</bdi>
        </button>
        <p>
          <small>{t("tableHeaders.type")}</small> {formatBattleType(battle.type, t)}
        </p>
      </div>
      <div className="history-card__pnl">
        <small>{t("tableHeaders.pnl")}</small>
        <HistoryPnl pnl={battle.pnl} />
      </div>
      <div className="history-card__dates">
        <small>{t("tableHeaders.startEndDate")}</small>
        <HistoryDates {...battle} />
      </div>
      <Link className="history-link button button--tertiary" to={pagePath(battle)}>
        {t("battlesHistory.battlePage")}
      </Link>
    </li>
  );
});
