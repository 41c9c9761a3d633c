/*
 * Puts battle lengths into words, in two directions. `formatBattleDuration` prefers the stored
 * text and works from the dates when that text is missing or "custom"; `formatDurationBetween`
 * makes such a text from two moments. What the second writes, such as "3 days", is a count and a
 * unit, which the first can split and translate.
 */
import { differenceInDays } from "date-fns/differenceInDays";
import { differenceInHours } from "date-fns/differenceInHours";
import { differenceInMinutes } from "date-fns/differenceInMinutes";
import { differenceInMonths } from "date-fns/differenceInMonths";
import { differenceInYears } from "date-fns/differenceInYears";
import { intervalToDuration } from "date-fns/intervalToDuration";
import type { TFunction } from "i18next";
import type { Battle } from "../core/api/battles/types";
import { type Moment, parseMoment } from "../core/format/date";
import { durationUnit } from "./durationUnit";

/**
 * Runs from largest to smallest. `formatDurationBetween` stops at the first unit that fits, so the
 * order decides its result.
 */
const PARTS = ["year", "month", "day", "hour", "minute"] as const;

/** How long a battle lasts, as its page says it. Cards have `cardDuration`. */
export function formatBattleDuration(
  { duration, start_date, end_date }: Pick<Battle, "duration" | "start_date" | "end_date">,
  t: TFunction,
): string {
  if (duration && duration !== "custom") {
    // "3 days" splits into a count and a unit and is translated. "1d" has no second word and "1
    // day 6 hours" has too many, so both are shown as stored.
    const [count, unit, ...rest] = duration.split(" ");
    return unit && rest.length === 0 ? `${count} ${durationUnit(unit, t)}` : duration;
  }
  const start = parseMoment(start_date);
  const end = parseMoment(end_date);
  if (!start || !end || end <= start) return "-";

  const lengths = intervalToDuration({ start, end });
  const parts = PARTS.flatMap((part) => {
    // Parts that are zero or absent drop out: 30 hours leave 1 day and 6 hours.
    const count = lengths[`${part}s`];
    return count ? `${count} ${durationUnit(count === 1 ? part : `${part}s`, t)}` : [];
  });
  // An interval shorter than a minute leaves no parts, as seconds are not among them.
  return parts.join(", ") || `0 ${durationUnit("minute", t)}`;
}

const DIFFERENCES = {
  year: differenceInYears,
  month: differenceInMonths,
  day: differenceInDays,
  hour: differenceInHours,
  minute: differenceInMinutes,
};

/** The duration stored with a battle whose end was chosen: English, in its largest whole unit. */
export function formatDurationBetween(from: Moment, to: Moment): string {
  const start = parseMoment(from);
  const end = parseMoment(to);
  if (!start || !end) return "0";
  for (const part of PARTS) {
    // The differences are cut to whole units: 36 hours give 1 day, and the other 12 hours are
    // lost. When the end is not after the start no count is positive, and the result is "0".
    const count = DIFFERENCES[part](end, start);
    if (count > 0) return `${count} ${part}${count === 1 ? "" : "s"}`;
  }
  return "0";
}
