import { type Moment, parseMoment } from "./date";

export interface TimeLeft {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** The time until a moment in whole parts, all 0 once it is reached, past or unreadable. */
export function timeLeftUntil(moment: Moment, now = Date.now()): TimeLeft {
  const target = parseMoment(moment)?.getTime() ?? now;
  const total = Math.max(0, Math.floor((target - now) / 1000));
  return {
    days: Math.floor(total / 86_400),
    hours: Math.floor(total / 3600) % 24,
    minutes: Math.floor(total / 60) % 60,
    seconds: total % 60,
  };
}
