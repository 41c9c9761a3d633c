/*
 * Checks how entries become rows, with their ranks, defaults and shares, and which ranks get a
 * class.
 */
import { expect, test } from "vitest";
import { rankClassName, toCommunityLeaderboardRows } from "./leaderboardRows";

// The third entry has the most points and still stays third, as nothing is sorted.
test("the order of the answer is the ranking, and gaps are filled", () => {
  const rows = toCommunityLeaderboardRows([
    {
      id: "a",
      username: "ann",
      avatarUrl: "a.png",
      levelTier: 5,
      tierPoints: 800,
      totalWins: 3,
      country: "Peru",
    },
    { id: "", username: "bo", avatarUrl: null, levelTier: 0, tierPoints: 200, totalWins: null },
    { id: "c", username: "cy", tierPoints: 900 },
  ]);
  expect(rows.map(({ rank, username }) => `${rank} ${username}`)).toEqual(["1 ann", "2 bo", "3 cy"]);
  // The share is 200 / 800, measured against the first entry; a tier of 0 becomes 1.
  expect(rows[1]).toMatchObject({
    userId: "",
    avatarUrl: "",
    levelTier: 1,
    totalWins: 0,
    country: "",
    share: 0.25,
  });
  // 900 / 800 would be 1.125 and is capped.
  expect(rows[2]?.share).toBe(1);
  expect(toCommunityLeaderboardRows()).toEqual([]);
});

test("three ranks have a colour of their own", () => {
  expect([1, 2, 3, 4, 11].map(rankClassName)).toEqual(["rank-first", "rank-second", "rank-third", "", ""]);
});
