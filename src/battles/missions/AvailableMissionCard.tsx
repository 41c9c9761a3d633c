/*
 * Renders a mission that has not been joined, with a button that joins it free of charge. A press
 * first tells the parent which mission was chosen, then sends the join; tracking follows only on
 * success, and a failure shows an alert under the button.
 */
import { useTranslation } from "react-i18next";
import { missionKeys, usePurchaseMission } from "../../core/api/missions/missionQueries";
import type { Id, Mission } from "../../core/api/missions/types";
import { buildTrackingData, eventTracker, makeEventId } from "../../core/tracking";
import { Button } from "../../ui/Button/Button";
import { MissionMeta, MissionSummary } from "./MissionSummary";
import { PlannedMission } from "./PlannedMission";
import { useIsUnderWay } from "./useIsUnderWay";
import "./MissionCard.css";

interface AvailableMissionCardProps {
  mission: Mission;
  onJoin: (missionId: Id) => void;
}

/** A free mission that the user can join. */
export function AvailableMissionCard({ mission, onJoin }: AvailableMissionCardProps) {
  const { t } = useTranslation();
  const join = usePurchaseMission();
  const isJoining = useIsUnderWay(join, missionKeys.active);
  // Counts attempts already made, so the summary shows the next one: 2 earlier attempts give
  // number 3, while none gives no number at all.
  const attempts = mission.user_attempts_count ?? 0;

  function joinFree() {
    // Number lets both 0 and "0.00" through. A fee that is undefined or not numeric becomes NaN,
    // which differs from 0, so nothing is sent.
    if (Number(mission.entry_fee) !== 0) return;
    // Called before the request, so the parent already knows the id when the attempt's card
    // appears and can give it the focus. If the join fails, the id matches no new attempt and
    // changes nothing.
    onJoin(mission.id);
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
      <Button size="md" pending={isJoining} onPress={joinFree}>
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
