import { BATTLE_COVER_1, BATTLE_COVER_2, BATTLE_COVER_3, BATTLE_COVER_4 } from "../../assets/battleCovers";
import type { MissionTier } from "../../core/api/missions/types";

/** Names rather than texts: they are the same in every language. */
export const MISSION_TIER_LABELS: Record<MissionTier, string> = {
  CONTROLLED: "Beginner",
  PRESSURE: "Advanced",
  HARD: "Elite",
  ELITE: "Expert",
  EXCLUSIVE: "Exclusive",
};

export const MISSION_TIER_COLORS: Record<MissionTier, string> = {
  CONTROLLED: "#22c55e",
  PRESSURE: "#eab308",
  HARD: "#f97316",
  ELITE: "#ef4444",
  EXCLUSIVE: "#FFD700",
};

const MISSION_TIER_COVERS: Record<MissionTier, string> = {
  CONTROLLED: BATTLE_COVER_1,
  PRESSURE: BATTLE_COVER_2,
  HARD: BATTLE_COVER_3,
  ELITE: BATTLE_COVER_4,
  EXCLUSIVE: BATTLE_COVER_4,
};

/** Nothing for a tier that is newer than this client. */
export function defaultCover(tier: MissionTier | null | undefined): string | undefined {
  return tier ? MISSION_TIER_COVERS[tier] : BATTLE_COVER_1;
}
