import { describe, expect, it, test } from "vitest";
import { formatDate } from "./date";
import { formatCurrency, splitAmount } from "./money";
import { formatOrdinal } from "./ordinal";
import { timeLeftUntil } from "./timeLeft";

const unreadable = [undefined, null, "", "word", Number.NaN, {}, [], true] as never[];

test.each<[Parameters<typeof formatCurrency>[0], string]>([
  [{ value: "1,234.5" }, "$1,234.50"],
  [{ value: 1234.5, showCurrency: false }, "1,234.50"],
  [{ value: 1234.5, digits: 0 }, "$1,235"],
  [{ value: 2.5, digits: 4, showCurrency: false }, "2.5000"],
  [{ value: " 12abc" }, "$12.00"],
  [{ value: 1.005 }, "$1.01"],
  [{ value: -5 }, "-$5.00"],
  [{ value: -0.001 }, "-$0.00"],
  [{ value: 7, currency: "not a code" }, "7.00"],
  [{ value: 7, digits: -1 }, "7.00"],
  ...unreadable.map((value): [{ value: never }, string] => [{ value }, ""]),
])("formatCurrency(%o) gives %o", (options, text) => {
  expect(formatCurrency(options)).toBe(text);
});

test.each([
  [-1234.5, "-1,234", "50"],
  [0.005, "0", "01"],
  [1.005, "1", "00"],
  [-0.001, "-0", "00"],
  [null, "0", "00"],
  ["1,234", "NaN", undefined],
  [undefined, "NaN", undefined],
])("splitAmount(%o) gives %s and %s", (value, intPart, decPart) => {
  expect(splitAmount(value)).toEqual({ intPart, decPart });
});

test("formatOrdinal follows English", () => {
  const numbers = [0, 1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 112, -1];
  expect(numbers.map(formatOrdinal).join(" ")).toBe(
    "0th 1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 112th -1th",
  );
});

describe("formatDate", () => {
  it("writes a day without a time as that day, whatever the time zone", () => {
    expect(formatDate("2025-03-05", "MMM d, yyyy")).toBe("Mar 5, 2025");
  });

  it("gives an empty text for what is no date", () => {
    const texts = [...unreadable.slice(0, 5), "2025-99-99"].map((value) => formatDate(value, "MMM d"));
    expect(texts.join("")).toBe("");
  });
});

test("timeLeftUntil splits the time left and stops at zero", () => {
  const now = Date.parse("2025-03-05T10:00:00Z");
  const zero = { days: 0, hours: 0, minutes: 0, seconds: 0 };
  expect(timeLeftUntil("2025-03-07T13:04:04.100Z", now)).toEqual({
    days: 2,
    hours: 3,
    minutes: 4,
    seconds: 5,
  });
  expect(timeLeftUntil("2025-03-05T09:59:59Z", now)).toEqual(zero);
  expect(timeLeftUntil("soon", now)).toEqual(zero);
});
