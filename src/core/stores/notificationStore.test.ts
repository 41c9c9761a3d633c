/*
 * Tests the notification store through its public actions: which fetched notifications count as
 * duplicates, the order of the list, the unread count and the way an invitation's state reaches a
 * held notification. A last table covers the wording of timeAgo. Each test builds its input from
 * one default live invitation and changes only the fields that matter to it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { translator } from "../../i18n/translator";
import type { NotificationInput } from "../api/notifications/types";
import { timeAgo } from "../format/timeAgo";
import { clearUserData } from "../session/sessionEnd";
import { useNotificationStore } from "./notificationStore";

/**
 * In seconds, as the default timestamp is; the cases in milliseconds or as a date multiply it by
 * 1000.
 */
const NOON = 1_767_225_600;

function notification(changes: Partial<NotificationInput> = {}): NotificationInput {
  return {
    id: "live",
    title: "Battle invitation",
    message: "Ines invites you",
    userId: 7,
    timestamp: NOON,
    priority: "NORMAL",
    isRead: false,
    concernTrigger: "BATTLE_INVITE",
    battleId: "4",
    ...changes,
  };
}

const store = useNotificationStore.getState;
const ids = () => store().notifications.map(({ id }) => id);

// The store is shared by the whole module, so a notification left from one test would be taken for
// a held one in the next.
beforeEach(clearUserData);

// Each row changes the fetched copy only. The time rows fix the limit: 120 seconds apart is still
// a duplicate, exactly 300 is not. A missing battle matches, while a different one does not.
test.each<[string, Partial<NotificationInput>, boolean]>([
  ["the same id", { id: "live", title: "Another", timestamp: 0 }, true],
  ["two minutes later", { timestamp: NOON + 120.5 }, true],
  ["two minutes earlier, in milliseconds", { timestamp: (NOON - 120) * 1000 }, true],
  ["the same time as digits", { timestamp: String(NOON) }, true],
  ["the same time as a date", { timestamp: new Date(NOON * 1000).toISOString() }, true],
  ["without a battle", { battleId: null }, true],
  ["six minutes later", { timestamp: NOON + 360 }, false],
  ["exactly five minutes later", { timestamp: NOON + 300 }, false],
  ["an unreadable time", { timestamp: "soon" }, false],
  ["another message", { message: "Noor invites you" }, false],
  ["another trigger", { concernTrigger: "BATTLE_START" }, false],
  ["another battle", { battleId: "5" }, false],
  ["an invitation that the held one does not name", { battleInvitationId: "9" }, false],
])("a fetched notification with %s is a duplicate: $2", (_, changes, isDuplicate) => {
  store().addNotification(notification());
  store().addApiNotification(notification({ id: "fetched", ...changes }));
  expect(store().notifications).toHaveLength(isDuplicate ? 1 : 2);
});

test("live notifications go first, fetched ones last, and the unread ones are counted", () => {
  store().addApiNotification(notification({ id: "1", title: "One" }));
  store().addApiNotification(notification({ id: "2", title: "Two", isRead: true }));
  store().addNotification(notification({ id: "3", title: "Three" }));
  // "3" was added last but is live, so it leads; "1" and "2" keep the order of fetching. Only "2"
  // came as read, which leaves two unread.
  expect(ids()).toEqual(["3", "1", "2"]);
  expect(store().unreadCount).toBe(2);

  store().markAsRead("2");
  store().markAsRead("unknown");
  // Neither call changes the count: "2" was read already, and no notification has the other id.
  expect(store().unreadCount).toBe(2);
  store().markAsRead("3");
  store().deleteNotification("3");
  // Reading "3" brings the count from 2 to 1; deleting it afterwards must not subtract it again.
  expect(store().unreadCount).toBe(1);
  store().markAllAsRead();
  expect(store().unreadCount).toBe(0);
});

test("an invitation's new state reaches its notification alone", () => {
  const invitation = { id: "9", status: "PENDING", updated_at: "2026-01-01T11:00:00Z" };
  store().addNotification(notification({ id: "1", battle_invitation: invitation }));
  store().addNotification(notification({ id: "2", title: "Result" }));
  store().updateBattleInvitation("9", "ACCEPTED", "2026-01-01T12:00:00Z");
  // The second live notification stands above the first, so the result without an invitation comes
  // first in the list.
  expect(store().notifications.map((item) => item.battle_invitation?.status)).toEqual([
    undefined,
    "ACCEPTED",
  ]);
});

test("the server's copy tells a live invitation its state, which news then change", () => {
  const invitation = { id: "9", status: "PENDING", updated_at: "2026-01-01T11:00:00Z" };
  store().addNotification(notification({ battle_invitation: null }));
  store().addApiNotification(notification({ battle_invitation: invitation }));
  // The id is passed as a number though the invitation holds "9", so this also checks that ids are
  // compared as text.
  store().updateBattleInvitation(9, "CANCELLED", "2026-01-01T12:00:00Z");
  expect(store().notifications.map((item) => item.battle_invitation?.status)).toEqual(["CANCELLED"]);
});

test.each([
  [-30, "Just now"],
  [59, "Just now"],
  [61, "1 min ago"],
  [7200, "2 hours ago"],
  [86_400, "1 day ago"],
  [Number.NaN, ""],
])("timeAgo after %d seconds says %o", (elapsed, text) => {
  // With the clock fixed, the elapsed seconds are exact. A value of -30 puts the time half a
  // minute ahead, and NaN stands for an unreadable one.
  vi.spyOn(Date, "now").mockReturnValue(NOON * 1000);
  expect(timeAgo(NOON - elapsed, translator.t)).toBe(text);
});
