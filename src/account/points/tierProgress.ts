import type { RankingLevel } from "../../core/api/ranking/types";

export function findTier(tier: number, levels: RankingLevel[] = []): RankingLevel | undefined {
  return levels.find((level) => level.tier === tier);
}

export function maxTierOf(levels: RankingLevel[] = []): number {
  return levels.at(-1)?.tier ?? 5;
}

/** How far the points lead towards the next tier. They count from 0, not from the tier's own first point. */
export function tierProgress(tier: number, tierPoints: number, levels?: RankingLevel[]) {
  const isTop = tier >= maxTierOf(levels);
  const goal = Math.max(1, findTier(tier, levels)?.maxPoints ?? 1);
  const nextTier = isTop ? tier : tier + 1;
  return {
    isTop,
    nextTier,
    nextName: findTier(nextTier, levels)?.name,
    goal,
    share: Math.min(1, tierPoints / goal),
    remaining: isTop ? 0 : Math.max(0, goal - tierPoints),
  };
}
