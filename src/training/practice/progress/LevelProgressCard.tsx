/*
 * Shows one level's progress: scenarios passed out of the total, as a figure and as a rail, and
 * for a locked level how many battles are still to join. All figures arrive as props and the
 * component keeps no state; only completeness is worked out here. The second rail counts battles
 * joined against the entry for this level in BATTLES_TO_UNLOCK.
 */
import { CircleCheck, Dumbbell, Lock } from "lucide-react";
import { useTranslation } from "react-i18next";
import { BATTLES_TO_UNLOCK } from "../battlesToUnlock";
import { StepRail } from "../StepRail";
import "./ProgressDashboard.css";

interface LevelProgressCardProps {
  level: "beginner" | "intermediate" | "advanced";
  label: string;
  passed: number;
  total: number;
  unlocked: boolean;
  /**
   * Left undefined, no battle rail is drawn; 0 still draws one, with no step done.
   */
  battlesJoined?: number;
  /** Battles still to join until the level opens. */
  battlesNeeded?: number;
}

export function LevelProgressCard({
  level,
  label,
  passed,
  total,
  unlocked,
  battlesJoined,
  battlesNeeded = 0,
}: LevelProgressCardProps) {
  const { t } = useTranslation();
  // The test for total keeps a level without scenarios from counting as complete, since 0 of 0
  // would be equal. 5 of 5 is complete, 4 of 5 is not.
  const isComplete = total > 0 && passed === total;
  // Conditions that do not hold leave false in the list; filter(Boolean) drops it before the names
  // are joined.
  const classes = [
    "level-progress-card",
    `level-progress-card--${level}`,
    !unlocked && "level-progress-card--locked",
    isComplete && "level-progress-card--complete",
  ];
  return (
    <article className={classes.filter(Boolean).join(" ")}>
      <h4>
        {unlocked ? (
          <Dumbbell className="icon" />
        ) : (
          <Lock className="icon" role="img" aria-label={t("provingGrounds.scenarios.locked")} />
        )}
        {label}
        {isComplete && <CircleCheck className="icon level-progress-card__complete" />}
      </h4>
      <p>
        <span className="figure">
          {passed}/{total}
        </span>{" "}
        {t("provingGrounds.progress.scenariosPassed")}
      </p>
      <StepRail done={passed} steps={total} />
      {!unlocked && battlesNeeded > 0 && (
        <>
          <p className="level-progress-card__unlock">
            {t("provingGrounds.progress.battlesToUnlock", { count: battlesNeeded })}
          </p>
          {battlesJoined !== undefined && (
            <StepRail done={battlesJoined} steps={BATTLES_TO_UNLOCK[level]} isBattles />
          )}
        </>
      )}
    </article>
  );
}
