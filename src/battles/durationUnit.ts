import type { TFunction } from "i18next";

const UNITS = [
  "minute",
  "minutes",
  "hour",
  "hours",
  "day",
  "days",
  "month",
  "months",
  "year",
  "years",
] as const;

/** A unit of time in the user's language; a word that is none stays as it is. */
export function durationUnit(word: string, t: TFunction): string {
  const unit = UNITS.find((known) => known === word);
  return unit ? t(`common.${unit}`) : word;
}
