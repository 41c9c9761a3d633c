/** "45m", "1h", "2h 15m". */
export function formatTrainingTime(minutes: number): string {
  if (minutes < 60) return `${minutes}m`;
  // 135 minutes leave 15 and read "2h 15m"; 120 leave 0 and read just "2h".
  const rest = minutes % 60;
  return `${Math.floor(minutes / 60)}h${rest > 0 ? ` ${rest}m` : ""}`;
}

/** "59m", "1h 0m"; "-" without a duration. */
export function formatAttemptDuration(seconds: number | null | undefined): string {
  // Zero counts as no duration, yet 1 to 59 seconds read "0m".
  if (!seconds || seconds < 0) return "-";
  const minutes = Math.floor(seconds / 60);
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}

/** "+$1234.50", "-$20.00", "$0.00". */
export function formatSignedUsd(amount: number): string {
  const sign = amount > 0 ? "+" : amount < 0 ? "-" : "";
  // The sign is already written before the dollar mark, so the number goes in without its own.
  return `${sign}$${Math.abs(amount).toFixed(2)}`;
}
