import type { BattleParticipant, ParticipantMetrics } from "../../core/api/battles/types";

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
  expPoints: number;
  rewPoints: number;
  battleReward: number;
  online: boolean;
}

/**
 * The participants with their figures, the first place first. Whoever has made or lost money ranks
 * above those who have not traded.
 */
export function rankParticipants(
  participants: BattleParticipant[] = [],
  metrics: ParticipantMetrics[] = [],
): RankingEntry[] {
  const entries = new Map(participants.map((participant) => [participant.userId, untraded(participant)]));
  for (const { pzqUserId: userId, closedPnl, openPnl, equity, userInfo } of metrics) {
    const info: Partial<ParticipantMetrics["userInfo"]> = userInfo ?? {};
    entries.set(userId, {
      userId,
      accountId: entries.get(userId)?.accountId ?? 0,
      username: info.username,
      avatarUrl: info.avatarUrl,
      country: info.country,
      rank: info.rank,
      closedPnl,
      openPnl,
      equity,
      expPoints: info.expPoints ?? 0,
      rewPoints: info.rewPoints ?? 0,
      battleReward: info.battleReward ?? 0,
      online: info.online ?? false,
    });
  }
  return [...entries.values()].sort(
    (a, b) =>
      Number(hasTraded(b)) - Number(hasTraded(a)) ||
      numberOf(b.equity) - numberOf(a.equity) ||
      (a.userId < b.userId ? -1 : 1),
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
    expPoints: 0,
    rewPoints: 0,
    battleReward: 0,
    online: false,
  };
}

function hasTraded({ closedPnl, openPnl }: RankingEntry): boolean {
  return numberOf(closedPnl) !== 0 || numberOf(openPnl) !== 0;
}

/** Figures come from outside: what is no number counts as nothing. */
function numberOf(value: unknown): number {
  return typeof value === "number" && !Number.isNaN(value) ? value : 0;
}
