import type { MissionAttemptStatus } from "../../core/api/missions/types";
import { formatDate, type Moment } from "../../core/format/date";
import { formatCurrency } from "../../core/format/money";
import { splitSeconds } from "../../core/format/timeLeft";

const STATUS_KEYS = {
  PASS: "missions.status.passed",
  FAIL: "missions.status.failed",
  TIMED_OUT: "missions.status.timedOut",
  ABANDONED: "missions.status.abandoned",
} as const;

/** The text that says how an attempt ended. */
export function missionStatusKey(status: MissionAttemptStatus) {
  return status in STATUS_KEYS
    ? STATUS_KEYS[status as keyof typeof STATUS_KEYS]
    : ("missions.status.unknown" as const);
}

/** "2d 05h 07m" while there are days, else "05:07:09". */
export function formatCountdown(total: number, expiredText: string): string {
  if (total <= 0) return expiredText;
  const { days, ...rest } = splitSeconds(total);
  const [hours, minutes, seconds] = [rest.hours, rest.minutes, rest.seconds].map((part) =>
    String(part).padStart(2, "0"),
  );
  return days > 0 ? `${days}d ${hours}h ${minutes}m` : `${hours}:${minutes}:${seconds}`;
}

/** How near the end is: the last hour, then the last five minutes. */
export function countdownUrgency(seconds: number): "now" | "soon" | undefined {
  if (seconds <= 300) return "now";
  return seconds <= 3600 ? "soon" : undefined;
}

export function formatSignedAmount(amount: number): string {
  const sign = amount > 0 ? "+" : amount < 0 ? "-" : "";
  return sign + formatCurrency({ value: Math.abs(amount), showCurrency: false });
}

/** In English whatever the language, as it stands on the trading platform. */
export function formatEndedAt(timestamp: Moment): string {
  return formatDate(timestamp, "MMM d, hh:mm a") || "-";
}

/** The length of the equity bar from its middle, in percent of the whole: 10 percent fill a half. */
export function equityFill(pnlPercent: number | null | undefined): number {
  return Math.min(Math.abs(pnlPercent ?? 0) * 5, 50);
}
