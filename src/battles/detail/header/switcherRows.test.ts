/*
 * Checks the row countdown's text and the order and uniqueness of the merged battle list.
 */
import { expect, test } from "vitest";
import type { Battle } from "../../../core/api/battles/types";
import { splitSeconds } from "../../../core/format/timeLeft";
import { rowTime, switcherRows } from "./switcherRows";

// 104,400 seconds are 86,400 + 18,000, so one day and five hours; with days present, minutes and
// seconds are dropped.
test.each([
  [104_400, "1d 05h"],
  [18_189, "05h : 03m : 09s"],
])("%i seconds read %s", (seconds, text) => {
  expect(rowTime(splitSeconds(seconds))).toBe(text);
});

test("running battles come first, each kind by its own next moment, and none twice", () => {
  const battle = (id: string, end_date: string, start_date?: string) =>
    ({ id, end_date, start_date }) as Battle;
  const active = [battle("late", "2026-05-03"), battle("soon", "2026-05-02")];
  // "some day" cannot be parsed, so that battle sorts last.
  const upcoming = [battle("unknown", "", "some day"), battle("next", "2026-05-09", "2026-05-04")];
  expect(switcherRows(active, upcoming).map(({ id }) => id)).toEqual(["soon", "late", "next", "unknown"]);
  // The same two battles in both lists count once.
  expect(switcherRows(active, active)).toHaveLength(2);
  expect(switcherRows()).toEqual([]);
});
