import type { BattleHistoryItem } from "../../core/api/battles/types";
import { battlePath } from "../../core/routes";

/** The page of a battle in the history. */
export function pagePath({ battleCode, battleId }: BattleHistoryItem): string {
  return battlePath(battleCode || battleId);
}
