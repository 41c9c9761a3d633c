import { Clock } from "lucide-react";
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useLoadedMission } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { useClock } from "../../core/clock";
import { secondsUntil } from "../../core/format/timeLeft";
import { countdownUrgency, formatCountdown } from "./missionFigures";
import { missionTimeLimitSeconds } from "./missionTerms";
import "../card/BattleCard.css";
import "../../ui/CountdownTimer/CountdownTimer.css";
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
  const limit = useTimeLimit(attempt);
  const urgency = countdownUrgency(left);
  const text = formatCountdown(left, t("missions.activeMission.expired"));
  return (
    <div className="battle-card__time">
      <Clock className="icon" />
      <span>{t("missions.stats.timeLeft")}</span>
      <span
        className={`mission-card__left countdown figure ${urgency ? `mission-card__left--${urgency}` : ""}`}
        role="timer"
      >
        {text.includes("d ") ? text.split(" ").map((part) => <Part key={part.at(-1)} text={part} />) : text}
      </span>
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

/** "07m", its letter smaller. */
function Part({ text }: { text: string }) {
  return (
    <span>
      {text.slice(0, -1)}
      <span className="countdown__unit">{text.slice(-1)}</span>
    </span>
  );
}

/** Attempts under way may come without their limit; their mission has it. */
function useTimeLimit(attempt: MissionAttempt): number | null {
  const mission = useLoadedMission(attempt.mission_id);
  return missionTimeLimitSeconds(attempt) ?? (mission ? missionTimeLimitSeconds(mission) : null);
}
