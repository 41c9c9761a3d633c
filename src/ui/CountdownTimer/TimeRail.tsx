import type { CSSProperties } from "react";
import { useClock } from "../../core/clock";
import { type Moment, parseMoment } from "../../core/format/date";
import "./TimeRail.css";

interface TimeRailProps {
  start: Moment;
  end: Moment;
}

/** The time box of a battle as ticks: low before its start, then lit for what is left. */
export function TimeRail({ start, end }: TimeRailProps) {
  const from = parseMoment(start)?.getTime() ?? 0;
  const to = parseMoment(end)?.getTime() ?? 0;
  const isUpcoming = useClock(() => Date.now() < from);
  // Half a percent is less than a tick of the widest rail.
  const left = useClock(() => {
    const share = to > from ? (to - Date.now()) / (to - from) : 0;
    return Math.round(Math.min(1, Math.max(0, share)) * 200) / 200;
  });

  return (
    <div
      className={isUpcoming ? "time-rail time-rail--upcoming" : "time-rail"}
      style={{ "--left": left } as CSSProperties}
      aria-hidden
    />
  );
}
