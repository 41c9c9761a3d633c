import type { MissionAttempt } from "../../core/api/missions/types";

/** Where an attempt is traded; nothing before it has a place there. */
export function missionArenaPath({ id, battle_code }: Pick<MissionAttempt, "id" | "battle_code">) {
  return battle_code
    ? `/arena/${encodeURIComponent(battle_code)}?mode=mission&mission_attempt=${encodeURIComponent(id)}`
    : null;
}
