import type { BattleParticipant, ParticipantMetrics } from "../../core/api/battles/types";

/** A user's place by current equity, from 1; none while the user is in neither list. */
export function livePlace(
  userId: string | number,
  participants: Pick<BattleParticipant, "userId">[] = [],
  metrics: Pick<ParticipantMetrics, "pzqUserId" | "equity">[] = [],
): number | undefined {
  const equities = new Map(participants.map((participant) => [participant.userId, 0]));
  for (const { pzqUserId, equity } of metrics) equities.set(pzqUserId, Number(equity) || 0);
  const ranking = [...equities].sort(([, a], [, b]) => b - a);
  return ranking.findIndex(([id]) => id === String(userId)) + 1 || undefined;
}
