import { PrizeRecipientType } from "../enums";
import type { Battle } from "./types";

type PrizeFields = Pick<Battle, "is_free_battle" | "prize_amount" | "prize_distribution">;

/** A battle's grand prize in lists: all its fixed prizes together, else its prize amount. */
export function lobbyGrandPrize(battle: PrizeFields): number {
  return sumOfFixed(battle.prize_distribution) || (battle.prize_amount ?? 0);
}

/** On its own page, fixed prizes count only in a free battle, and only those of places. */
export function detailGrandPrize(battle: PrizeFields | null | undefined): number {
  const places = battle?.prize_distribution?.filter(
    ({ recipient_type }) => recipient_type === PrizeRecipientType.PLACE,
  );
  return (battle?.is_free_battle && sumOfFixed(places)) || (battle?.prize_amount ?? 0);
}

function sumOfFixed(entries: PrizeFields["prize_distribution"]): number {
  return Math.max(0, entries?.reduce((sum, { fixed_amount }) => sum + (fixed_amount ?? 0), 0) ?? 0);
}
