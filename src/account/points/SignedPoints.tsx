/** "+25", "+0", "-10". */
export function signedPoints(points: number): string {
  // `|| 0` turns NaN into 0, and also the -0 with which the count of a negative amount starts,
  // which could otherwise read "+-0".
  return `${points >= 0 ? "+" : ""}${(points || 0).toLocaleString("en-US")}`;
}

export function SignedPoints({ points, className = "" }: { points: number; className?: string }) {
  // Zero gets neither colour.
  const look = points > 0 ? "figure--profit" : points < 0 ? "figure--loss" : "";
  return <span className={`figure ${look} ${className}`}>{signedPoints(points)}</span>;
}
