import type { Battle } from "../core/api/battles/types";
import { PrizeRecipientType } from "../core/api/enums";

/**
 * The grand prize on a battle's own page: fixed prizes count only in a free battle, and only
 * those of places. The cards of the lobby count differently, with `grandPrize`.
 */
export function computeGrandPrize(battle: Battle | null | undefined): number {
  if (!battle) return 0;
  const places = battle.is_free_battle ? (battle.prize_distribution ?? []) : [];
  const fixedTotal = places
    .filter((entry) => entry.recipient_type === PrizeRecipientType.PLACE)
    .reduce((sum, entry) => sum + (entry.fixed_amount ?? 0), 0);
  return fixedTotal > 0 ? fixedTotal : (battle.prize_amount ?? 0);
}
