/*
 * Checks the reward rules against a fixed moment, so that no result depends on the day the tests
 * run. A factory makes a valid reward, and each case overrides just the fields it is about. The
 * cases sit mainly on the edges: the exact millisecond of expiry, dates that cannot be read, odd
 * letter case and rewards whose reveal has begun.
 */
import { expect, test } from "vitest";
import type { PointsTransaction } from "../../core/api/ranking/types";
import {
  battleIdOf,
  claimTimeLeft,
  isRewardExpired,
  isUnrevealed,
  newRewards,
  rewardExpiry,
} from "./rewards";

const NOW = Date.parse("2026-05-31T12:00:00Z");
const DAY = 86_400_000;
/**
 * A negative count gives a moment after NOW: daysAgo(-1) is tomorrow.
 */
const daysAgo = (days: number) => new Date(NOW - days * DAY).toISOString();

/**
 * The overrides are spread last, so they win over an unrevealed reward that is one day old and has
 * no expiry of its own.
 */
function reward(fields: Partial<PointsTransaction> = {}): PointsTransaction {
  return {
    id: 1,
    eventType: "GAME_WIN",
    pointsType: "REWARD",
    pointsAmount: 5,
    createdAt: daysAgo(1),
    description: "",
    revealed: false,
    ...fields,
  };
}

test.each<[string, Partial<PointsTransaction>, number, boolean]>([
  ["30 days old to the millisecond", { createdAt: daysAgo(30) }, NOW, false],
  ["a millisecond older", { createdAt: daysAgo(30) }, NOW + 1, true],
  ["old, but given more time", { createdAt: daysAgo(31), expiresAt: daysAgo(-1) }, NOW, false],
  ["young, but given less time", { expiresAt: daysAgo(0.5) }, NOW, true],
  ["without a readable date", { createdAt: "soon", expiresAt: "" }, NOW, false],
  ["with an unreadable expiry", { createdAt: daysAgo(31), expiresAt: "soon" }, NOW, true],
])("a reward %s", (_, fields, now, isExpired) => {
  expect(isRewardExpired(reward(fields), now)).toBe(isExpired);
});

// With 30 days to live, 15 days of age leave 15 / 30 = 0.5. At 40 days the share would be -10 /
// 30, which is held at 0.
test("the time to claim runs from the reward's day to its expiry", () => {
  expect(claimTimeLeft(reward({ createdAt: daysAgo(15) }), NOW)).toBe(0.5);
  expect(claimTimeLeft(reward({ createdAt: daysAgo(40) }), NOW)).toBe(0);
  expect(claimTimeLeft(reward({ createdAt: "" }), NOW)).toBe(0);
  expect(rewardExpiry(reward({ createdAt: "" }))).toBeUndefined();
});

test("the oldest new reward comes first, and none that was revealed or is being", () => {
  // Only 1 and 2 pass. 3 is over 30 days old although it has not expired, 4 fails the exact match
  // on "REWARD", 5 is null and not false, and 6 has no readable date, so it counts as created in
  // 1970.
  const list = [
    reward({ id: 1, createdAt: daysAgo(2) }),
    reward({ id: 2, createdAt: daysAgo(9) }),
    reward({ id: 3, createdAt: daysAgo(31), expiresAt: daysAgo(-9) }),
    reward({ id: 4, pointsType: "reward" as never }),
    reward({ id: 5, revealed: null }),
    reward({ id: 6, createdAt: "" }),
    reward({ id: 7, createdAt: daysAgo(20) }),
    reward({ id: 8, createdAt: daysAgo(20) }),
  ];
  // Any entry keeps a reward out of the new ones, a pending reveal as much as a finished one.
  const reveals = new Map([
    [7, "success"],
    [8, "pending"],
  ] as const);
  expect(newRewards(list, reveals, NOW).map(({ id }) => id)).toEqual([2, 1]);
});

test("only false hides an amount, and only that of a reward", () => {
  const none = new Map();
  expect(isUnrevealed(reward({ pointsType: "reward" as never }), none)).toBe(true);
  expect(isUnrevealed(reward({ revealed: undefined }), none)).toBe(false);
  expect(isUnrevealed(reward({ pointsType: "TIER" }), none)).toBe(false);
  expect(isUnrevealed(reward(), new Map([[1, "success"]]))).toBe(false);
});

test.each([
  ["Won battle_118 in first place", "118"],
  ["Battle-7", "7"],
  ["battles won", undefined],
])("%o names the battle %s", (description, id) => {
  expect(battleIdOf(reward({ description }))).toBe(id);
});
