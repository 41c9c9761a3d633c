/*
 * Counts down to the next turning point of a battle in two forms: a full clock with date, status
 * and time rail, and a short one for those who have joined and wait for the start. Both take their
 * target from targetOf and their numbers from useTimeLeft, which is called in the smallest
 * component that needs it.
 */
import { useTranslation } from "react-i18next";
import type { Battle } from "../../../core/api/battles/types";
import { useTimeLeft } from "../../../core/clock";
import type { Moment } from "../../../core/format/date";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { Countdown } from "../../../ui/CountdownTimer/Countdown";
import { TimeRail } from "../../../ui/CountdownTimer/TimeRail";
import "../BattleDetailPage.css";
import "../../../ui/CountdownTimer/CountdownTimer.css";

interface CountdownProps {
  battle: Battle;
  isActive: boolean;
}

/**
 * Follows the flag and not the clock: for a battle from 10:00 to 12:00 the target is 10:00 until
 * isActive is true, then 12:00.
 */
function targetOf({ battle, isActive }: CountdownProps): Moment {
  return isActive ? battle.end_date : battle.start_date;
}

/** The clock that leads the page: until the end of a running battle, else until its start. */
export function BattleCountdown(props: CountdownProps) {
  const { t } = useTranslation();
  const formatDate = useDateFormat();
  const { battle, isActive } = props;
  const target = targetOf(props);
  // A date that formats to empty text is shown as "-". The rail gets both dates whatever the
  // target is.
  return (
    <div className="battle-clock">
      <div className="battle-clock__when">
        <span className={`status ${isActive ? "status--live" : ""}`}>
          {t(isActive ? "battleDetail.endsIn" : "battleDetail.startsIn")}:
        </span>
        <span>{formatDate(target, "MMM d • hh:mm a") || "-"}</span>
      </div>
      <Clock until={target} />
      <TimeRail start={battle.start_date} end={battle.end_date} />
    </div>
  );
}

/** Alone, since it renders every second. */
function Clock({ until }: { until: Moment }) {
  const { days, hours, minutes, seconds } = useTimeLeft(until);
  return (
    <Countdown
      className="countdown--clock"
      hasColons
      parts={[
        { value: days, unit: "d" },
        { value: hours, unit: "h" },
        { value: minutes, unit: "m" },
        { value: seconds, unit: "s" },
      ]}
    />
  );
}

export function JoinedUpcomingCountdown(props: CountdownProps) {
  // No seconds are shown here, so the time left is asked for by the minute.
  const { days, hours, minutes } = useTimeLeft(targetOf(props), "minute");
  return (
    <Countdown
      parts={[
        { value: days, unit: "d" },
        { value: hours, unit: "h" },
        { value: minutes, unit: "m" },
      ]}
    />
  );
}
