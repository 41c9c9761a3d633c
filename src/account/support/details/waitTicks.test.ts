/*
 * Checks the rounding down and both bounds: 187 minutes give 18 ticks, 22 days stop at 40, and a
 * reversed order gives 0.
 */
import { expect, test } from "vitest";
import { waitTicks } from "./waitTicks";

test.each([
  ["2026-12-23T14:05:00Z", "2026-12-23T17:12:00Z", 18],
  ["2026-12-23T19:20:00Z", "2026-12-23T19:29:59Z", 0],
  ["2026-12-01T00:00:00Z", "2026-12-23T00:00:00Z", 40],
  ["2026-12-23T00:00:00Z", "2026-12-01T00:00:00Z", 0],
  ["", "2026-12-23T00:00:00Z", 0],
])("from %s to %s: %d", (asked, answered, ticks) => {
  expect(waitTicks(asked, answered)).toBe(ticks);
});
