/*
 * Checks that ranks come from positions and that missing values get their defaults.
 */
import { expect, test } from "vitest";
import { BATTLE_COVER_2 } from "../../assets/battleCovers";
import { toLeaderboardRows } from "./leaderboardRows";

test("ranks follow the order, and gaps are filled", () => {
  // Six entries are more than the four default pictures, so the last one proves that they repeat:
  // index 5 takes 5 % 4 = 1, the second cover. It also has 5000 points, enough for the short form.
  const entries = Array.from({ length: 6 }, (_, index) => ({
    id: String(index),
    username: `member ${index}`,
    avatarUrl: index === 0 ? "own.png" : "",
    tierPoints: 1000 * index,
    totalWins: null,
  }));
  const rows = toLeaderboardRows(entries);
  expect(rows[0]).toMatchObject({ rank: 1, avatarUrl: "own.png", score: "0", level: 1, totalWins: 0 });
  expect(rows[5]).toMatchObject({ rank: 6, avatarUrl: BATTLE_COVER_2, score: "5.0k", country: "" });
});
