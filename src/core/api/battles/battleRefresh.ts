import type { QueryKey } from "@tanstack/react-query";
import { onEverySecond } from "../../clock";
import { secondsUntil } from "../../format/timeLeft";
import { queryClient } from "../../queryClient";
import { battleKeys } from "./battleQueries";

/** Fetches the battle lists anew and, with an id, that battle, also where no screen shows them. */
export async function refreshBattles(battleId?: string | number): Promise<void> {
  const queryKeys: QueryKey[] = [battleKeys.lists, battleKeys.endlessLists];
  if (battleId !== undefined) queryKeys.push(battleKeys.battle(battleId));
  await Promise.all(
    queryKeys.map((queryKey) =>
      // Several countdowns may end at once: they share the request that is already on its way.
      queryClient.invalidateQueries({ queryKey, refetchType: "all" }, { cancelRefetch: false }),
    ),
  );
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The moments after which battles have been, or are being, refreshed. */
const passed = new Set<string>();

/**
 * Refreshes a battle every 10 s in the last 30 s before its start or end and three times after it,
 * so that it changes its list on screen by itself. A moment already past is made up for, but only
 * once: the refresh may well show the battle, and so this watch, again.
 *
 * The returned function ends the watch; refreshes that follow a moment already reached still run.
 */
export function refreshAround(moment: Date, battleId?: string | number): () => void {
  const refresh = () => refreshBattles(battleId);
  let everyTenSeconds: ReturnType<typeof setInterval> | undefined;
  let lastOfThem: ReturnType<typeof setTimeout> | undefined;

  const stopWatching = onEverySecond(() => {
    const left = secondsUntil(moment);
    if (left === 0) {
      stopWatching();
      const key = `${battleId} ${moment.getTime()}`;
      if (!passed.has(key)) void refreshAfter(refresh);
      passed.add(key);
    } else if (left <= 30 && everyTenSeconds === undefined) {
      everyTenSeconds = setInterval(refresh, 10_000);
      lastOfThem = setTimeout(() => clearInterval(everyTenSeconds), 35_000);
    }
  });

  return () => {
    stopWatching();
    clearInterval(everyTenSeconds);
    clearTimeout(lastOfThem);
  };
}

async function refreshAfter(refresh: () => Promise<void>) {
  for (const wait of [2000, 8000, 13_000]) {
    await pause(wait);
    await refresh();
  }
}
