import type { TFunction } from "i18next";
import { failureMessage } from "../core/http/serverMessage";

const COOLDOWN = "pointsRewards.conversionCooldown";

/** The server's English messages that the catalogues have texts for; the first match counts. */
const SERVER_MESSAGE_KEYS = [
  [/insufficient (balance|funds)|not enough credits/i, "wallet.insufficientBalance"],
  [/invalid amount/i, "wallet.formError.min"],
  [/amount required/i, "wallet.formError.required"],
  [/points must be exactly 100|can only convert exactly 100 points/i, "pointsRewards.pointsMustBeExactly100"],
  // Other limits ask to "try again in" a while too; only this one is about converting points.
  [/can only convert points once every|conver(t|sion).*please try again in/is, COOLDOWN],
  [/invalid password/i, "auth.formError.invalidPassword"],
  [/email already exists/i, "auth.formError.emailAlreadyExists"],
  [/email does not exist/i, "auth.formError.emailDoesNotExist"],
  [/invalid email|email_address_invalid/i, "auth.formError.invalidEmail"],
  [/token (has )?expired/i, "auth.formError.tokenExpired"],
  [/proton (email is not allowed|mail is not supported)/i, "auth.formError.protonMailNotSupported"],
  [/passwords do not match/i, "auth.formError.passwordsDoNotMatch"],
  [/already participating/i, "battleDetail.battleAlreadyAcceptedText"],
  [/battle is full/i, "battleDetail.battleFullText"],
  [/battle already started/i, "battleDetail.battleAlreadyStartedText"],
  [/invitation expired/i, "battleDetail.battleInvitationExpiredText"],
  [/access denied/i, "battleDetail.battleAccessDeniedText"],
] as const;

/** Why a request failed, in the user's language; `fallback` where the server gives no reason. */
export function failureText(error: unknown, t: TFunction, fallback?: string): string {
  const message = failureMessage(error);
  return message || !fallback ? localiseServerMessage(message, t) : fallback;
}

/** A server message in the user's language where it is a known one, else as the server sent it. */
export function localiseServerMessage(message: string | null | undefined, t: TFunction): string {
  if (!message) return t("common.unknownError", "Unknown error");
  for (const [pattern, key] of SERVER_MESSAGE_KEYS) {
    const text = pattern.test(message) && t(key, "");
    if (text) return key === COOLDOWN ? withWait(text, message, t) : text;
  }
  return message;
}

function withWait(text: string, message: string, t: TFunction): string {
  const wait = message.match(/please try again in ([^.]+)\./i)?.[1];
  if (!wait) return text;
  return `${text} ${t("pointsRewards.pleaseTryAgainIn", "Please try again in")} ${humaniseCooldown(wait.trim(), t)}.`;
}

/** An English wait such as "2 hours 15 minutes" in the user's language. */
function humaniseCooldown(duration: string, t: TFunction): string {
  const hours = duration.match(/(\d+)\s+hour/i)?.[1];
  const minutes = duration.match(/(\d+)\s+minute/i)?.[1];
  const parts = [
    hours &&
      `${Number(hours)} ${Number(hours) === 1 ? t("common.hour", "hour") : t("common.hours", "hours")}`,
    minutes &&
      `${Number(minutes)} ${Number(minutes) === 1 ? t("common.minute", "minute") : t("common.minutes", "minutes")}`,
  ].filter(Boolean);
  return parts.join(` ${t("common.and", "and")} `) || duration;
}
