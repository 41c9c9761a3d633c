import type { TFunction } from "i18next";

const DAY = /^\d{4}-\d{2}-\d{2}$/;

/** The day of joining; a text that is none is shown as it came. */
export function joiningDay(text: string, formatDate: (day: string, pattern: string) => string): string {
  return (DAY.test(text) && formatDate(text, "MMM d, yyyy")) || text;
}

/** How long ago somebody joined: "1y 2m 3d" with the short units of the user's language. */
export function seniorityText(seniority: number | string | null | undefined, t: TFunction): string {
  if (!seniority) return "0";
  return String(seniority)
    .replace(/(\d+)y/g, (_, count) => count + t("common.yearShort"))
    .replace(/(\d+)m/g, (_, count) => count + t("common.monthShort"))
    .replace(/(\d+)d/g, (_, count) => count + t("common.dayShort"));
}
