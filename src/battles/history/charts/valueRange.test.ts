/*
 * Checks the round lines and the outer limits that valueRange finds for mixed, positive and
 * negative values.
 */
import { expect, test } from "vitest";
import { valueRange } from "./valueRange";

test.each([
  [
    [3853.88, undefined, -4206.68],
    [-4000, -2000, 0, 2000],
  ],
  [
    [120, 500],
    [0, 100, 200, 300, 400, 500],
  ],
  [[-0.7], [-0.6, -0.4, -0.2, 0]],
])("lines for %j", (values, ticks) => {
  const range = valueRange(values);
  // Rounding hides floating-point remains, as in -3 * 0.2, and adding 0 would turn -0 into 0,
  // which toEqual tells apart.
  expect(range?.ticks.map((tick) => Number(tick.toFixed(2)) + 0)).toEqual(ticks);
  expect(range).toMatchObject({
    lowest: Math.min(0, ...values.map((value) => value ?? 0)),
    highest: Math.max(0, ...values.map((value) => value ?? 0)),
  });
});

test("nothing to draw has no range", () => {
  expect(valueRange([undefined, 0])).toBeUndefined();
});
