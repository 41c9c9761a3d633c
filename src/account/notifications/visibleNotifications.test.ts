/*
 * Checks both filters on five notifications made by the store's own converter.
 */
import { expect, test } from "vitest";
import { toStoredNotification } from "../../core/stores/notificationStore";
import { visibleNotifications } from "./visibleNotifications";

const notification = (id: string, title: string, message = "", isRead = false) =>
  toStoredNotification({ id, title, message, isRead, userId: 1, timestamp: 0, priority: "NORMAL" });

test("shows what is not about money, unread ones alone on request", () => {
  const notifications = [
    notification("1", "Deposit received"),
    notification("2", "Hello", "Your Wallet is ready"),
    notification("3", "Markets", "A well balanced week"),
    notification("4", "Starts soon", "", true),
    notification("5", "Trade with", "draw a line"),
  ];
  // 3 goes because "balanced" contains "balance". 5 stays: title and message are joined with a
  // space, so "with" and "draw" do not become "withdraw". 4 is read and drops out under unread.
  expect(visibleNotifications(notifications, "all").map(({ id }) => id)).toEqual(["4", "5"]);
  expect(visibleNotifications(notifications, "unread").map(({ id }) => id)).toEqual(["5"]);
});
