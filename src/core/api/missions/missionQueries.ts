import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { queryClient } from "../../queryClient";
import { invalidate } from "../invalidate";
import { missionService } from "./missionService";
import type { Id, Mission, MissionAttempt, MissionProgress } from "./types";

const MINUTE = 60_000;

export const missionKeys = {
  active: ["missions", "active"],
  free: ["missions", "available", "free"],
  /** Every list of finished attempts, whatever its length. */
  completed: ["missions", "completed"],
  progress: (attemptId: Id | null | undefined) => ["missions", "progress", attemptId || "none"],
  feedback: (attemptId: Id) => ["missionFeedback", attemptId],
};

const activeMissionsQuery = queryOptions({
  queryKey: missionKeys.active,
  queryFn: async () => {
    const attempts = await missionService.getActiveMissions();
    const held = queryClient.getQueryData<MissionAttempt[]>(missionKeys.active) ?? [];
    // One that is over moves on: its verdict comes, and its mission can be taken again.
    if (held.some(({ id }) => !find(attempts, id))) invalidate(missionKeys.completed, missionKeys.free);
    return attempts.map((attempt) => {
      const former = find(held, attempt.id);
      // The clock begins with the start, also where its first figure is known before.
      return withEnd(attempt, former?.status === attempt.status ? former : null);
    });
  },
  // An attempt ends in the arena, which is another tab or, on a phone, another page.
  refetchOnWindowFocus: "always",
  refetchOnMount: "always",
  staleTime: MINUTE / 2,
  gcTime: MINUTE,
});

function find(attempts: MissionAttempt[], attemptId: Id) {
  return attempts.find(({ id }) => String(id) === String(attemptId));
}

/** Says when the time is up. The same figure as before, or none, leaves the clock running as it is. */
function withEnd<Figures extends Pick<MissionProgress, "time_remaining_seconds" | "endsAt">>(
  figures: Figures,
  held: Figures | null | undefined,
): Figures {
  const seconds = figures.time_remaining_seconds ?? held?.time_remaining_seconds;
  if (typeof seconds !== "number") return figures;
  const endsAt = seconds === held?.time_remaining_seconds ? held.endsAt : Date.now() + seconds * 1000;
  return { ...figures, time_remaining_seconds: seconds, endsAt };
}

export function useActiveMissions() {
  return useQuery(activeMissionsQuery);
}

const freeMissionsQuery = queryOptions({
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

/** One of the free missions, if they are there; it asks for nothing. */
export function useLoadedMission(missionId: Id): Mission | undefined {
  const { data } = useQuery({ ...freeMissionsQuery, enabled: false });
  return data?.find(({ id }) => String(id) === String(missionId));
}

function completedMissionsQuery(limit = 20) {
  return queryOptions({
    queryKey: [...missionKeys.completed, limit],
    queryFn: () => missionService.getCompletedMissions(limit),
    gcTime: 5 * MINUTE,
  });
}

export function useCompletedMissions(limit = 20) {
  const completed = useQuery(completedMissionsQuery(limit));
  const { data: active = [] } = useQuery({ ...activeMissionsQuery, enabled: false });
  const isListedTwice = active.some(({ id }) => find(completed.data ?? [], id));
  // The list of those under way has not heard of the verdict yet.
  useEffect(() => {
    if (isListedTwice) invalidate(missionKeys.active, missionKeys.free);
  }, [isListedTwice]);
  return completed;
}

/** The live figures of a running attempt. Those that are there stay when later ones cannot be had. */
export function useMissionProgress(attemptId: Id | null | undefined, enabled = true) {
  const isFollowed = enabled && Boolean(attemptId);
  const queryKey = missionKeys.progress(attemptId);
  return useQuery({
    queryKey,
    queryFn: async () => {
      const progress = attemptId ? await missionService.getMissionProgress(attemptId) : null;
      const held = queryClient.getQueryData<MissionProgress>(queryKey) ?? null;
      return progress ? withEnd(progress, held) : held;
    },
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

/** What the user has written about a finished attempt; null for nothing. */
export function useMissionFeedback(attemptId: Id, staleTime = MINUTE) {
  return useQuery({
    queryKey: missionKeys.feedback(attemptId),
    queryFn: () => missionService.getMyFeedbackByAttempt(attemptId),
    staleTime,
  });
}

interface FeedbackToSave {
  attemptId: Id;
  /** The feedback that this text replaces. */
  feedbackId?: Id;
  text: string;
}

export function useSaveMissionFeedback() {
  return useMutation({
    mutationFn: ({ attemptId, feedbackId, text }: FeedbackToSave) =>
      feedbackId === undefined
        ? missionService.submitMissionFeedback(attemptId, text)
        : missionService.updateMissionFeedback(feedbackId, text),
    onSuccess: (_answer, { attemptId }) => invalidate(missionKeys.feedback(attemptId), missionKeys.completed),
  });
}
