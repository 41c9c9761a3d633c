/**
 * Picks the English ordinal ending by the last digit, with "th" for 11 to 13 and whatever has no
 * entry.
 */
const SUFFIXES: Record<number, string> = { 1: "st", 2: "nd", 3: "rd" };

/** "1st", "2nd", "11th". */
export function formatOrdinal(n: number): string {
  const isTeen = n % 100 >= 11 && n % 100 <= 13;
  return `${n}${(!isTeen && SUFFIXES[n % 10]) || "th"}`;
}
