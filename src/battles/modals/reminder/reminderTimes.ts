import { differenceInMinutes } from "date-fns/differenceInMinutes";
import { set } from "date-fns/set";
import { subDays } from "date-fns/subDays";

/** When to be reminded, with the minutes before the start; a custom time has its own. */
const PRESETS = { "15_mins": 15, "1_hour": 60, "24_hours": 1440 } as const;

const REMINDER_TIMES = ["15_mins", "1_hour", "24_hours", "custom"] as const;
export type ReminderTime = (typeof REMINDER_TIMES)[number];

/** Whole minutes until the start; none once it is past. */
export function minutesUntil(start: Date, now = Date.now()): number {
  return Math.max(0, Math.floor((start.getTime() - now) / 60_000));
}

/** The times that still lie ahead. */
export function offeredTimes(minutesLeft: number): ReminderTime[] {
  return REMINDER_TIMES.filter((time) => time === "custom" || PRESETS[time] <= minutesLeft);
}

/**
 * How many minutes before the start a clock time ("17:30") is: that time on the day of the start,
 * or on the day before where it would come too late. None while the time is not complete.
 */
export function customLead(clockTime: string, start: Date): number | undefined {
  const [, hours, minutes] = clockTime.match(/^(\d{1,2}):(\d{2})$/) ?? [];
  if (!hours || !minutes) return undefined;
  const sameDay = set(start, { hours: Number(hours), minutes: Number(minutes), seconds: 0, milliseconds: 0 });
  const lead = differenceInMinutes(start, sameDay, { roundingMethod: "round" });
  return lead > 0 ? lead : differenceInMinutes(start, subDays(sameDay, 1), { roundingMethod: "round" });
}

/** What the chosen times mean for one battle. Times that it no longer allows are left out. */
export function reminderMinutes(times: ReminderTime[], customTime: string, start: Date, minutesLeft: number) {
  const offered = offeredTimes(minutesLeft);
  return times
    .filter((time) => offered.includes(time))
    .map((time) => (time === "custom" ? (customLead(customTime, start) ?? 60) : PRESETS[time]));
}
