/*
 * Checks the rules behind the member filters: how a bound moves, how presses build a range of
 * days, and how days are marked. The default filters are the starting point, so a change to them
 * shifts the expected numbers.
 */
import { describe, expect, test } from "vitest";
import {
  chooseDay,
  DEFAULT_MEMBER_FILTERS,
  dayClass,
  EARNINGS_SCALE,
  type MemberFilters,
  monthCells,
  moveBound,
  WINNING_RATE_SCALE,
} from "./memberFilters";

const { totalEarnings, winningRateScale, memberSince } = DEFAULT_MEMBER_FILTERS;

// The moved bound yields and the other stays: 9990 stops 100 short of 7500, and 0 stops 5 above
// 20.
test.each([
  [totalEarnings, "min", "9990", EARNINGS_SCALE, { min: 7400, max: 7500 }],
  [totalEarnings, "min", "", EARNINGS_SCALE, { min: 10, max: 7500 }],
  [totalEarnings, "max", "800.9 $", EARNINGS_SCALE, { min: 500, max: 800 }],
  [totalEarnings, "max", "word", EARNINGS_SCALE, { min: 500, max: 10_000 }],
  [winningRateScale, "max", 0, WINNING_RATE_SCALE, { min: 20, max: 25 }],
  [winningRateScale, "min", -3, WINNING_RATE_SCALE, { min: 0, max: 80 }],
] as const)("%o with its %s moved to %j", (span, bound, value, scale, expected) => {
  expect(moveBound(span, bound, value, scale)).toEqual(expected);
});

describe("the day range", () => {
  // Month 7 is August, counted from zero. With the empty cells gone, day 1 stands at index 0.
  const days = monthCells(2025, 7).filter((day) => day !== null);
  const day = (number: number) => days[number - 1] ?? "";
  // Presses the days in turn, each on the range that the last one left.
  const choose = (...numbers: number[]) =>
    numbers.reduce<MemberFilters["memberSince"]>(
      (range, number) => chooseDay(range, day(number)),
      memberSince,
    );

  test.each([
    [[10], 10, null],
    [[10, 5], 5, null],
    [[10, 10], 10, 10],
    [[5, 10], 5, 10],
    [[5, 10, 7], 7, null],
  ])("days %j give %i to %j", (numbers, start, end) => {
    expect(choose(...numbers)).toEqual({ startDate: day(start), endDate: end && day(end) });
  });

  test("marks its days", () => {
    // An unmarked day gives undefined, which `join` writes as nothing; hence the leading and
    // repeated spaces below.
    const look = (range: MemberFilters["memberSince"]) =>
      [4, 5, 7, 10, 11].map((number) => dayClass(range, day(number), day(11)).split("--")[1]).join(" ");
    expect(look(choose(5, 10))).toBe(" range-start range-middle range-end today");
    expect(look(choose(5))).toBe(" range-single   today");
  });

  test("a month begins under its weekday", () => {
    // 1 August 2025 is a Friday, so four empty cells come before it.
    expect(monthCells(2025, 7).slice(0, 5)).toEqual([null, null, null, null, day(1)]);
    expect(days).toHaveLength(31);
  });
});
