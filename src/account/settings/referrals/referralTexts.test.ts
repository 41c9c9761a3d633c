/*
 * Pins down how joining days and seniority read, above all that a text of an unexpected shape
 * comes through unchanged.
 */
import { expect, test } from "vitest";
import { formatDate } from "../../../core/format/date";
import { translator } from "../../../i18n/translator";
import { joiningDay, seniorityText } from "./referralTexts";

// February 31 fits the digit pattern but is no real day, so it covers the case after the pattern
// has matched; the timestamp already fails at the pattern.
test.each([
  ["2026-03-05", "Mar 5, 2026"],
  ["2026-02-31", "2026-02-31"],
  ["2026-03-05T10:00:00Z", "2026-03-05T10:00:00Z"],
  ["", ""],
])("joined on %j", (text, shown) => {
  expect(joiningDay(text, formatDate)).toBe(shown);
});

test.each([
  [undefined, "0"],
  [0, "0"],
  [14, "14"],
  ["1y 2m", "1y 2m"],
  ["10d, many", "10d, many"],
])("a member for %j", (seniority, shown) => {
  expect(seniorityText(seniority, translator.t)).toBe(shown);
});
