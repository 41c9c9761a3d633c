import { useTranslation } from "react-i18next";
import { missionKeys, usePurchaseMission } from "../../core/api/missions/missionQueries";
import type { Mission } from "../../core/api/missions/types";
import { buildTrackingData, eventTracker, makeEventId } from "../../core/tracking";
import { Button } from "../../ui/Button/Button";
import { MissionMeta, MissionSummary } from "./MissionSummary";
import { PlannedMission } from "./PlannedMission";
import { useIsUnderWay } from "./useIsUnderWay";

/** A free mission that the user can join. */
export function AvailableMissionCard({ mission }: { mission: Mission }) {
  const { t } = useTranslation();
  const join = usePurchaseMission();
  const isJoining = useIsUnderWay(join, missionKeys.active);
  const attempts = mission.user_attempts_count ?? 0;

  function onJoin() {
    if (Number(mission.entry_fee) !== 0) return;
    join.mutate(mission.id, {
      onSuccess: () => eventTracker.trackMissionJoin(mission.id, false, buildTrackingData(makeEventId())),
    });
  }

  return (
    <PlannedMission
      conditions={mission}
      description={mission.description}
      summary={
        <MissionSummary
          title={mission.name}
          alt={mission.name}
          tier={mission.tier}
          picture={mission}
          status={<span className="status">{t("missions.status.available")}</span>}
        >
          <MissionMeta attempt={attempts > 0 ? attempts + 1 : undefined} points={mission} />
        </MissionSummary>
      }
    >
      <Button size="md" pending={isJoining} onPress={onJoin}>
        {t(isJoining ? "missions.actions.joining" : "missions.actions.joinFree")}
      </Button>
      {join.isError && (
        <p className="mission-card__error" role="alert">
          {t("missions.actions.joinFailed")}
        </p>
      )}
    </PlannedMission>
  );
}
