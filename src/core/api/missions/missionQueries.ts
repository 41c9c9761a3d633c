import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";
import { invalidate } from "../invalidate";
import { missionService } from "./missionService";
import type { Id, Mission } from "./types";

const MINUTE = 60_000;

export const missionKeys = {
  active: ["missions", "active"],
  free: ["missions", "available", "free"],
  /** Every list of finished attempts, whatever its length. */
  completed: ["missions", "completed"],
  progress: (attemptId: Id | null | undefined) => ["missions", "progress", attemptId || "none"],
};

export const activeMissionsQuery = queryOptions({
  queryKey: missionKeys.active,
  queryFn: () => missionService.getActiveMissions(),
  staleTime: MINUTE / 2,
  gcTime: MINUTE,
});

export function useActiveMissions() {
  return useQuery(activeMissionsQuery);
}

export const freeMissionsQuery = queryOptions({
  queryKey: missionKeys.free,
  queryFn: async () => (await missionService.getAvailableMissions()).filter(isFreeToJoin),
  gcTime: 5 * MINUTE,
});

function isFreeToJoin(mission: Mission): boolean {
  return Number(mission.entry_fee) === 0 && mission.is_available;
}

export function useFreeMissions() {
  return useQuery(freeMissionsQuery);
}

export function completedMissionsQuery(limit = 20) {
  return queryOptions({
    queryKey: [...missionKeys.completed, limit],
    queryFn: () => missionService.getCompletedMissions(limit),
    gcTime: 5 * MINUTE,
  });
}

export function useCompletedMissions(limit = 20) {
  return useQuery(completedMissionsQuery(limit));
}

/** The live figures of a running attempt. */
export function useMissionProgress(attemptId: Id | null | undefined, enabled = true) {
  const isFollowed = enabled && Boolean(attemptId);
  return useQuery({
    queryKey: missionKeys.progress(attemptId),
    queryFn: () => (attemptId ? missionService.getMissionProgress(attemptId) : null),
    enabled: isFollowed,
    staleTime: 5000,
    refetchInterval: isFollowed && 10_000,
  });
}

export function usePurchaseMission() {
  return useMutation({
    mutationFn: (missionId: Id) => missionService.purchaseMission(missionId),
    onSuccess: () => invalidate(missionKeys.free, missionKeys.active),
  });
}

export function useStartMission() {
  return useMutation({
    mutationFn: (attemptId: Id) => missionService.startMission(attemptId),
    onSuccess: () => invalidate(missionKeys.active),
  });
}
