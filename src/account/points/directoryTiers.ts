import type { RankingLevel, TierColumn } from "../../core/api/ranking/types";

/** The directory's columns, from tier 1 on. */
export const TIER_COLUMNS: TierColumn[] = ["bronze", "silver", "gold", "platinum", "diamond"];

const OPEN_ENDED = 999_999;

/** "500 – 1,499", or "5,000+" for the last tier. */
export function tierRange(level: RankingLevel | undefined): string {
  if (!level) return "";
  const from = level.minPoints.toLocaleString("en-US");
  return level.maxPoints >= OPEN_ENDED ? `${from}+` : `${from} – ${level.maxPoints.toLocaleString("en-US")}`;
}
