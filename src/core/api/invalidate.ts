import type { QueryKey } from "@tanstack/react-query";
import { queryClient } from "../queryClient";

/** Marks every answer under the given keys as out of date; those on screen are fetched again. */
export function invalidate(...keys: QueryKey[]): void {
  for (const queryKey of keys) void queryClient.invalidateQueries({ queryKey });
}
