/*
 * Shows the time left for a running attempt as a countdown and, where the time limit is known, as
 * a rail that shrinks. The seconds left come from the shared clock and feed the urgency, the text
 * and the rail alike. The text is split into numbers and units only when it contains days.
 */
import { Clock } from "lucide-react";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useLoadedMission } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { useClock } from "../../core/clock";
import { secondsUntil } from "../../core/format/timeLeft";
import { Countdown, type CountdownPart } from "../../ui/CountdownTimer/Countdown";
import { countdownUrgency, formatCountdown } from "./missionFigures";
import { missionTimeLimitSeconds } from "./missionTerms";
import "../card/BattleCard.css";
import "../../ui/CountdownTimer/TimeRail.css";

interface MissionClockProps {
  attempt: MissionAttempt;
  /** By the device's clock. */
  endsAt: number;
}

/** The head of a running attempt's card. It alone renders every second. */
export function MissionClock({ attempt, endsAt }: MissionClockProps) {
  const { t } = useTranslation();
  const left = useClock(() => secondsUntil(endsAt));
  // Null when no limit is known; the card then shows the countdown without a rail. With 900
  // seconds left of 3600 the rail gets 0.25, and it is capped at 1 should more time be left than
  // the limit allows.
  const limit = useTimeLimit(attempt);
  const urgency = countdownUrgency(left);
  const text = formatCountdown(left, t("missions.activeMission.expired"));
  return (
    <div className="battle-card__time">
      <Clock className="icon" />
      <span>{t("missions.stats.timeLeft")}</span>
      <Countdown
        className={`mission-card__left figure ${urgency ? `mission-card__left--${urgency}` : ""}`}
        parts={countdownParts(text)}
      />
      {limit && (
        <div
          className="time-rail"
          style={{ "--left": Math.min(1, left / limit) } as CSSProperties}
          aria-hidden
        />
      )}
    </div>
  );
}

/** "2d 07h 05m" in its units; "07:05:09" and a word stay whole. */
function countdownParts(text: string): CountdownPart[] {
  // Only text that starts with days is split. "2d 07h 05m" becomes 2 with d, 07 with h and 05 with
  // m, which relies on each unit being a single last letter.
  if (!/^\d+d /.test(text)) return [{ value: text }];
  return text.split(" ").map((part) => ({ value: part.slice(0, -1), unit: part.slice(-1) }));
}

/** Attempts under way may come without their limit; their mission has it. */
function useTimeLimit(attempt: MissionAttempt): number | null {
  const mission = useLoadedMission(attempt.mission_id);
  // The attempt's own limit wins; the mission's is used only when that is null or undefined.
  return missionTimeLimitSeconds(attempt) ?? (mission ? missionTimeLimitSeconds(mission) : null);
}
