/*
 * Checks the reminder arithmetic on fixed local dates: the times on offer, the lead of a clock
 * time and the minutes sent.
 */
import { expect, test } from "vitest";
import { customLead, minutesUntil, offeredTimes, reminderMinutes } from "./reminderTimes";

test.each([
  [0, ["custom"]],
  [30, ["15_mins", "custom"]],
  [120, ["15_mins", "1_hour", "custom"]],
  [1440, ["15_mins", "1_hour", "24_hours", "custom"]],
])("%d minutes before the start these times are offered: %j", (minutesLeft, times) => {
  expect(offeredTimes(minutesLeft)).toEqual(times);
});

const evening = new Date(2026, 4, 12, 18, 0);
const nextMorning = new Date(2026, 4, 13, 8, 0);

// "18:00" is the start itself, a lead of 0, so the day before counts and gives 1440. "20:00" comes
// after the start and also moves back a day, to 1320.
test.each([
  ["17:30", evening, 30],
  ["9:00", evening, 540],
  ["18:00", evening, 1440],
  ["20:00", evening, 1320],
  ["07:00", nextMorning, 60],
  ["22:00", nextMorning, 600],
  ["19:00", nextMorning, 780],
  ["17:", evening, undefined],
  ["", evening, undefined],
])("%j is so long before %s: %j", (clockTime, start, lead) => {
  expect(customLead(clockTime, start)).toBe(lead);
});

test("the request keeps the order of the chosen times, twice the same included", () => {
  // From 10:00:30 to 18:00 it is 479.5 minutes, rounded down. Passing the time in keeps the real
  // clock out.
  const minutesLeft = minutesUntil(evening, new Date(2026, 4, 12, 10, 0, 30).getTime());
  expect(minutesLeft).toBe(479);
  expect(reminderMinutes(["1_hour", "custom", "15_mins"], "17:00", evening, minutesLeft)).toEqual([
    60, 60, 15,
  ]);
  expect(reminderMinutes(["custom"], "", evening, minutesLeft)).toEqual([60]);
  // A lead of 1440 does not fit into 479 minutes and drops out.
  expect(reminderMinutes(["24_hours", "15_mins"], "", evening, minutesLeft)).toEqual([15]);
});
