import type { QueryFilters, QueryKey } from "@tanstack/react-query";
import { queryClient } from "../queryClient";

/** Marks every answer under the given keys as out of date; those on screen are fetched again. */
export function invalidate(...keys: QueryKey[]): void {
  for (const queryKey of keys) {
    dropFirstAnswers({ queryKey });
    void queryClient.invalidateQueries({ queryKey });
  }
}

/** After a change: lists that are on their way may still tell what was before it, and are asked for anew. */
export function renewOnTheirWay(queryKey: QueryKey): void {
  dropFirstAnswers({ queryKey });
  void queryClient.refetchQueries({ queryKey, type: "active", fetchStatus: "fetching" });
}

/** A refetch gives up an earlier one by itself, but would wait for a first answer, however old that is. */
function dropFirstAnswers(filters: QueryFilters): void {
  const asked = queryClient.getQueryCache().findAll({ ...filters, type: "active", fetchStatus: "fetching" });
  for (const query of asked) if (query.state.data === undefined) void query.cancel({ silent: true });
}
