import type { Locale } from "date-fns";
import { format } from "date-fns/format";
import { isValid } from "date-fns/isValid";
import { parseISO } from "date-fns/parseISO";

/** A moment as it arrives: an ISO 8601 text, a date, milliseconds since 1970, or nothing. */
export type Moment = string | number | Date | null | undefined;

/** The date of a moment, or nothing when it cannot be read. A day without a time is that day here. */
export function parseMoment(value: Moment): Date | undefined {
  if (value === null || value === undefined) return undefined;
  const date = typeof value === "string" ? parseISO(value.trim()) : new Date(value);
  return isValid(date) ? date : undefined;
}

/** The moment in device time in a date-fns pattern, such as "MMM d, yyyy"; empty when it cannot be read. */
export function formatDate(value: Moment, pattern: string, locale?: Locale): string {
  const date = parseMoment(value);
  return date ? format(date, pattern, { locale }) : "";
}
