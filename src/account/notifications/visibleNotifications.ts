/*
 * Picks the notifications to list, by read state and by words in their text.
 */
import type { StoredNotification } from "../../core/api/notifications/types";

/**
 * Sought as parts of words in lowercased text, so entries must be lower case; "refund" also
 * catches "Refunded".
 */
const MONEY_NOTIFICATION_WORDS = [
  "deposit",
  "withdraw",
  "withdrawal",
  "payout",
  "payment",
  "balance",
  "charge",
  "refund",
  "wallet",
];

/** How many the client shows. */
export const NEWEST_NOTIFICATIONS = { page: 0, size: 50 };

export type NotificationFilter = "all" | "unread";

/** Without those about money, whose pages the client leaves out. */
export function visibleNotifications(
  notifications: readonly StoredNotification[],
  filter: NotificationFilter,
): StoredNotification[] {
  return notifications.filter(({ title, content, isRead }) => {
    // The space keeps the title's end and the content's start from forming a word together.
    const text = `${title ?? ""} ${content ?? ""}`.toLowerCase();
    return !(filter === "unread" && isRead) && !MONEY_NOTIFICATION_WORDS.some((word) => text.includes(word));
  });
}
