import { useEffect } from "react";
import { refreshAround } from "../core/api/battles/battleRefresh";
import { type Moment, parseMoment } from "../core/format/date";
import { CountdownTimer, type CountdownTimerProps } from "../ui/CountdownTimer/CountdownTimer";

interface SmallTimerProps extends Omit<CountdownTimerProps, "until"> {
  /** The battle's start, or its end while it runs. */
  startDate: Moment;
  battleId?: string | number;
}

/** The countdown of a battle, which also has the battle lists fetched anew when it runs out. */
export function SmallTimer({ startDate, battleId, ...display }: SmallTimerProps) {
  const target = parseMoment(startDate)?.getTime();

  useEffect(() => {
    if (target === undefined) return;
    return refreshAround(new Date(target), battleId);
  }, [target, battleId]);

  return <CountdownTimer until={startDate} {...display} />;
}
