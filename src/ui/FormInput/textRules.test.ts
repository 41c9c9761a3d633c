/*
 * Pins down the text rules with pairs of typed and resulting text, half-typed input and other
 * scripts' digits included.
 */
import { expect, test } from "vitest";
import { normaliseDecimal, normaliseTelephone, normaliseTime } from "./textRules";

// "259" first becomes "25:9"; the hour is then capped at 23, while a single minute digit stays,
// which gives "23:9".
test.each([
  ["", ""],
  ["2", "2"],
  ["25", "25"],
  ["259", "23:9"],
  ["23:99", "23:59"],
  ["12:", "12"],
  ["123", "12:3"],
  ["1234", "1234"],
  ["123456", "12345"],
  ["123:4", "12:34"],
  ["1:30:45", "1:30"],
  ["ab12cd", "12"],
  ["۱۲:۳۴", "12:34"],
  ["１２：３４", "12:34"],
])("time %j becomes %j", (typed, shown) => {
  expect(normaliseTime(typed)).toBe(shown);
});

test.each([
  ["1,5", "1.5"],
  ["1,2,3", "1.23"],
  ["a1b.2", "1.2"],
  ["5.", "5."],
  ["-7", "7"],
  ["١٫٥", "1.5"],
])("decimal %j becomes %j", (typed, shown) => {
  expect(normaliseDecimal(typed)).toBe(shown);
});

test("a telephone number keeps its digits and plus signs", () => {
  expect(normaliseTelephone("+49 (30) 12-ab ३४")).toBe("+49301234");
});
