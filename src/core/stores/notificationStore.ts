/*
 * Keeps one list of notifications without duplicates and an unread count that is derived from it.
 * All actions go through one change function, which computes the next list and recounts it, so the
 * two can't drift apart. Input is converted to the stored form on insertion. A fetched
 * notification may first complete a live one that is already held, and is then added only if it
 * isn't a duplicate. The end of the session empties the list.
 */
import { create } from "zustand";
import { isDuplicateNotification } from "../api/notifications/duplicateNotification";
import type { NotificationInput, StoredNotification } from "../api/notifications/types";
import { onSessionEnd } from "../session/sessionEnd";

interface NotificationState {
  notifications: StoredNotification[];
  unreadCount: number;
  /** A live notification: it goes to the top. */
  addNotification: (input: NotificationInput) => void;
  /** A fetched notification: it goes below those already held. */
  addApiNotification: (input: NotificationInput) => void;
  markAsRead: (id: string) => void;
  markAllAsRead: () => void;
  deleteNotification: (id: string) => void;
  deleteAllNotifications: () => void;
  updateBattleInvitation: (invitationId: string | number, status: string, updatedAt: string) => void;
}

/** The user's battle notifications, live and fetched ones in one list. */
export const useNotificationStore = create<NotificationState>()((set) => {
  const change = (next: (held: StoredNotification[]) => StoredNotification[]) =>
    set(({ notifications }) => counted(next(notifications)));
  // For a duplicate the held list stays as it is: the newcomer is dropped, not merged.
  const add = (input: NotificationInput, insert: (held: StoredNotification[]) => StoredNotification[]) =>
    change((held) => (isDuplicateNotification(input, held) ? held : insert(held)));

  return {
    ...counted([]),
    addNotification: (input) => add(input, (held) => [toStoredNotification(input), ...held]),
    addApiNotification(input) {
      // Has to run before the add, which drops a duplicate along with the invitation it carries.
      // Once completed, the held item has the fetched id, so the add recognises the pair and no
      // second entry appears.
      change((held) => completeInvitation(held, input));
      add(input, (held) => [...held, toStoredNotification(input)]);
    },
    markAsRead: (id) => change((held) => held.map((item) => (item.id === id ? asRead(item) : item))),
    markAllAsRead: () => change((held) => held.map(asRead)),
    deleteNotification: (id) => change((held) => held.filter((item) => item.id !== id)),
    deleteAllNotifications: () => change(() => []),
    // Ids are compared as text, so 9 finds "9". Items without an invitation pass through
    // unchanged.
    updateBattleInvitation: (invitationId, status, updatedAt) =>
      change((held) =>
        held.map((item) =>
          item.battle_invitation && String(item.battle_invitation.id) === String(invitationId)
            ? {
                ...item,
                battle_invitation: { ...item.battle_invitation, status, updated_at: updatedAt },
              }
            : item,
        ),
      ),
  };
});

onSessionEnd(() => useNotificationStore.getState().deleteAllNotifications());

/**
 * A live invitation came without its state, by which later news find it, and often under an id of
 * its own, by which the server cannot delete it. The server's copy brings both.
 */
function completeInvitation(held: StoredNotification[], input: NotificationInput): StoredNotification[] {
  const { id, battle_invitation } = input;
  if (!battle_invitation) return held;
  // The held item may not name its invitation, and a fetched copy that names one would then not
  // count as its duplicate. Clearing the id lets the other fields decide.
  const told = { ...input, battleInvitationId: null };
  // An equal id wins. Otherwise the first lookalike without an invitation is taken, each compared
  // alone so that the match points to one item.
  const live =
    held.find((item) => item.id === id) ??
    held.find((item) => !item.battle_invitation && isDuplicateNotification(told, [item]));
  // An invitation already held is kept, so a fetched copy can't overwrite a state that
  // updateBattleInvitation has set since.
  if (!live || live.battle_invitation) return held;
  // Only the id and the invitation are taken over; the item keeps its place, its text and its read
  // state.
  return held.map((item) => (item === live ? { ...item, id, battle_invitation } : item));
}

function counted(notifications: StoredNotification[]) {
  return { notifications, unreadCount: notifications.filter(({ isRead }) => !isRead).length };
}

function asRead(item: StoredNotification): StoredNotification {
  // An item that is already read keeps its identity, so code comparing references sees no change
  // in it.
  return item.isRead ? item : { ...item, isRead: true };
}

export function toStoredNotification(input: NotificationInput): StoredNotification {
  // The input's message becomes content, and its timestamp is stored twice without conversion,
  // whatever its unit or format. Fields not listed, such as userId, are dropped. Only a
  // "BATTLE_INVITE" trigger adds actions; for others the spread of false adds nothing.
  return {
    id: input.id,
    title: input.title,
    content: input.message,
    timestamp: input.timestamp,
    timestampSeconds: input.timestamp,
    isRead: input.isRead,
    priority: input.priority,
    battleId: input.battleId,
    battleCode: input.battleCode,
    concernType: input.concernType,
    concernTrigger: input.concernTrigger,
    battleCover: input.battleCover,
    battle_invitation: input.battle_invitation,
    ...(input.concernTrigger === "BATTLE_INVITE" && { actions: { dismiss: "Dismiss", accept: "Accept" } }),
  };
}
