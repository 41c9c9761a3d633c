/*
 * Sets the notification list in its page frame, without an empty text.
 */
import { NotificationList } from "./NotificationList";
import "./NotificationsPage.css";

export function NotificationsPage() {
  return (
    <div className="notifications-page">
      <NotificationList />
    </div>
  );
}
