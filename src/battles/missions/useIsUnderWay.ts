import { type QueryKey, type UseMutationResult, useIsFetching } from "@tanstack/react-query";

/**
 * Whether a mission is on its way to its next state. Beyond the request itself, that is until the
 * list shows the result: a second press in between would only be refused.
 */
export function useIsUnderWay(
  { isPending, isSuccess }: Pick<UseMutationResult, "isPending" | "isSuccess">,
  list: QueryKey,
): boolean {
  const isListFetching = useIsFetching({ queryKey: list }) > 0;
  return isPending || (isSuccess && isListFetching);
}
