/*
 * Checks the short label and the full title of a bar for moments written with and without a zone.
 */
import { de } from "date-fns/locale/de";
import { expect, test } from "vitest";
import { loadAllTexts, translator } from "../../../i18n/translator";
import { barLabel, barTitle } from "./barTexts";

await loadAllTexts();

// 23:00 at -05:00 is 04:00 UTC on the next day, so 28 February becomes day 1.
test.each([
  ["2026-03-01T00:00:00Z", "year", "März", "March"],
  ["2026-03-01T00:00:00", "year", "März", "March"],
  ["2026-03-01", "month", "1", "1"],
  ["2026-02-28T23:00:00-05:00", "month", "1", "1"],
  ["2026-03-29T02:00:00Z", "day", "02", "02:00"],
] as const)("%s in a %s", (moment, period, label, title) => {
  expect(barLabel(moment, period, de)).toBe(label);
  expect(barTitle(moment, period, translator.t)).toBe(title);
});
