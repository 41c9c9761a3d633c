interface PrizeFields {
  prize_amount?: number | null;
  prize_distribution?: { fixed_amount?: number | null }[] | null;
}

/** What a battle pays out in all: its fixed prizes together, else its prize amount. */
export function grandPrize(battle: PrizeFields): number {
  const places = battle.prize_distribution ?? [];
  const fixedTotal = places.reduce((sum, place) => sum + (place.fixed_amount ?? 0), 0);
  return fixedTotal > 0 ? fixedTotal : (battle.prize_amount ?? 0);
}
