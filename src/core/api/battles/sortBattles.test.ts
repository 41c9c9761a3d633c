/*
 * Checks the order of ids for several `sort` values, with one battle that has no readable date in
 * either field.
 */
import { expect, test } from "vitest";
import { sortBattles } from "./sortBattles";
import type { Battle } from "./types";

const battles = [
  { id: "late", start_date: "2026-03-03T10:00:00Z", end_date: "2026-03-04T10:00:00Z" },
  { id: "undated", start_date: "soon", end_date: null },
  { id: "early", start_date: "2026-03-01T10:00:00Z", end_date: "2026-03-09T10:00:00Z" },
  { id: "middle", start_date: "2026-03-02T10:00:00Z", end_date: "2026-03-05T10:00:00Z" },
] as Battle[];

// Only slots 0, 2 and 3 are refilled. "name" falls back to the start date but keeps its "desc",
// and a second entry is ignored.
test.each([
  [undefined, "early undated middle late"],
  [["name,desc"], "late undated middle early"],
  [["endDate,DESC"], "early undated middle late"],
  [["endDate,asc", "startDate,asc"], "late undated middle early"],
])("sorted by %o, a battle without a date keeps its place", (sort, order) => {
  expect(
    sortBattles(battles, sort)
      .map((battle) => battle.id)
      .join(" "),
  ).toBe(order);
});
