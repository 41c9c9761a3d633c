import type { LeaderboardEntry } from "../../core/api/community/types";

export interface CommunityLeaderboardRow {
  rank: number;
  /** Empty where the member has no page. */
  userId: string;
  username: string;
  avatarUrl: string;
  levelTier: number;
  tierPoints: number;
  totalWins: number;
  country: string;
  /** The points as a part of the leader's, 0 to 1. */
  share: number;
}

/** The order of the entries is the ranking. */
export function toCommunityLeaderboardRows(entries: LeaderboardEntry[] = []): CommunityLeaderboardRow[] {
  const most = Math.max(0, ...entries.slice(0, 1).map(({ tierPoints }) => tierPoints));
  return entries.map((entry, index) => ({
    rank: index + 1,
    userId: entry.id,
    username: entry.username,
    avatarUrl: entry.avatarUrl ?? "",
    levelTier: entry.levelTier || 1,
    tierPoints: entry.tierPoints,
    totalWins: entry.totalWins ?? 0,
    country: entry.country ?? "",
    share: most > 0 ? Math.min(1, Math.max(0, entry.tierPoints / most)) : 0,
  }));
}

const RANK_CLASSES = ["rank-first", "rank-second", "rank-third"];

/** Gold, silver and bronze. */
export function rankClassName(rank: number): string {
  return RANK_CLASSES[rank - 1] ?? "";
}
