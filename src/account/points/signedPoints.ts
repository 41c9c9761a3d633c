/** "+25", "+0", "-10". */
export function signedPoints(points: number): string {
  // Zero takes the plus; a negative number brings its own minus.
  return `${points >= 0 ? "+" : ""}${points.toLocaleString()}`;
}
