/*
 * Turns a time in seconds into a translated "ago" text, choosing the largest unit that fits at
 * least once and a singular or plural key by the count.
 */
import type { TFunction } from "i18next";

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS = [
  { size: DAY, one: "notifications.time.dayAgo", many: "notifications.time.daysAgo" },
  { size: HOUR, one: "notifications.time.hourAgo", many: "notifications.time.hoursAgo" },
  { size: MINUTE, one: "notifications.time.minAgo", many: "notifications.time.minsAgo" },
] as const;

/** How long ago a moment was, given in seconds since 1970; empty when it is no number. */
export function timeAgo(timestamp: number | string, t: TFunction): string {
  const elapsed = Date.now() / 1000 - Number(timestamp);
  if (Number.isNaN(elapsed)) return "";
  // The units must stay ordered from largest to smallest, since the first match wins: 7200 seconds
  // are less than a day, match the hour and give 2. Under a minute, or in the future, nothing
  // matches.
  const unit = UNITS.find(({ size }) => elapsed >= size);
  if (!unit) return t("notifications.time.justNow");
  const count = Math.floor(elapsed / unit.size);
  return t(count === 1 ? unit.one : unit.many, { count });
}
