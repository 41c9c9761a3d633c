/*
 * Supplies what an entry of the battle history is shown with: the path of its page, its signed
 * result and its dates.
 */
import type { BattleHistoryItem } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { battlePath } from "../../core/routes";
import { useDateFormat } from "../../i18n/useDateFormat";
import { SignedFigure } from "../SignedFigure";
import "./HistoryTab.css";

/** The page of a battle in the history. */
export function pagePath({ battleCode, battleId }: BattleHistoryItem): string {
  // An empty code counts as missing too, so the path then uses the id.
  return battlePath(battleCode || battleId);
}

export function HistoryPnl({ pnl }: { pnl: number }) {
  return (
    <span className="history-pnl">
      <SignedFigure value={pnl} text={formatCurrency({ value: pnl, showCurrency: false })} />
    </span>
  );
}

/** When the battle began and ended, on two lines. */
export function HistoryDates({ startDate, endDate }: BattleHistoryItem) {
  const formatDate = useDateFormat();
  // Both dates are needed: if either is missing, the cell shows nothing rather than half a span.
  if (!startDate || !endDate) return null;
  return (
    <div className="history-dates">
      <bdi>{formatDate(startDate, "MMM dd • hh:mm a")} -</bdi>
      <bdi>{formatDate(endDate, "MMM dd • hh:mm a")}</bdi>
    </div>
  );
}
