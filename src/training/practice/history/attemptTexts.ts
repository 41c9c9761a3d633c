/*
 * Turns an attempt's status and grade into the label, icon and class names that the history shows,
 * and tells which attempts count as completed. The status functions share one table, read through
 * known, and each has its own fallback for a status that is not in it.
 */
import type { TFunction } from "i18next";
import { CircleCheck, CircleX, Clock, type LucideIcon, TriangleAlert } from "lucide-react";
import type { ScenarioAttempt, ScenarioAttemptStatus } from "../../../core/api/training/types";

const STATUSES = {
  PASS: { key: "provingGrounds.history.status.pass", icon: CircleCheck, className: "status--pass" },
  FAIL: { key: "provingGrounds.history.status.fail", icon: CircleX, className: "status--fail" },
  PARTIAL: {
    key: "provingGrounds.history.status.partial",
    icon: TriangleAlert,
    className: "status--partial",
  },
  TIMED_OUT: { key: "provingGrounds.history.status.timedOut", icon: Clock, className: "status--timeout" },
  ABANDONED: { key: "provingGrounds.history.status.abandoned", icon: CircleX, className: "status--fail" },
} as const;

/** The back end may know statuses that this client does not: they show as sent. */
function known(status: ScenarioAttemptStatus) {
  // A plain index would also find inherited names: "constructor" would pass for an entry.
  return Object.hasOwn(STATUSES, status) ? STATUSES[status as keyof typeof STATUSES] : undefined;
}

export function attemptStatusLabel(status: ScenarioAttemptStatus, t: TFunction): string {
  const entry = known(status);
  return entry ? t(entry.key) : status;
}

export function attemptStatusIcon(status: ScenarioAttemptStatus): LucideIcon {
  return known(status)?.icon ?? TriangleAlert;
}

export function attemptStatusClassName(status: ScenarioAttemptStatus): string {
  return known(status)?.className ?? "";
}

export function attemptGradeClassName(grade: string | null | undefined): string {
  if (!grade) return "grade--none";
  // A sign after the letter is ignored: "A-" gives grade--a. Whatever does not match, such as "F"
  // or "AB", falls back to "f".
  const [, letter = "f"] = /^([a-d])[+-]?$/.exec(grade.toLowerCase()) ?? [];
  return `grade--${letter}`;
}

/** Whether an attempt came to its end, whatever the end. */
export function isCompletedAttempt({ status }: Pick<ScenarioAttempt, "status">): boolean {
  // An unknown status counts as completed too, since only these two are excluded.
  return status !== "IN_PROGRESS" && status !== "ABANDONED";
}
