import { useTimeLeft } from "../../../core/clock";
import type { Moment } from "../../../core/format/date";
import { rowTime } from "./switcherRows";
import "./BattleSwitcher.css";

interface RowTimerProps {
  startDate: Moment;
  endDate: Moment;
  isUpcoming: boolean;
}

/** The time until a battle starts or ends, in the few letters that a row has room for. */
export function RowTimer({ startDate, endDate, isUpcoming }: RowTimerProps) {
  const left = useTimeLeft((isUpcoming && startDate) || endDate);
  const isOver = Object.values(left).every((part) => part === 0);
  if (isOver) return <span className="battle-switcher__over">{isUpcoming ? "Starting" : "Ended"}</span>;
  return <span className="figure">{rowTime(left)}</span>;
}
