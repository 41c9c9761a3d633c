/*
 * Checks progress through a short list of tiers and the choice of the top tier. The cases compare
 * only the fields they name.
 */
import { expect, test } from "vitest";
import { maxTierOf, tierProgress } from "./tierProgress";

const levels = [
  { tier: 1, minPoints: 0, maxPoints: 499 },
  { tier: 2, minPoints: 500, maxPoints: 1499 },
  { tier: 3, name: "Elite", minPoints: 1500, maxPoints: 2999 },
];

// Tier 2 with 1000 points has 1499 - 1000 = 499 to go. Tier 1 with 700 is past its goal of 499, so
// the share stops at 1 and the rest at 0.
test.each([
  ["on the way", 2, 1000, { isTop: false, nextTier: 3, nextName: "Elite", goal: 1499, remaining: 499 }],
  ["at the start", 1, 0, { share: 0, goal: 499, remaining: 499 }],
  ["before the server moved the user up", 1, 700, { share: 1, remaining: 0 }],
  ["at the last tier of the list", 3, 1600, { isTop: true, remaining: 0 }],
])("%s", (_, tier, points, expected) => {
  expect(tierProgress(tier, points, levels)).toMatchObject(expected);
});

test("the list's last entry is the top tier; without a list it is the fifth", () => {
  expect(maxTierOf(levels)).toBe(3);
  expect(maxTierOf([])).toBe(5);
});
