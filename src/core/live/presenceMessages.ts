/*
 * Turns presence messages into changes of the app's stores, toasts and cached queries. A raw
 * message passes through `presenceMessage` first; `receivePresenceMessage` then hands it to one
 * handler, for a balance, an invitation's status, a forced logout or a notification. The pending
 * logout and the toasts shown for the user are kept at module level, and the end of the session
 * clears both, so that nothing reaches the next user.
 */
import { translator } from "../../i18n/translator";
import { maybeText, type News, recordOf } from "../api/answer";
import { battleKeys } from "../api/battles/battleQueries";
import { invalidate } from "../api/invalidate";
import type { NotificationInput } from "../api/notifications/types";
import { walletKeys } from "../api/wallet/walletQueries";
import {
  clearPreviousSessionId,
  clearSessionId,
  getSessionId,
  shouldIgnoreForceLogout,
} from "../session/previousSession";
import { logout } from "../session/session";
import { onSessionEnd } from "../session/sessionEnd";
import { useSessionStore } from "../session/sessionStore";
import { useNotificationStore } from "../stores/notificationStore";
import { hideToast, showToast } from "../stores/toastStore";
import { useUserStore } from "../stores/userStore";

/**
 * The fields taken out cannot be read from a message; `notify` stores null for the data, the
 * invitation and the cover.
 */
type PresenceMessage = News<
  Omit<NotificationInput, "data" | "battle_invitation" | "battleCode" | "battleCover"> & {
    type: string;
    balance: number;
    invitationId: string | number;
    status: string;
    updatedAt: string;
    sessionId: string | number;
  }
>;

/**
 * Fields without a reader here, such as `userId`, `balance` and `sessionId`, still reach the
 * handlers, which convert or check them where they use them.
 */
export const presenceMessage = recordOf<PresenceMessage>({
  type: maybeText,
  id: maybeText,
  title: maybeText,
  message: maybeText,
  popupMessage: maybeText,
  battleId: maybeText,
  battleInvitationId: maybeText,
  priority: maybeText,
  concernType: maybeText,
  concernTrigger: maybeText,
  status: maybeText,
  updatedAt: maybeText,
});

const FORCE_LOGOUT_TRIGGER = "FORCE_LOGOUT";
const BATTLE_REFRESH_TRIGGERS = [
  "BATTLE_START",
  "BATTLE_CANCEL",
  "BATTLE_JOIN",
  "BATTLE_LEAVE",
  "BATTLE_RESULTS",
];
const WALLET_REFRESH_TRIGGERS = ["DEPOSIT_SUCCESS", "DEPOSIT_FAILED", "WITHDRAWAL_APPROVED"];

const NOTIFICATION_TOAST_MS = 5000;
const FORCE_LOGOUT_TOAST_MS = 8000;
/** The toast stands before the login page takes over. */
const LOGOUT_DELAY_MS = 1500;

/**
 * The first match wins. A forced logout has a trigger as well, so it must be tested before the
 * general case, or it would be stored as a notification. A message with neither a known type nor a
 * trigger is ignored.
 */
export function receivePresenceMessage(message: PresenceMessage, closePresence: () => void): void {
  if (message.type === "user_balance") changeBalance(message);
  else if (message.type === "battle_invitation_update") updateInvitation(message);
  else if (message.concernTrigger === FORCE_LOGOUT_TRIGGER) void endNamedSession(message, closePresence);
  else if (message.concernTrigger) notify(message);
}

function changeBalance({ userId, balance }: PresenceMessage): void {
  const { user } = useSessionStore.getState();
  // Without the first test, a message that names no user would match when nobody is signed in, as
  // both sides would read "undefined". The test of the type lets 0 through.
  if (userId === undefined || String(userId) !== String(user?.userId) || typeof balance !== "number") return;
  useUserStore.getState().setBalance(balance);
  refreshWallet();
}

function updateInvitation({ invitationId, status, updatedAt }: PresenceMessage): void {
  // An update that lacks any of the three is dropped whole, so a status is not stored without its
  // time.
  if (!invitationId || !status || !updatedAt) return;
  useNotificationStore.getState().updateBattleInvitation(invitationId, status, updatedAt);
}

let logoutTimer: ReturnType<typeof setTimeout> | undefined;
let toastsOfUser: number[] = [];

// An uncancelled timer would log out whoever signs in next.
onSessionEnd(() => {
  clearTimeout(logoutTimer);
  toastsOfUser.forEach(hideToast);
  toastsOfUser = [];
});

/** The account has signed in elsewhere. Only the session that the message names ends. */
async function endNamedSession(
  { sessionId, title, message }: PresenceMessage,
  closePresence: () => void,
): Promise<void> {
  const named = String(sessionId ?? "");
  // This comes before the stored id is read: just after a new sign-in that id may still be the old
  // one and would match. The previous id is forgotten once it has served.
  if (named && shouldIgnoreForceLogout(named)) {
    console.info("[Presence] Force logout for the previous session of this device - ignoring");
    return clearPreviousSessionId();
  }
  if (!named || named !== (await getSessionId())) {
    console.info("[Presence] Force logout not for this session - ignoring");
    return;
  }
  // Not added to `toastsOfUser`, so the logout does not hide it: of its 8000 ms, 6500 remain after
  // the 1500 ms delay.
  showToast({
    header: title || translator.t("auth.sessionExpired"),
    message: message || "You have been logged out because you logged in on another device.",
    kind: "news",
    duration: FORCE_LOGOUT_TOAST_MS,
  });
  // Closed now rather than at the logout, so that no more messages arrive during the delay.
  closePresence();
  logoutTimer = setTimeout(logout, LOGOUT_DELAY_MS);
  await clearSessionId();
}

function notify(message: PresenceMessage): void {
  const { popupMessage, concernTrigger } = message;
  // A title that was missing or no text becomes empty; the notification is still stored and shown.
  const title = message.title ?? "";
  const text = message.message ?? "";
  useNotificationStore.getState().addNotification({
    id: message.id ?? `socket-${Date.now()}`,
    title,
    message: text,
    popupMessage,
    userId: message.userId ?? useSessionStore.getState().user?.userId ?? "",
    battleId: message.battleId ?? null,
    battleInvitationId: message.battleInvitationId ?? null,
    orderId: message.orderId ?? null,
    timestamp: message.timestamp ?? Math.floor(Date.now() / 1000),
    priority: message.priority ?? "NORMAL",
    data: null,
    isRead: false,
    concernType: message.concernType,
    concernTrigger,
    battleCover: null,
    // The server's own copy brings it.
    battle_invitation: null,
  });
  // The toast appears even if the store already has the notification. An empty `popupMessage`
  // gives way to the full text.
  toastsOfUser.push(
    showToast({
      header: title,
      message: popupMessage || text,
      kind: "news",
      duration: NOTIFICATION_TOAST_MS,
    }),
  );
  if (BATTLE_REFRESH_TRIGGERS.includes(String(concernTrigger))) {
    invalidate(battleKeys.lists, battleKeys.endlessLists);
  }
  // The results also count among the battle triggers above, so the lists and this battle's ranking
  // are both refreshed; without a battle id, only the lists are.
  if (concernTrigger === "BATTLE_RESULTS" && message.battleId) {
    invalidate(battleKeys.ranking(message.battleId));
  }
  if (WALLET_REFRESH_TRIGGERS.includes(String(concernTrigger))) refreshWallet();
}

function refreshWallet(): void {
  invalidate(walletKeys.stats, walletKeys.periodStats, walletKeys.history);
}
