import { PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";

/** The battles as a grid shows them, the practice battle first where asked. */
export function gridOrder(battles: readonly Battle[], practiceFirst: boolean): readonly Battle[] {
  if (!practiceFirst) return battles;
  const isPractice = ({ name }: Battle) => name === PRACTICE_BATTLE_NAME;
  return [...battles.filter(isPractice), ...battles.filter((battle) => !isPractice(battle))];
}
