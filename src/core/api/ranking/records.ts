/*
 * Turns raw ranking answers into the types of types.ts. A field is described either by a reader,
 * such as figure or maybeText, or by a plain value such as 0, and the ranking service applies the
 * finished readers in its then steps.
 */
import { figure, maybeText, optional, recordOf, required } from "../answer";
import type { PointsEventRow, PointsTransaction, RankingLevel, RankingProfile, RevealResult } from "./types";

export const rankingProfile = recordOf<RankingProfile>({
  levelTier: figure,
  tierPoints: 0,
  rewardPoints: 0,
});

export const rankingLevel = recordOf<RankingLevel>({
  tier: figure,
  name: maybeText,
  minPoints: 0,
  maxPoints: 0,
});

export const pointsTransaction = recordOf<PointsTransaction>({
  id: figure,
  eventType: "",
  pointsType: required,
  pointsAmount: 0,
  createdAt: "",
  description: "",
  actionData: maybeText,
  expiresAt: maybeText,
});

/**
 * Optional, as RevealResult allows, so that a missing count is not mistaken for 0.
 */
export const revealResult = recordOf<RevealResult>({ remainingCount: optional(figure) });

export const pointsEventRow = recordOf<PointsEventRow>({
  eventType: required,
  description: "",
  bronze: 0,
  silver: 0,
  gold: 0,
  platinum: 0,
  diamond: 0,
});

export const unrevealedCount = recordOf<{ count: number }>({ count: 0 });
