export interface NumericRange {
  min: number;
  max: number;
  step: number;
  /** Stands before the bounds, such as "$". */
  unit?: string;
}

/**
 * The number that a box keeps once it is left. What is empty, unreadable or out of bounds
 * falls back to the box's own end of the range; the two values never cross.
 */
export function settleBound(
  text: string,
  side: "from" | "to",
  { min, max }: NumericRange,
  other: number | undefined,
): number {
  const typed = text.trim() === "" ? Number.NaN : Number(text);
  const isInside = typed >= min && typed <= max;
  if (side === "from") return Math.min(isInside ? typed : min, other ?? max);
  return Math.max(isInside ? typed : max, other ?? min);
}

/**
 * The stop that a knob on its way from `previous` to `next` reaches. The far end is a stop
 * even when the last step is a short one: 10 to 10000 by 50 would else end at 9960.
 */
export function sliderStop(next: number, previous: number, { min, max, step }: NumericRange): number {
  if (next === previous) return previous;
  const steps = (next - min) / step;
  const stop = min + (next > previous ? Math.ceil(steps) : Math.floor(steps)) * step;
  return Math.min(max, Math.max(min, stop));
}
