/*
 * Pins down the three ways a duration becomes text, on the battle's page, on a card and as stored,
 * and the end date computed from a preset.
 */
import { expect, test } from "vitest";
import { translator } from "../i18n/translator";
import { cardDuration, computeEndDate, formatBattleDuration, formatDurationBetween } from "./duration";

const { t } = translator;
const START = "2026-05-01T10:00:00";

// Stored text wins over the dates unless it is "custom". Then the dates are measured: 30 seconds
// fill no minute and give "0 minute", while an end before the start gives a dash.
test.each([
  ["1 hour", START, undefined, "1 hour"],
  ["2 fortnights", START, undefined, "2 fortnights"],
  ["0", START, START, "0"],
  ["custom", START, "2026-05-03T13:30:00", "2 days, 3 hours, 30 minutes"],
  ["custom", START, "2026-05-01T10:00:30", "0 minute"],
  ["custom", START, "2026-05-01T09:00:00", "-"],
  [undefined, START, "some day", "-"],
])("a battle's page says of %s from %s to %s: %s", (duration, start_date, end_date, text) => {
  expect(formatBattleDuration({ duration, start_date, end_date }, t)).toBe(text);
});

// Short forms expand to the singular unit, hence "6 hour". A lone "0" has no unit to pair with and
// yields an empty text.
test.each([
  ["3 days", "3 days"],
  ["1d 6h", "1 day, 6 hour"],
  ["Custom", "custom"],
  ["0", ""],
  [null, "-"],
])("a card says of %s: %s", (duration, text) => {
  expect(cardDuration(duration, t)).toBe(text);
});

// Only the largest whole unit is kept: 90 minutes are stored as "1 hour", and 59 seconds as "0".
test.each([
  ["2026-05-01T11:30:00", "1 hour"],
  ["2026-05-02T09:00:00", "23 hours"],
  ["2026-05-03T10:00:00", "2 days"],
  ["2027-06-01T10:00:00", "1 year"],
  ["2026-05-01T10:00:59", "0"],
  ["2026-04-01T10:00:00", "0"],
  ["", "0"],
])("a battle that ends at %s is stored with the duration %s", (end, text) => {
  expect(formatDurationBetween(START, end)).toBe(text);
});

test.each([
  ["6 hours", "2026-05-01T16:00:00.000Z"],
  ["7 days", "2026-05-08T10:00:00.000Z"],
])("a battle of %s ends at %s", (duration, end) => {
  expect(computeEndDate("2026-05-01T10:00:00Z", duration)?.toISOString()).toBe(end);
});
