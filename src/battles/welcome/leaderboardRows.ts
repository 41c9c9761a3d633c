/*
 * Turns leaderboard entries into rows ready for display, with defaults for what is missing.
 */
import { BATTLE_COVER_1, BATTLE_COVER_2, BATTLE_COVER_3, BATTLE_COVER_4 } from "../../assets/battleCovers";
import type { LeaderboardEntry } from "../../core/api/community/types";
import { formatCompactNumber } from "../../core/format/compactNumber";

export interface LeaderboardRow {
  rank: number;
  name: string;
  /**
   * Already formatted text, such as "5.0k", so it is not fit for sorting or sums.
   */
  score: string;
  avatarUrl: string;
  level: number;
  /**
   * Without a value, the member's name is shown without a link.
   */
  accountId?: string | number | null;
  totalWins: number;
  /** The English name; empty when unknown. */
  country: string;
}

/**
 * Handed out in turn by position, so a member's default picture can change with the rank.
 */
const DEFAULT_AVATARS = [BATTLE_COVER_1, BATTLE_COVER_2, BATTLE_COVER_3, BATTLE_COVER_4];

/** The order of the entries is the ranking. */
export function toLeaderboardRows(entries: LeaderboardEntry[]): LeaderboardRow[] {
  // The entries must start at the first place, as ranks count from 1. An empty picture address or
  // a level of 0 also falls back to the default, whereas for wins and country just null and
  // undefined do.
  return entries.map((entry, index) => ({
    rank: index + 1,
    name: entry.username,
    score: formatCompactNumber(entry.tierPoints),
    avatarUrl: entry.avatarUrl || (DEFAULT_AVATARS[index % DEFAULT_AVATARS.length] ?? ""),
    level: entry.levelTier || 1,
    accountId: entry.accountId,
    totalWins: entry.totalWins ?? 0,
    country: entry.country ?? "",
  }));
}
