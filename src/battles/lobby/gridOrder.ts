import { PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";

/**
 * The battles as a grid shows them, the practice battle first where asked. A battle that
 * moves from page to page while they load arrives twice, and shows once.
 */
export function gridOrder(battles: readonly Battle[], practiceFirst: boolean): Battle[] {
  const single = [...new Map(battles.map((battle) => [battle.id, battle])).values()];
  if (!practiceFirst) return single;
  const isPractice = ({ name }: Battle) => name === PRACTICE_BATTLE_NAME;
  return [...single.filter(isPractice), ...single.filter((battle) => !isPractice(battle))];
}
