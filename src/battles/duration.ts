import { add } from "date-fns/add";
import { differenceInDays } from "date-fns/differenceInDays";
import { differenceInHours } from "date-fns/differenceInHours";
import { differenceInMinutes } from "date-fns/differenceInMinutes";
import { differenceInMonths } from "date-fns/differenceInMonths";
import { differenceInYears } from "date-fns/differenceInYears";
import { intervalToDuration } from "date-fns/intervalToDuration";
import type { TFunction } from "i18next";
import type { Battle } from "../core/api/battles/types";
import { type Moment, parseMoment } from "../core/format/date";

const PARTS = ["year", "month", "day", "hour", "minute"] as const;
const UNITS = PARTS.flatMap((part) => [part, `${part}s`] as const);

/** A unit of time in the user's language; a word that is none stays as it is. */
export function durationUnit(word: string, t: TFunction): string {
  const unit = UNITS.find((known) => known === word);
  return unit ? t(`common.${unit}`) : word;
}

/** How long a battle lasts, as its page says it. Cards have `cardDuration`. */
export function formatBattleDuration(
  { duration, start_date, end_date }: Pick<Battle, "duration" | "start_date" | "end_date">,
  t: TFunction,
): string {
  if (duration && duration !== "custom") {
    const [count, unit, ...rest] = duration.split(" ");
    return unit && rest.length === 0 ? `${count} ${durationUnit(unit, t)}` : duration;
  }
  const start = parseMoment(start_date);
  const end = parseMoment(end_date);
  if (!start || !end || end <= start) return "-";

  const lengths = intervalToDuration({ start, end });
  const parts = PARTS.flatMap((part) => {
    const count = lengths[`${part}s`];
    return count ? `${count} ${durationUnit(count === 1 ? part : `${part}s`, t)}` : [];
  });
  return parts.join(", ") || `0 ${durationUnit("minute", t)}`;
}

const UNIT_OF_LETTER: Record<string, string> = { h: "hour", d: "day", m: "month" };

/** A battle's duration as its card says it, which also reads short forms such as "1d 6h". */
export function cardDuration(duration: string | null | undefined, t: TFunction): string {
  if (!duration) return "-";
  if (duration.toLowerCase() === "custom") return "custom";
  const words = duration.split(" ").flatMap(spellOut);
  const pairs: string[] = [];
  for (let index = 0; index + 1 < words.length; index += 2) {
    pairs.push(`${words[index]} ${durationUnit(words[index + 1] ?? "", t)}`);
  }
  return pairs.join(", ");
}

function spellOut(word: string): string[] {
  const [, count, letter] = (word.length <= 3 && word.match(/(\d+)([a-z])/i)) || [];
  if (!count || !letter) return [word];
  const unit = letter.toLowerCase();
  return [count, UNIT_OF_LETTER[unit] ?? unit];
}

const PRESETS = {
  "1 hour": { hours: 1 },
  "6 hours": { hours: 6 },
  "1 day": { days: 1 },
  "3 days": { days: 3 },
  "7 days": { days: 7 },
} as const;

type BattleDuration = keyof typeof PRESETS | "custom";

/** What the creator of a battle can choose between. */
export function getDurationOptions(t: TFunction): { value: BattleDuration; label: string }[] {
  const presets = Object.keys(PRESETS) as (keyof typeof PRESETS)[];
  return [
    ...presets.map((value) => ({ value, label: formatBattleDuration({ duration: value }, t) })),
    { value: "custom", label: t("createBattle.customEndDate") },
  ];
}

/** When a battle of a preset duration ends. */
export function computeEndDate(start: Moment, duration: string): Date | undefined {
  if (duration === "custom") throw new Error("Custom end date is required when duration is 'custom'");
  const date = parseMoment(start);
  const length = Object.entries(PRESETS).find(([preset]) => preset === duration)?.[1];
  return date && length ? add(date, length) : date;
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
    const count = DIFFERENCES[part](end, start);
    if (count > 0) return `${count} ${part}${count === 1 ? "" : "s"}`;
  }
  return "0";
}
