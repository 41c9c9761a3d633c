import type { PrizeDistributionEntry } from "../../core/api/battles/types";
import { BattleType } from "../../core/api/enums";

/** Dollars that the creator pays on top of the entry fee. */
export const CREATION_FEE = 10;

/** Percentages of the total prize. */
export const PLATFORM_SHARE = 15;
export const CREATOR_SHARE = 5;
const SINGLE_WINNER_SHARE = 80;

/** What the creator can choose between for two and for three paid places; the first is preset. */
export const TWO_WINNER_SPLITS = [
  [75, 5],
  [70, 10],
  [65, 15],
  [60, 20],
  [55, 25],
];
export const THREE_WINNER_SPLITS = [
  [65, 10, 5],
  [60, 15, 5],
  [55, 20, 5],
  [55, 15, 10],
  [50, 25, 5],
  [50, 20, 10],
];

/** What the creator can choose between; none where the winner takes all. */
export function splitsFor(type: BattleType, participants: number | string = 2): number[][] {
  const places = countPrizePlaces(type, participants);
  return places === 1 ? [] : places === 2 ? TWO_WINNER_SPLITS : THREE_WINNER_SPLITS;
}

/** How many places a new battle pays. */
export function countPrizePlaces(type: BattleType, participants: number | string): 1 | 2 | 3 {
  const count = Number(participants);
  if (type === BattleType.DUAL || count <= 5) return 1;
  return count < 10 ? 2 : 3;
}

/** The whole prize of a new battle, divided among its places, the platform and the creator. */
export function prizeDistribution(
  split: readonly number[] = [SINGLE_WINNER_SHARE],
): PrizeDistributionEntry[] {
  const places = split.map((percentage, index) => ({
    recipient_type: "PLACE" as const,
    place_number: index + 1,
    percentage,
  }));
  const platform = { recipient_type: "PLATFORM" as const, percentage: PLATFORM_SHARE };
  const creator = { recipient_type: "CREATOR" as const, percentage: CREATOR_SHARE };
  return places.length === 1 ? [...places, platform, creator] : [...places, creator, platform];
}
