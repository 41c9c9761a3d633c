/*
 * Pins the whole counting curve for a target of 100.
 */
import { expect, test } from "vitest";
import { COUNT_STEPS, countedPoints } from "./countUp";

test("points count up ever slower and end exactly at their number", () => {
  // Steps start at 1: the first gives 9.67, rounded to 10. Rounding reaches 100 at step 25, five
  // steps before the end.
  const shown = Array.from({ length: COUNT_STEPS }, (_, index) => countedPoints(100, index + 1));
  expect(shown).toEqual([
    ...[10, 19, 27, 35, 42, 49, 55, 61, 66, 70, 75, 78, 82, 85, 88, 90, 92, 94, 95, 96, 97, 98, 99, 99],
    ...[100, 100, 100, 100, 100, 100],
  ]);
});
