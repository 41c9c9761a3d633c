/*
 * Checks the number of paid places and that the shares of each split, with those of platform and
 * creator, make 100.
 */
import { expect, test } from "vitest";
import type { BattleType } from "../../core/api/enums";
import { countPrizePlaces, prizeDistribution, THREE_WINNER_SPLITS, TWO_WINNER_SPLITS } from "./prizeSplit";

test.each<[BattleType, number | string, number]>([
  ["PUBLIC", 5, 1],
  ["PUBLIC", "7", 2],
  ["PRIVATE", 9, 2],
  ["PUBLIC", 10, 3],
  ["DUAL", 100, 1],
])("a %s battle of %s pays %d places", (type, participants, places) => {
  expect(countPrizePlaces(type, participants)).toBe(places);
});

test("every split hands out the whole prize", () => {
  // For example, 65 + 10 + 5 for the places, then 5 and 15, make 100.
  for (const split of [undefined, ...TWO_WINNER_SPLITS, ...THREE_WINNER_SPLITS]) {
    expect(prizeDistribution(split).reduce((sum, entry) => sum + entry.percentage, 0)).toBe(100);
  }
});
