/*
 * Checks how a level's points read as a range.
 */
import { expect, test } from "vitest";
import { tierRange } from "./directoryTiers";

// A closed range, an open-ended last tier, and a missing level, which gives an empty text.
test.each([
  [{ tier: 2, minPoints: 500, maxPoints: 1499 }, "500 – 1,499"],
  [{ tier: 5, minPoints: 5000, maxPoints: 999_999 }, "5,000+"],
  [undefined, ""],
])("%o reads %o", (level, text) => {
  expect(tierRange(level)).toBe(text);
});
