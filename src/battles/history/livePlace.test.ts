/*
 * Checks the ranking by equity, including users who are in just one of the two lists.
 */
import { expect, test } from "vitest";
import { livePlace } from "./livePlace";

const participants = ["A", "B", "C"].map((userId) => ({ userId }));
const metrics = [
  { pzqUserId: "B", equity: 500 },
  { pzqUserId: "A", equity: 200 },
  { pzqUserId: "D", equity: 900 },
];

// The order is D 900, B 500, A 200 and then C, who has no metrics and counts as 0.
test.each([
  ["B", 2],
  ["D", 1],
  ["C", 4],
  ["E", undefined],
])("%s has place %s", (userId, place) => {
  expect(livePlace(userId, participants, metrics)).toBe(place);
});

test("equal equities keep the order of the participants", () => {
  expect(livePlace("B", participants)).toBe(2);
});

test("there is no place before anything is known", () => {
  expect(livePlace("A")).toBeUndefined();
});
