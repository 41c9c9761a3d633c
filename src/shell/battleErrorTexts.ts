/*
 * Turns a battle error code into a translated title and text. Both functions look up the same stem
 * and build the key around it, so BATTLE_FULL gives "battleDetail.battleFullTitle" and
 * "battleDetail.battleFullText". The table must cover every code of BattleErrorType or it does not
 * compile, and a new stem needs both translations.
 */
import type { TFunction } from "i18next";
import type { BattleErrorType } from "../core/api/enums";

/** Several codes share a wording: title and text of a code are the keys of its stem. */
const STEMS = {
  PRIVATE_BATTLE_PERMISSION: "PrivateBattlePermission",
  DUAL_BATTLE_PERMISSION: "DualBattlePermission",
  UNAUTHORIZED_FEATURE_ACCESS: "UnauthorizedFeatureAccess",
  ACCESS_DENIED: "AccessDenied",
  BATTLE_FULL: "Full",
  ALREADY_ACCEPTED: "AlreadyAccepted",
  INVITATION_ALREADY_ACCEPTED: "AlreadyAccepted",
  ALREADY_PARTICIPATING: "AlreadyAccepted",
  ACCEPT_INVITATION: "AcceptInvitation",
  ACTION_ALREADY_SUBMITTED: "ActionAlreadySubmitted",
  DUPLICATE_SPAM: "DuplicateSpam",
  REQUEST_ALREADY_EXISTS: "DuplicateSpam",
  INVITATION_EXPIRED: "InvitationExpired",
  INVITATION_ALREADY_CANCELLED: "InvitationExpired",
  LATE_JOIN_WINDOW_EXPIRED: "AlreadyStarted",
  INVITATION_ALREADY_DECLINED: "AlreadyDeclined",
  BATTLE_CANCELLED: "Cancelled",
  BATTLE_ALREADY_STARTED: "AlreadyStarted",
  INVALID_BATTLE_LINK: "WrongUrl",
  INSUFFICIENT_BALANCE: "InsufficientBalance",
  DATABASE_ERROR: "ServerNetworkError",
  RUNTIME_ERROR: "ServerNetworkError",
  SERVICE_UNAVAILABLE: "ServerNetworkError",
  SYSTEM_ERROR: "ServerNetworkError",
  UNKNOWN_ERROR: "ServerNetworkError",
} as const satisfies Record<BattleErrorType, string>;

/**
 * The code has to be one of the table's keys, as there is no fallback for others here.
 */
export function getBattleErrorTitle(t: TFunction, code: BattleErrorType): string {
  return t(`battleDetail.battle${STEMS[code]}Title`);
}

/**
 * Codes that share a stem read alike: a late join window that has expired shows the text of a
 * battle already started.
 */
export function getBattleErrorText(t: TFunction, code: BattleErrorType): string {
  return t(`battleDetail.battle${STEMS[code]}Text`);
}
