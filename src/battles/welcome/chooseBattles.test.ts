/*
 * Checks how the leading battle and the two short lists are chosen, using battles written as short
 * texts. The tables compare joined ids, so they cover the order as well as the selection.
 */
import { expect, test } from "vitest";
import type { Battle } from "../../core/api/battles/types";
import { activeBattles, heroBattle, upcomingBattles } from "./chooseBattles";

/** "a5" is the battle "a" with a prize of 5, "a" one without. */
const battles = (text: string) =>
  text
    .split(" ")
    .filter(Boolean)
    .map(([id, prize]) => ({ id, prize_amount: prize ? Number(prize) : null }) as Battle);
/**
 * Joins without a separator, which works because ids are single letters.
 */
const ids = (list: Battle[]) => list.map(({ id }) => id).join("");

// In the second row b and c tie at 5 and the first wins, while d with 9 is ignored because there
// are open battles. In the third row no battle has a prize, so the first one leads.
test.each([
  ["", "", ""],
  ["a b5 c5", "d9", "b"],
  ["a b c", "", "a"],
  ["", "d e2", "e"],
])("of the open battles [%s] and mine [%s], %s leads", (open, mine, hero) => {
  expect(heroBattle(battles(open), battles(mine))?.id ?? "").toBe(hero);
});

// In the third row a leads and is left out, and b is in both lists but appears once. The fourth
// row shows the user's own battles taking all three places.
test.each([
  ["", "a5 b c", "bc"],
  ["d", "a5 b c", "dbc"],
  ["d b", "a5 b c", "dbc"],
  ["d e f", "a", "def"],
  ["d e", "", "de"],
])("upcoming: mine [%s], then the open ones of [%s] beside the leading one", (mine, open, shown) => {
  const [mineList, openList] = [battles(mine), battles(open)];
  expect(ids(upcomingBattles(mineList, openList, heroBattle(openList, mineList)))).toBe(shown);
});

// The second row sorts the top ones to a, c, d, b; a is already there, so c and d fill the places.
test.each([
  ["a b c d", "e9", "abc"],
  ["a", "b1 a9 c4 d2", "acd"],
])("running: mine [%s], then the best of [%s]", (mine, top, shown) => {
  expect(ids(activeBattles(battles(mine), battles(top)))).toBe(shown);
});
