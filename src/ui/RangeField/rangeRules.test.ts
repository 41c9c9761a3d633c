/*
 * Pins how a box is settled on leaving and where a moved knob stops.
 */
import { expect, test } from "vitest";
import { settleBound, sliderStop } from "./rangeRules";

/**
 * Stops count from the minimum: 10, 60, 110 and so on to 9960. The next would be 10010, so the
 * last step, to 10000, is only 40 long.
 */
const FEE = { min: 10, max: 10000, step: 50 };

test.each([
  ["to", "20000", undefined, 10000],
  ["from", "5", undefined, 10],
  ["from", "500", 300, 300],
  ["from", "", undefined, 10],
  ["from", "abc", 300, 10],
  ["to", "100", 300, 300],
  ["to", "400", 300, 400],
] as const)("the %s box left with %j beside %s keeps %i", (side, text, other, kept) => {
  expect(settleBound(text, side, FEE, other)).toBe(kept);
});

test.each([
  ["right to the next stop", 61, 60, 110],
  ["left to the next stop", 109, 110, 60],
  ["to the far end over a short step", 9961, 9960, 10000],
  ["away from the far end", 9999, 10000, 9960],
  ["nowhere", 123, 123, 123],
])("a knob goes %s", (_, next, previous, stop) => {
  expect(sliderStop(next, previous, FEE)).toBe(stop);
});
