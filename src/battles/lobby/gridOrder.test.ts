/*
 * Checks that gridOrder moves the practice battle to the front only where asked. The ids are
 * joined into one string, so "pab" proves the order and also that no battle is lost or doubled.
 */
import { expect, test } from "vitest";
import type { Battle } from "../../core/api/battles/types";
import { gridOrder } from "./gridOrder";

const battle = (id: string, name = id) => ({ id, name }) as Battle;
const practice = battle("p", "Free Practice Battle");

test.each<[string, Battle[], boolean, string]>([
  ["the practice battle first where asked", [battle("a"), battle("b"), practice], true, "pab"],
  ["else everything in its place", [battle("a"), practice, battle("b")], false, "apb"],
])("shows %s", (_, battles, practiceFirst, order) => {
  expect(
    gridOrder(battles, practiceFirst)
      .map(({ id }) => id)
      .join(""),
  ).toBe(order);
});
