/** The step of a letter grade on stairs of five: 1 for F and whatever is unknown, 5 for A. */
export function gradeRank(grade: string | null | undefined): number {
  return Math.max("FDCBA".indexOf(grade?.charAt(0).toUpperCase() || "F"), 0) + 1;
}
