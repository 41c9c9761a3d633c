/*
 * Decides what a battle's action button says and whether it can be pressed. `decide` maps the join
 * status, the battle's state, free places and the late-join window to a role, and
 * `getJoinButtonState` turns that role into text. Keeping the two apart lets a caller replace the
 * wording of a role without touching the rules.
 */
import type { TFunction } from "i18next";
import { BattleStatus, type JoinStatus } from "../../core/api/enums";

const TEXT_KEYS = {
  creator: "battleItem.creator",
  accept: "battleItem.accept",
  pending: "battleItem.pending",
  declined: "battleItem.declined",
  cancelled: "battleItem.cancelled",
  join: "battleItem.join",
  lateJoin: "battleItem.lateJoin",
  goToBattle: "battleItem.goToBattle",
  joined: "battleItem.joined",
  registrationClosed: "battleItem.registrationClosed",
} as const;

type Role = keyof typeof TEXT_KEYS;

interface JoinButtonInput {
  joinStatus: JoinStatus;
  battleStatus: BattleStatus;
  /** Decides over `battleStatus` where it is given. */
  isActive?: boolean;
  tradersCount: number;
  maxParticipants: number;
  isLateJoin: boolean;
  lateJoinEndsAt: Date | null;
  isPracticeArena: boolean;
  /** The page has found the battle closed to this user. */
  legacyDisabled?: boolean;
  /**
   * Replaces the text keys of single roles; roles left out keep their key from `TEXT_KEYS`.
   */
  translationKeys?: Partial<Record<Role, string>>;
  translate: TFunction;
}

/** Whether a battle's action button can be pressed, and its text. */
export function getJoinButtonState(input: JoinButtonInput): { disabled: boolean; text: string } {
  const [disabled, role] = decide(input);
  const key = input.translationKeys?.[role] ?? TEXT_KEYS[role];
  return { disabled, text: input.translate(key as (typeof TEXT_KEYS)[Role]) };
}

function decide(input: JoinButtonInput): [disabled: boolean, role: Role] {
  // An `isActive` of false is an answer too; only when it is missing does the status decide.
  const active = input.isActive ?? input.battleStatus === BattleStatus.ACTIVE;
  // A maximum of 0 counts as full, so 0 of 0 cannot be joined.
  const full = input.tradersCount >= input.maxParticipants;
  // Late join needs the flag and an end that has not passed; without an end the window is closed.
  const lateWindowOpen =
    input.isLateJoin && input.lateJoinEndsAt !== null && Date.now() <= input.lateJoinEndsAt.getTime();

  switch (input.joinStatus) {
    case "JOINED":
      return active ? [false, "goToBattle"] : [true, "joined"];
    case "CREATOR":
      return active ? [false, "goToBattle"] : [true, "creator"];
    case "INVITED":
      // An invitation to a running battle holds only while the late window is open. In a full
      // battle the button keeps "accept" but is disabled.
      return active && !lateWindowOpen ? [true, "registrationClosed"] : [full, "accept"];
    case "REQUESTED":
      return [true, "pending"];
    case "DECLINED":
      return [true, "declined"];
    case "CANCELLED":
      return [true, "cancelled"];
    case "NOT_JOINED":
      // The order matters: a closed battle stays closed even for practice, and practice skips the
      // checks for places and running time that follow.
      if (input.legacyDisabled) return [true, "registrationClosed"];
      if (input.isPracticeArena) return [false, "join"];
      if (!active) return [full, "join"];
      return full || !lateWindowOpen ? [true, "registrationClosed"] : [false, "lateJoin"];
    default:
      // Reached by a status the types do not list. The button stays usable, even when the battle
      // is full.
      return [false, active ? "goToBattle" : "join"];
  }
}
