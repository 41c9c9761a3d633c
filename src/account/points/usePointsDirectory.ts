/*
 * Keeps the sort and the chosen tier column of one points table and asks the server for rows
 * through the mutation it is given. The first request goes out on mount with the default sort, and
 * each later sort sends another.
 */
import { useEffect, useEffectEvent, useState } from "react";
import type { useRewardEvents } from "../../core/api/ranking/rankingQueries";
import type { PointsEventSort, TierColumn } from "../../core/api/ranking/types";
import { describeError } from "../../core/describeError";
import type { Sort } from "../../ui/SortableHeader/sort";

/** One table of the directory: the server sorts its rows, and the latest sort wins. */
export function usePointsDirectory(
  { mutate, data, isError, isSuccess }: ReturnType<typeof useRewardEvents>,
  failureLog: string,
) {
  const [sort, setSort] = useState<Sort<TierColumn>>({ field: "bronze", order: "desc" });
  const [selectedTier, setSelectedTier] = useState<TierColumn>("bronze");

  function load({ field, order }: Sort<TierColumn> = sort) {
    const request: PointsEventSort = { sortField: field, sortOrder: order };
    mutate(request, { onError: (error) => console.error(failureLog, describeError(error)) });
  }
  // Lets the effect run on mount alone, with no dependencies, and still call the current load.
  const loadFirst = useEffectEvent(() => load());
  useEffect(loadFirst, []);

  // The rows stay undefined until a request succeeds; a success without data becomes an empty
  // list.
  return {
    rows: { data: isSuccess ? (data ?? []) : undefined, isError, refetch: () => load() },
    sort,
    onSort(next: Sort<TierColumn>) {
      setSort(next);
      // The new sort is passed along because the sort in this closure is still the old one.
      load(next);
    },
    selectedTier,
    onSelectTier: setSelectedTier,
  };
}

export type PointsDirectory = ReturnType<typeof usePointsDirectory>;
