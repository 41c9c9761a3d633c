import type { BattleHistoryItem } from "../../core/api/battles/types";
import { formatCurrency } from "../../core/format/money";
import { useDateFormat } from "../../i18n/useDateFormat";

/** The battle's code takes the place of its id in addresses. */
export function battlePath({ battleCode, battleId }: BattleHistoryItem): string {
  return `/battles/${encodeURIComponent(battleCode || battleId)}`;
}

export function HistoryPnl({ pnl }: { pnl: number }) {
  const isProfit = pnl >= 0;
  return (
    <span className={`history-pnl figure figure--${isProfit ? "profit" : "loss"}`}>
      {isProfit && "+"}
      {formatCurrency({ value: pnl, showCurrency: false })}
    </span>
  );
}

/** When the battle began and ended, on two lines. */
export function HistoryDates({ startDate, endDate }: BattleHistoryItem) {
  const formatDate = useDateFormat();
  if (!startDate || !endDate) return null;
  return (
    <div className="history-dates">
      <bdi>{formatDate(startDate, "MMM dd • hh:mm a")} -</bdi>
      <bdi>{formatDate(endDate, "MMM dd • hh:mm a")}</bdi>
    </div>
  );
}
