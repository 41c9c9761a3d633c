import type { Locale } from "date-fns";
import type { TFunction } from "i18next";
import type { ChartPeriod } from "../../../core/api/battles/types";
import { formatDate } from "../../../core/format/date";

const MONTHS = ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"] as const;

/** The month, day or hour of a bar, in UTC as the back end counts them. */
function partOf(moment: string, period: ChartPeriod): number {
  const isBare = moment.includes("T") && !/(Z|[+-]\d\d:?\d\d)$/i.test(moment);
  const date = new Date(isBare ? `${moment}Z` : moment);
  if (period === "year") return date.getUTCMonth();
  return period === "month" ? date.getUTCDate() : date.getUTCHours();
}

/** What stands under a bar: "Mar", "7" or "09". */
export function barLabel(moment: string, period: ChartPeriod, locale?: Locale): string {
  const part = partOf(moment, period);
  if (Number.isNaN(part)) return "";
  if (period === "year") return formatDate(new Date(2000, part, 15), "MMM", locale);
  return String(part).padStart(period === "day" ? 2 : 1, "0");
}

/** The same in full, over the values of one bar: "March", "7" or "09:00". */
export function barTitle(moment: string, period: ChartPeriod, t: TFunction): string {
  const month = period === "year" && MONTHS[partOf(moment, period)];
  if (month) return t(`month.${month}`);
  return barLabel(moment, period) + (period === "day" ? ":00" : "");
}
