/*
 * Pins down the formatters for money, dates, ordinals, compact numbers and times, above all at
 * their edges: unreadable input, rounding ties, negative zero and the limits between units.
 * Functions that depend on the present get a fixed now, so the results do not change with the day
 * of the run.
 */
import { describe, expect, it, test } from "vitest";
import { formatCompactNumber } from "./compactNumber";
import { formatDate } from "./date";
import { formatCurrency, splitAmount } from "./money";
import { formatOrdinal } from "./ordinal";
import { formatRelativeTime } from "./relativeTime";
import { timeLeftUntil } from "./timeLeft";

/**
 * The cast to never lets these values into functions whose types forbid them, as server data could
 * at run time.
 */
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
  [{ value: -0 }, "$0.00"],
  [{ value: 7, currency: "not a code" }, "7.00"],
  [{ value: 7, digits: -1 }, "7.00"],
  ...unreadable.map((value): [{ value: never }, string] => [{ value }, ""]),
])("formatCurrency(%o) gives %o", (options, text) => {
  expect(formatCurrency(options)).toBe(text);
});

// splitAmount rounds with toFixed, which goes by the stored binary value: 1.005 lies just below
// the tie and gives 00, while formatCurrency gives $1.01 for it. Number does not accept grouping
// commas, so "1,234" becomes NaN, which has no point to split at and leaves decPart undefined.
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
    // Only the first five values are taken. parseMoment hands whatever is not a text to new Date,
    // which would read true as one millisecond after the start of 1970.
    const texts = [...unreadable.slice(0, 5), "2025-99-99"].map((value) => formatDate(value, "MMM d"));
    expect(texts.join("")).toBe("");
  });
});

test("timeLeftUntil splits the time left and stops at zero", () => {
  const now = Date.parse("2025-03-05T10:00:00Z");
  const zero = { days: 0, hours: 0, minutes: 0, seconds: 0 };
  // The last part is 4.1 seconds, and a begun second counts as a whole one, hence 5.
  expect(timeLeftUntil("2025-03-07T13:04:04.100Z", now)).toEqual({
    days: 2,
    hours: 3,
    minutes: 4,
    seconds: 5,
  });
  expect(timeLeftUntil("2025-03-05T09:59:59Z", now)).toEqual(zero);
  expect(timeLeftUntil("soon", now)).toEqual(zero);
});

test("formatCompactNumber keeps one decimal from a thousand up", () => {
  // 1250 is a tie and goes up to 1.3k. 999,999 gives 1000.0k because the unit is chosen before the
  // rounding.
  const numbers = [0, 999, 1000, 1250, 1500, 999_999, 1_000_000, 2_500_000, Number.NaN];
  expect(numbers.map(formatCompactNumber).join(" ")).toBe("0 999 1.0k 1.3k 1.5k 1000.0k 1.0M 2.5M 0");
});

test("formatRelativeTime takes dates, seconds and milliseconds", () => {
  const now = Date.parse("2025-03-05T10:00:00Z");
  // Ages in seconds, on both sides of each limit. The negative one lies in the future and still
  // reads "just now"; 125 minutes are cut down to 2h.
  const ages = [-30, 59, 60, 3599, 3600, 125 * 60, 24 * 3600 - 1, 24 * 3600, 47 * 3600];
  const texts = ages.map((age) => formatRelativeTime(new Date(now - age * 1000).toISOString(), now));
  expect(texts.join(", ")).toBe(
    "just now, just now, 1 min ago, 59 min ago, 1h ago, 2h ago, 23h ago, 1d ago, 1d ago",
  );
  // The same moment twice, first in seconds and then in milliseconds. The size of the number tells
  // them apart: about 1.7e9 is below the limit of 1e12, about 1.7e12 above it.
  expect(formatRelativeTime(now / 1000 - 120, now)).toBe("2 min ago");
  expect(formatRelativeTime(now - 120_000, now)).toBe("2 min ago");
  expect(formatRelativeTime("yesterday", now)).toBe("");
});
