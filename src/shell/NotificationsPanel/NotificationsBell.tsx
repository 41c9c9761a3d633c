/*
 * Shows a bell with the unread count from the notification store, and mounts the lazily loaded
 * panel below it while it is open. Closing the panel unmounts it.
 */
import { Bell } from "lucide-react";
import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { NEWEST_NOTIFICATIONS } from "../../account/notifications/visibleNotifications";
import { useNotifications } from "../../core/api/notifications/notificationQueries";
import { lazyPart } from "../../core/lazyPart";
import { useNotificationStore } from "../../core/stores/notificationStore";
import { IconButton } from "../../ui/IconButton/IconButton";
import "../../ui/IconButton/IconButton.css";

const NotificationsPanel = lazyPart(() => import("./NotificationsPanel"));

/** The count of unread notifications, which open below. */
export function NotificationsBell() {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const unreadCount = useNotificationStore((store) => store.unreadCount);
  // Called to run the query while the bell is mounted. Its result is not read here, as the count
  // comes from the store.
  useNotifications(NEWEST_NOTIFICATIONS);
  // The label keeps the exact count where the badge is capped: 120 unread are read out as "(120)"
  // and shown as "99+", while 99 is shown as it is. At 0 both leave the number out.
  const name = t("menu.notification");
  return (
    <>
      <IconButton
        label={unreadCount > 0 ? `${name} (${unreadCount})` : name}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
      >
        <Bell className="icon" aria-hidden />
        {unreadCount > 0 && (
          <span className="count icon-button__count">{unreadCount > 99 ? "99+" : unreadCount}</span>
        )}
      </IconButton>
      <Suspense>{isOpen && <NotificationsPanel onClose={() => setIsOpen(false)} />}</Suspense>
    </>
  );
}
