import { type Moment, parseMoment } from "./date";

export interface TimeLeft {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** Whole seconds until a moment, a begun one counted: 0 only once it is reached, past or unreadable. */
export function secondsUntil(moment: Moment, now = Date.now()): number {
  const target = parseMoment(moment)?.getTime() ?? now;
  return Math.max(0, Math.ceil((target - now) / 1000));
}

export function splitSeconds(total: number): TimeLeft {
  return {
    days: Math.floor(total / 86_400),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
  };
}

/** The time until a moment in whole parts, all 0 once it is reached. */
export function timeLeftUntil(moment: Moment, now = Date.now()): TimeLeft {
  return splitSeconds(secondsUntil(moment, now));
}
