export interface ValueRange {
  lowest: number;
  highest: number;
  /** Round values in between, for the lines of a chart. */
  ticks: number[];
}

const MOST_TICKS = 6;

/** From the smallest to the largest value, and always with 0; none without values. */
export function valueRange(values: (number | undefined)[]): ValueRange | undefined {
  const known = values.filter((value) => value !== undefined);
  const lowest = Math.min(0, ...known);
  const highest = Math.max(0, ...known);
  const size = highest - lowest;
  if (size === 0) return undefined;
  const power = 10 ** Math.floor(Math.log10(size / MOST_TICKS));
  const step = [1, 2, 5, 10].map((each) => each * power).find((each) => size / each <= MOST_TICKS) ?? size;
  const first = Math.ceil(lowest / step);
  const count = Math.floor(highest / step) - first + 1;
  return { lowest, highest, ticks: Array.from({ length: count }, (_, index) => (first + index) * step) };
}
