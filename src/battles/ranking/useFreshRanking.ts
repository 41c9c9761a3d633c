import { useEffect } from "react";
import { battleKeys, participantMetricsQuery } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { queryClient } from "../../core/queryClient";

/**
 * The ranking loads when it opens, and from then on only by a press. Two things must not wait for
 * one: the final figures once the battle is over, and whoever joins.
 */
export function useFreshRanking({ id, battle_status: status, participants }: Battle): void {
  const traders = participants?.length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again with every new status.
  useEffect(() => refresh(participantMetricsQuery(id).queryKey), [id, status]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again with every newcomer.
  useEffect(() => refresh(battleKeys.participants(id)), [id, traders]);
}

/** Joins a request that is already on its way, as the first one is. */
function refresh(queryKey: readonly unknown[]): void {
  void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
}
