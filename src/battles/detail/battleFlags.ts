/*
 * Boils a battle and a user id down to booleans, and these to the one action its page offers. The
 * flags depend on the record and the user alone; battleAction also reads the clock, so the same
 * flags can give another action later.
 */
import { PRACTICE_BATTLE_NAME } from "../../core/api/battles/battleDisplayName";
import type { Battle } from "../../core/api/battles/types";
import { BattleStatus } from "../../core/api/enums";
import { parseMoment } from "../../core/format/date";

export interface BattleFlags {
  isMyBattle: boolean;
  isJoined: boolean;
  isActive: boolean;
  isPast: boolean;
  isPracticeArena: boolean;
  isLateJoin: boolean;
  /**
   * True when no limit is given. A limit of 0 is kept as a limit and leaves no spot, since 0 < 0
   * is false.
   */
  hasAvailableSpot: boolean;
}

/** What a battle is to the signed-in user, as its page asks it. */
export function battleFlags(battle: Battle, userId: string | number | undefined): BattleFlags {
  const { participants, max_participants: limit, battle_status: status } = battle;
  // Ids in the record are text, so a user id of 1 is compared as "1".
  const isUser = (id: string | null | undefined) => userId !== undefined && id === String(userId);
  return {
    isMyBattle: isUser(battle.created_by),
    isJoined: participants?.some(({ user_id }) => isUser(user_id)) ?? false,
    isActive: status === BattleStatus.ACTIVE,
    isPast: status === BattleStatus.PAST,
    isPracticeArena: battle.name === PRACTICE_BATTLE_NAME,
    isLateJoin: battle.late_join ?? false,
    hasAvailableSpot: (participants?.length ?? 0) < (limit ?? Number.POSITIVE_INFINITY),
  };
}

type BattleAction = "goToArena" | "waitForStart" | "join" | "lateJoin" | "closed";

/** What the main button of a battle's page offers. */
export function battleAction(
  { isJoined, isActive, isLateJoin, hasAvailableSpot }: BattleFlags,
  lateJoinEndsAt: Battle["late_join_ends_at"],
): BattleAction {
  // Asked first, so that a full battle still lets its participants in. isPast is not looked at
  // here, so callers must keep finished battles away.
  if (isJoined) return isActive ? "goToArena" : "waitForStart";
  const lateEnd = isLateJoin ? parseMoment(lateJoinEndsAt) : undefined;
  // The end itself still counts as open; without an end the window is closed.
  const isLateWindowOpen = lateEnd !== undefined && Date.now() <= lateEnd.getTime();
  if (!hasAvailableSpot || (isActive && !isLateWindowOpen)) return "closed";
  return isActive ? "lateJoin" : "join";
}
