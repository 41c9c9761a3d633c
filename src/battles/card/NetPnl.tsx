import { formatCurrency, parseAmount } from "../../core/format/money";
import { useAreFiguresOld, useBattlePnl } from "../../core/live/activeBattles";

interface NetPnlProps {
  battleId: string;
  /** The result as last stored, until a live one is known. */
  stored: number;
  showCurrency?: boolean;
}

/** The user's profit and loss in a running battle. It alone renders when the figure moves. */
export function NetPnl({ battleId, stored, showCurrency = false }: NetPnlProps) {
  const amount = parseAmount(useBattlePnl(battleId) ?? stored);
  const isOld = useAreFiguresOld();
  // What rounds to nothing has no sign.
  const cents = Math.round(amount * 100);
  const [sign, look] = cents > 0 ? ["+", "figure--profit"] : cents < 0 ? ["-", "figure--loss"] : ["", ""];
  const text = formatCurrency({ value: Math.abs(amount), showCurrency });
  return <span className={`figure ${isOld ? "figure--old" : look}`}>{text ? sign + text : "-"}</span>;
}
