import type { BattleHistoryItem } from "../../core/api/battles/types";

/** How long each result's line is, from 0 to 1: the largest gain or loss of the list fills its side. */
export function pnlShares(battles: BattleHistoryItem[]): (battle: BattleHistoryItem) => number {
  const largest = battles.reduce((size, { pnl }) => Math.max(size, Math.abs(pnl)), 0);
  return ({ pnl }) => (largest ? Math.abs(pnl) / largest : 0);
}
