import { queryOptions } from "@tanstack/react-query";
import { parseMoment } from "../../format/date";
import { queryClient } from "../../queryClient";
import { BattleStatus } from "../enums";
import { battleKeys } from "./battleQueries";
import { battleService } from "./battleService";
import { detailGrandPrize } from "./grandPrize";
import type { Battle, BattleParticipant, ParticipantMetrics } from "./types";

const FIRST_PAUSE_MS = 5000;
const LONGEST_WAIT_MS = 5 * 60_000;

interface Figures {
  participants: BattleParticipant[];
  /** None before the battle has begun. */
  metrics: ParticipantMetrics[];
}

export interface Ranking extends Figures {
  /** Since when figures have been missing that are sure to come. */
  incompleteSince?: number;
}

/**
 * Who takes part and, once the battle has begun, their figures: one answer, since a newcomer without
 * figures would look ruined. Each status has its own, so that none speaks for the next.
 */
export function rankingQuery(battle: Battle) {
  const { id, battle_status: status } = battle;
  const queryKey = [...battleKeys.ranking(id), status];
  return queryOptions({
    queryKey,
    queryFn: async () => {
      const [participants, metrics] = await Promise.all([
        battleService.getBattleParticipants(id),
        status === BattleStatus.UPCOMING ? [] : battleService.getParticipantMetrics(id),
      ]);
      return withWait(battle, { participants, metrics }, queryClient.getQueryData<Ranking>(queryKey));
    },
    staleTime: 0,
    refetchInterval: ({ state }) =>
      pauseBeforeNextTry(state.data, Math.max(state.dataUpdatedAt, state.errorUpdatedAt)),
  });
}

/** Notes how long a ranking has been incomplete; whoever joins is waited for anew. */
function withWait(battle: Battle, figures: Figures, held: Ranking | undefined): Ranking {
  if (!isIncomplete(battle, figures)) return figures;
  const isKnown = held?.participants.length === figures.participants.length;
  return { ...figures, incompleteSince: (isKnown && held.incompleteSince) || Date.now() };
}

/** The figures of a newcomer, and the prizes of a battle that has just ended, take the back end a while. */
function isIncomplete(battle: Battle, { participants, metrics }: Figures): boolean {
  if (battle.battle_status === BattleStatus.PAST) {
    const endedAt = parseMoment(battle.end_date)?.getTime() ?? 0;
    const hasJustEnded = Date.now() - endedAt < LONGEST_WAIT_MS;
    return (
      hasJustEnded && detailGrandPrize(battle) > 0 && metrics.every(({ userInfo }) => !userInfo.battleReward)
    );
  }
  const known = new Set(metrics.map(({ pzqUserId }) => pzqUserId));
  return (
    battle.battle_status === BattleStatus.ACTIVE && participants.some(({ userId }) => !known.has(userId))
  );
}

/**
 * How long after its last answer an incomplete ranking is asked for again: each time twice as long.
 * The moment of the answer makes the pause a little random, so that not everybody in a battle asks at
 * once, and keeps it the same until the next one.
 */
function pauseBeforeNextTry(ranking: Ranking | undefined, answeredAt: number): number | false {
  if (ranking?.incompleteSince === undefined) return false;
  const waited = answeredAt - ranking.incompleteSince;
  const pause = (FIRST_PAUSE_MS + waited) * (1 + (answeredAt % 1000) / 5000);
  return waited < LONGEST_WAIT_MS && Math.min(pause, LONGEST_WAIT_MS - waited);
}
