/*
 * Renders a mission attempt that is not over, in one of two forms. The same summary goes either to
 * a running card or to a planned card with a start button. Pressing that button starts the attempt
 * and turns the answer into the arena's path. Once the attempt arrives with the status
 * IN_PROGRESS, the running card takes the planned one's place.
 */
import { useTranslation } from "react-i18next";
import { missionKeys, useStartMission } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { openArenaPath } from "../../core/arena/openArenaPath";
import { useFocusOnMount } from "../../core/useFocusOnMount";
import { Button } from "../../ui/Button/Button";
import { MissionMeta, MissionSummary } from "./MissionSummary";
import { missionArenaPath } from "./missionArenaPath";
import { PlannedMission } from "./PlannedMission";
import { RunningMission } from "./RunningMission";
import { useIsUnderWay } from "./useIsUnderWay";

interface ActiveMissionCardProps {
  attempt: MissionAttempt;
  /** Its card has moved to the end of the row, and the view follows it there. */
  isJustJoined: boolean;
}

/** An attempt that the user has joined or is trading. */
export function ActiveMissionCard({ attempt, isJustJoined }: ActiveMissionCardProps) {
  const { t } = useTranslation();
  // Any status other than IN_PROGRESS is shown as ready to start.
  const isRunning = attempt.status === "IN_PROGRESS";
  // Built once for both forms. An empty or missing name gets the untitled text as its title, while
  // the picture's alt text stays empty rather than repeat that placeholder.
  const summary = (
    <MissionSummary
      title={attempt.mission_name || t("missions.untitled")}
      alt={attempt.mission_name ?? ""}
      tier={attempt.mission_tier}
      picture={attempt}
      status={
        <span className={isRunning ? "status status--live" : "status"}>
          {t(isRunning ? "missions.status.inProgress" : "missions.status.readyToStart")}
        </span>
      }
    >
      <MissionMeta attempt={attempt.attempt_number} points={attempt} />
    </MissionSummary>
  );
  return isRunning ? (
    <RunningMission attempt={attempt} summary={summary} />
  ) : (
    <PlannedMission conditions={attempt} description={attempt.mission_description} summary={summary}>
      <StartButton attempt={attempt} isFocused={isJustJoined} />
    </PlannedMission>
  );
}

/**
 * A component of its own, so the start mutation and the focus handling exist only while a planned
 * card is shown. The promise of the start is handed to openArenaPath, which is therefore called
 * before the start has been confirmed.
 */
function StartButton({ attempt, isFocused }: { attempt: MissionAttempt; isFocused: boolean }) {
  const { t } = useTranslation();
  const start = useStartMission();
  const isStarting = useIsUnderWay(start, missionKeys.active);
  return (
    <Button
      ref={useFocusOnMount<HTMLButtonElement>(isFocused)}
      size="md"
      pending={isStarting}
      onPress={() => void openArenaPath(start.mutateAsync(attempt.id).then(missionArenaPath))}
    >
      {t(isStarting ? "missions.actions.starting" : "missions.actions.start")}
    </Button>
  );
}
