/*
 * Checks how many places a battle pays, that the prize shares add up and when a preset battle
 * ends.
 */
import { expect, test } from "vitest";
import type { BattleType } from "../../core/api/enums";
import { computeEndDate } from "./battleDurations";
import { countPrizePlaces, prizeDistribution, THREE_WINNER_SPLITS, TWO_WINNER_SPLITS } from "./prizeSplit";

// The counts sit around the thresholds: 5 still pays one place, 9 two and 10 three. A count may
// also be a typed text.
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
  // Undefined selects the default of a single winner: 80 + 15 + 5 = 100.
  for (const split of [undefined, ...TWO_WINNER_SPLITS, ...THREE_WINNER_SPLITS]) {
    expect(prizeDistribution(split).reduce((sum, entry) => sum + entry.percentage, 0)).toBe(100);
  }
});

test.each([
  ["6 hours", "2026-05-01T16:00:00.000Z"],
  ["7 days", "2026-05-08T10:00:00.000Z"],
])("a battle of %s ends at %s", (duration, end) => {
  expect(computeEndDate("2026-05-01T10:00:00Z", duration)?.toISOString()).toBe(end);
});
