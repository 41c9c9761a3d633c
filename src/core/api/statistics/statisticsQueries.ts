/*
 * Polls the platform statistics every minute; a component mounted within 30 seconds of an answer
 * reuses the cached one.
 */
import { useQuery } from "@tanstack/react-query";
import { statisticsService } from "./statisticsService";

export function usePlatformStatistics() {
  return useQuery({
    queryKey: ["platformStatistics"],
    queryFn: () => statisticsService.getPlatformStatistics(),
    staleTime: 30_000,
    refetchInterval: 60_000,
    retry: 2,
  });
}
