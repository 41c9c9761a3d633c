/** The levels are names, the same in every language; "All" is one like the others. */
export const MEMBER_LEVELS = ["All", "Optio", "Centuria", "Primus", "Cohors", "Legio"];

export interface Span {
  min: number;
  max: number;
}

export interface MemberFilters {
  quellorLevels: string[];
  /** Local midnights. */
  memberSince: { startDate: string | null; endDate: string | null };
  totalEarnings: Span;
  winningRateScale: Span;
}

export const DEFAULT_MEMBER_FILTERS: MemberFilters = {
  quellorLevels: [],
  memberSince: { startDate: null, endDate: null },
  totalEarnings: { min: 500, max: 7500 },
  winningRateScale: { min: 20, max: 80 },
};

/** The ends of a scale, and how far apart its two bounds stay. */
export interface Scale extends Span {
  gap: number;
}

export const EARNINGS_SCALE: Scale = { min: 10, max: 10_000, gap: 100 };
export const WINNING_RATE_SCALE: Scale = { min: 0, max: 100, gap: 5 };

/** Moves one bound, from a knob or typed in, as far as the other one lets it. */
export function moveBound(span: Span, bound: keyof Span, value: number | string, scale: Scale): Span {
  const number = Number.parseInt(String(value), 10);
  if (bound === "min") {
    const min = Math.min(Number.isNaN(number) ? scale.min : number, span.max - scale.gap);
    return { ...span, min: Math.max(scale.min, min) };
  }
  const max = Math.max(Number.isNaN(number) ? scale.max : number, span.min + scale.gap);
  return { ...span, max: Math.min(scale.max, max) };
}

/** The second day chosen ends the range, unless it lies before the first. */
export function chooseDay(range: MemberFilters["memberSince"], day: string): MemberFilters["memberSince"] {
  const { startDate, endDate } = range;
  if (startDate && !endDate && day >= startDate) return { startDate, endDate: day };
  return { startDate: day, endDate: null };
}

/** How a day of the calendar looks beside the chosen range. ISO texts of midnights compare like dates. */
export function dayClass({ startDate, endDate }: MemberFilters["memberSince"], day: string, today: string) {
  const end = endDate ?? startDate;
  if (!startDate || !end || day < startDate || day > end)
    return day === today ? "calendar-day calendar-day--today" : "calendar-day";
  if (startDate === end) return "calendar-day calendar-day--range-single";
  if (day === startDate) return "calendar-day calendar-day--range-start";
  return `calendar-day calendar-day--range-${day === end ? "end" : "middle"}`;
}

/** The days of a month as local midnights, after the empty cells before its first; weeks start on Monday. */
export function monthCells(year: number, month: number): (string | null)[] {
  const empty = (new Date(year, month, 1).getDay() + 6) % 7;
  const days = new Date(year, month + 1, 0).getDate();
  return [
    ...Array.from({ length: empty }, () => null),
    ...Array.from({ length: days }, (_, index) => new Date(year, month, index + 1).toISOString()),
  ];
}
