import { useTranslation } from "react-i18next";
import { missionKeys, useStartMission } from "../../core/api/missions/missionQueries";
import type { MissionAttempt } from "../../core/api/missions/types";
import { openArenaPath } from "../../core/arena/openArenaPath";
import { Button } from "../../ui/Button/Button";
import { MissionMeta, MissionSummary } from "./MissionSummary";
import { missionArenaPath } from "./missionArenaPath";
import { PlannedMission } from "./PlannedMission";
import { RunningMission } from "./RunningMission";
import { useIsUnderWay } from "./useIsUnderWay";

/** An attempt that the user has joined or is trading. */
export function ActiveMissionCard({ attempt }: { attempt: MissionAttempt }) {
  const { t } = useTranslation();
  const isRunning = attempt.status === "IN_PROGRESS";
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
      <StartButton attempt={attempt} />
    </PlannedMission>
  );
}

function StartButton({ attempt }: { attempt: MissionAttempt }) {
  const { t } = useTranslation();
  const start = useStartMission();
  const isStarting = useIsUnderWay(start, missionKeys.active);
  return (
    <Button
      size="md"
      pending={isStarting}
      onPress={() => void openArenaPath(start.mutateAsync(attempt.id).then(missionArenaPath))}
    >
      {t(isStarting ? "missions.actions.starting" : "missions.actions.start")}
    </Button>
  );
}
