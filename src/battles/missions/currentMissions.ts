import type { Mission, MissionAttempt } from "../../core/api/missions/types";

type Entry =
  | { key: string; mission: Mission; attempt?: undefined }
  | { key: string; mission?: undefined; attempt: MissionAttempt };

/** The missions to join, then the attempts under way. A mission with such an attempt shows only that. */
export function currentMissions(missions: Mission[] = [], attempts: MissionAttempt[] = []): Entry[] {
  const taken = new Set(attempts.map(({ mission_id }) => String(mission_id)));
  return [
    ...missions
      .filter(({ id }) => !taken.has(String(id)))
      .map((mission) => ({ key: `mission ${mission.id}`, mission })),
    ...attempts.map((attempt) => ({ key: `attempt ${attempt.id}`, attempt })),
  ];
}
