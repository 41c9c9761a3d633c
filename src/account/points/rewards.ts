import type { PointsTransaction } from "../../core/api/ranking/types";
import { parseMoment } from "../../core/format/date";

const DAY_MS = 86_400_000;

/** How long an unrevealed reward lives, unless the server says otherwise. */
const REWARD_EXPIRY_MS = 30 * DAY_MS;

/** How old a reward may be to count as new, whenever it expires. */
const NEW_REWARD_MS = 30 * DAY_MS;

/** How far each reward's reveal is, by the reward's id. */
export type Reveals = ReadonlyMap<number, "pending" | "success">;

export function isReward({ pointsType }: PointsTransaction): boolean {
  return pointsType.toUpperCase() !== "TIER";
}

export function isUnrevealed(item: PointsTransaction, reveals: Reveals): boolean {
  return isReward(item) && item.revealed === false && reveals.get(item.id) !== "success";
}

/** None where the dates cannot be read. */
export function rewardExpiry({ createdAt, expiresAt }: PointsTransaction): Date | undefined {
  const created = parseMoment(createdAt);
  return parseMoment(expiresAt) ?? (created && new Date(created.getTime() + REWARD_EXPIRY_MS));
}

export function isRewardExpired(item: PointsTransaction, now = Date.now()): boolean {
  const expiry = rewardExpiry(item);
  return expiry !== undefined && now > expiry.getTime();
}

/** How much of the time to claim a reward is left: 1 when it has just come, 0 when it is over. */
export function claimTimeLeft(item: PointsTransaction, now = Date.now()): number {
  const expiry = rewardExpiry(item)?.getTime();
  if (expiry === undefined) return 0;
  const life = expiry - (parseMoment(item.createdAt)?.getTime() ?? expiry - REWARD_EXPIRY_MS);
  return life > 0 ? Math.min(1, Math.max(0, (expiry - now) / life)) : 0;
}

/** The rewards still to be revealed, the oldest first. */
export function newRewards(
  transactions: PointsTransaction[],
  reveals: Reveals,
  now = Date.now(),
): PointsTransaction[] {
  const created = ({ createdAt }: PointsTransaction) => parseMoment(createdAt)?.getTime() ?? 0;
  return transactions
    .filter((item) => item.pointsType === "REWARD" && item.revealed === false && !reveals.has(item.id))
    .filter((item) => now <= created(item) + NEW_REWARD_MS)
    .sort((a, b) => created(a) - created(b));
}

/** The digits after "battle" in a description, such as "Won battle_118". */
export function battleIdOf({ description }: PointsTransaction): string | undefined {
  return description.match(/battle[_-]?(\d+)/i)?.[1];
}
