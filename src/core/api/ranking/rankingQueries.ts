/*
 * Supplies the hooks for the ranking profile, its levels, the points history and the rewards.
 * Reads are cached under keys with a common root, while revealing a reward is a mutation that
 * invalidates the reads it affects. The record of these mutations doubles as shared state:
 * useRewardReveals finds them by their key and tells lists which rewards are already revealed or
 * on the way.
 */
import { keepPreviousData, useMutation, useMutationState, useQuery } from "@tanstack/react-query";
import { accountKeys } from "../account/accountQueries";
import { invalidate } from "../invalidate";
import { rankingService } from "./rankingService";
import type { PointsEventSort, PointsTransactionsQuery } from "./types";

const MINUTE = 60_000;

/**
 * Keys match by prefix: invalidating transactions also reaches every page of the paged history,
 * and invalidating profile would reach all the others.
 */
const rankingKeys = {
  profile: ["ranking"],
  levels: ["ranking", "levels"],
  transactions: ["ranking", "transactions"],
  unrevealedCount: ["ranking", "unrevealed-rewards", "count"],
};

/** Asked again every 10 s, so that a new tier shows by itself. */
export function useRankingProfile() {
  // The interval fetches regardless of staleTime, which only decides whether a new mount or a
  // similar occasion fetches too.
  return useQuery({
    queryKey: rankingKeys.profile,
    queryFn: () => rankingService.getRankingProfile(),
    staleTime: 5 * MINUTE,
    refetchInterval: 10_000,
  });
}

export function useRankingLevels() {
  return useQuery({
    queryKey: rankingKeys.levels,
    queryFn: () => rankingService.getRankingLevels(),
    staleTime: 10 * MINUTE,
  });
}

export function useRankingTransactions() {
  return useQuery({
    queryKey: rankingKeys.transactions,
    queryFn: () => rankingService.getRankingUserTransactions(),
    staleTime: 5 * MINUTE,
  });
}

/** One page of the points history; the last one stays visible until the next has come. */
export function useRankingTransactionsPaged(query: PointsTransactionsQuery) {
  const { pointsType, sortField, sortOrder, page, size } = query;
  // Each part of the query is in the key, so another sort order or page gets its own cache entry.
  return useQuery({
    queryKey: [...rankingKeys.transactions, "paged", pointsType, sortField, sortOrder, page, size],
    queryFn: () => rankingService.getRankingUserTransactionsPaged(query),
    staleTime: MINUTE / 2,
    placeholderData: keepPreviousData,
  });
}

export function useUnrevealedRewardsCount() {
  return useQuery({
    queryKey: rankingKeys.unrevealedCount,
    queryFn: () => rankingService.getUnrevealedRewardsCount(),
    staleTime: MINUTE / 2,
  });
}

const revealKey = ["reveal-reward"];

export function useRevealReward() {
  // Finished mutations normally leave the cache after a while. With an endless gcTime they stay,
  // and useRewardReveals does not forget a reveal.
  return useMutation({
    mutationKey: revealKey,
    gcTime: Number.POSITIVE_INFINITY,
    mutationFn: (id: number) => rankingService.revealReward(id),
    onSuccess: () => invalidate(rankingKeys.unrevealedCount, rankingKeys.transactions, accountKeys.profile),
  });
}

/** The rewards that were revealed since the client started, or are being: lists may not know of it yet. */
export function useRewardReveals(): Map<number, "pending" | "success"> {
  const reveals = useMutationState({
    filters: { mutationKey: revealKey },
    // The variables are typed unknown here; the cast holds because useRevealReward, which owns
    // this key, takes a number.
    select: ({ state }) => [state.variables as number, state.status] as const,
  });
  const reveal = new Map<number, "pending" | "success">();
  // Failed attempts are skipped, and a later entry for the same id replaces an earlier one: if
  // reward 7 failed once and is being tried again, the map says "pending" for 7.
  for (const [id, status] of reveals) {
    if (status === "pending" || status === "success") reveal.set(id, status);
  }
  return reveal;
}

export function useRewardEvents() {
  // As a mutation it asks nothing on mount, but each time it is called with a sort order.
  return useMutation({ mutationFn: (sort: PointsEventSort) => rankingService.getRewardEvents(sort) });
}

export function useTierEvents() {
  return useMutation({ mutationFn: (sort: PointsEventSort) => rankingService.getTierEvents(sort) });
}
