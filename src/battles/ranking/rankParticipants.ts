import type { Ranking } from "../../core/api/battles/battleRanking";
import type { BattleParticipant } from "../../core/api/battles/types";

/** What everybody starts with. */
export const STARTING_EQUITY = 10_000;

/** Plain values only: a row whose values are the same does not render again. */
export interface RankingEntry {
  userId: string;
  /** 0: none. */
  accountId: number;
  username?: string | null;
  avatarUrl?: string | null;
  /** The English name. */
  country?: string | null;
  /** The reward tier, from 1. */
  rank?: number | null;
  closedPnl: number;
  openPnl: number;
  equity: number;
  /** How far the equity is above the start, or below it; 0 as long as there are no figures. */
  gain: number;
  expPoints: number;
  rewPoints: number;
  battleReward: number;
  online: boolean;
}

/**
 * The participants with their figures, the first place first. Whoever has made or lost money ranks
 * above those who have not traded.
 */
export function rankParticipants({ participants, metrics }: Ranking): RankingEntry[] {
  const entries = new Map(participants.map((participant) => [participant.userId, untraded(participant)]));
  for (const { pzqUserId: userId, closedPnl, openPnl, equity, userInfo } of metrics) {
    const { username, avatarUrl, country, rank, expPoints, rewPoints, battleReward, online } = userInfo;
    entries.set(userId, {
      userId,
      accountId: entries.get(userId)?.accountId ?? 0,
      username,
      avatarUrl,
      country,
      rank,
      closedPnl,
      openPnl,
      equity,
      gain: equity - STARTING_EQUITY,
      expPoints,
      rewPoints,
      battleReward,
      online,
    });
  }
  return [...entries.values()].sort(
    (a, b) =>
      Number(hasTraded(b)) - Number(hasTraded(a)) || b.equity - a.equity || (a.userId < b.userId ? -1 : 1),
  );
}

function untraded({
  userId,
  accountId,
  username,
  avatarUrl,
  country,
  rank,
}: BattleParticipant): RankingEntry {
  return {
    userId,
    accountId: accountId ?? 0,
    username,
    avatarUrl,
    country,
    rank,
    closedPnl: 0,
    openPnl: 0,
    equity: 0,
    gain: 0,
    expPoints: 0,
    rewPoints: 0,
    battleReward: 0,
    online: false,
  };
}

function hasTraded({ closedPnl, openPnl }: RankingEntry): boolean {
  return closedPnl !== 0 || openPnl !== 0;
}
