/*
 * Describes the user's standing, the levels, the point transactions and the events that bring
 * points, together with the parameters for sorting and paging. TierColumn links the event types:
 * it names the number columns of a row and is also the only choice of field to sort events by.
 */
import type { SortOrder } from "../enums";

export interface RankingProfile {
  /** 1 to 5. */
  levelTier: number;
  tierPoints: number;
  rewardPoints: number;
}

export interface RankingLevel {
  tier: number;
  name?: string | null;
  minPoints: number;
  /** 999999 or more marks the open-ended top tier. */
  maxPoints: number;
}

export type PointsType = "TIER" | "REWARD";

export interface PointsTransaction {
  id: number;
  eventType: string;
  pointsType: PointsType;
  pointsAmount: number;
  createdAt: string;
  description: string;
  actionData?: string | null;
  /** Only false marks an unrevealed reward. */
  revealed?: boolean | null;
  expiresAt?: string | null;
}

export interface PointsTransactionsQuery {
  pointsType: PointsType;
  /**
   * Any text passes here, unlike in PointsEventSort, so the compiler does not catch a misspelt
   * field.
   */
  sortField: string;
  sortOrder: SortOrder;
  page: number;
  size: number;
}

export interface RevealResult {
  remainingCount?: number | null;
}

export type TierColumn = "bronze" | "silver" | "gold" | "platinum" | "diamond";

/**
 * A tier added to TierColumn becomes a required number here, and pointsEventRow must then describe
 * it too.
 */
export interface PointsEventRow extends Record<TierColumn, number> {
  eventType: string;
  description: string;
}

export interface PointsEventSort {
  sortField: TierColumn;
  sortOrder: SortOrder;
}
