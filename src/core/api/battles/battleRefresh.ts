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

/**
 * Refreshes every 10 s in the last 30 s before `moment` and three times after it, so that a battle
 * changes its list on screen by itself. A moment already past needs nothing: whoever shows it has
 * just loaded it, and refreshing would show it, and refresh, again.
 *
 * The returned function ends the watch; refreshes that follow a moment already reached still run.
 */
export function refreshAround(moment: Date, refresh: () => Promise<void>): () => void {
  if (secondsUntil(moment) === 0) return () => {};

  let everyTenSeconds: ReturnType<typeof setInterval> | undefined;
  let lastOfThem: ReturnType<typeof setTimeout> | undefined;

  const stopWatching = onEverySecond(() => {
    const left = secondsUntil(moment);
    if (left === 0) {
      stopWatching();
      void refreshAfter(refresh);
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
