import type { Battle } from "../../../core/api/battles/types";
import { parseMoment } from "../../../core/format/date";
import type { TimeLeft } from "../../../core/format/timeLeft";

/**
 * The user's battles: those that end first, then those that start first. One that has just started
 * may still be among the upcoming ones, whose list comes by itself.
 */
export function switcherRows(active: Battle[] = [], upcoming: Battle[] = []): Battle[] {
  const started = new Set(active.map(({ id }) => id));
  const waiting = upcoming.filter(({ id }) => !started.has(id));
  return [...soonestFirst(active, "end_date"), ...soonestFirst(waiting, "start_date")];
}

function soonestFirst(battles: Battle[], field: "end_date" | "start_date"): Battle[] {
  const timeOf = (battle: Battle) => parseMoment(battle[field])?.getTime() ?? Number.MAX_VALUE;
  return [...battles].sort((a, b) => timeOf(a) - timeOf(b));
}

/** Short enough for a row, and as wide from one second to the next. */
export function rowTime({ days, hours, minutes, seconds }: TimeLeft): string {
  const two = (value: number) => String(value).padStart(2, "0");
  if (days > 0) return `${days}d ${two(hours)}h`;
  return `${two(hours)}h : ${two(minutes)}m : ${two(seconds)}s`;
}
