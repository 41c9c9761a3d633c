/*
 * Shows the newest notifications as cards, under a choice between all and unread ones. The list
 * component holds the filter and the requests; the cards hold no state and report back through
 * onSeen, onDismiss and onDelete. What is fetched passes through visibleNotifications before it is
 * shown, so the list can be empty although the server sent something. Declining and deleting take
 * the pressed button away with its card, which is why focus moves to the list before either
 * request starts. Their failures end in a toast.
 */
import { Bell, Trash2 } from "lucide-react";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import {
  useDeclineInvitation,
  useDeleteNotification,
  useNotifications,
} from "../../core/api/notifications/notificationQueries";
import type { StoredNotification } from "../../core/api/notifications/types";
import { timeAgo } from "../../core/format/timeAgo";
import { useNotificationStore } from "../../core/stores/notificationStore";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Picture } from "../../ui/Picture/Picture";
import { tellFailed } from "./tellFailed";
import "./NotificationList.css";
import { NEWEST_NOTIFICATIONS, type NotificationFilter, visibleNotifications } from "./visibleNotifications";

interface NotificationListProps {
  /** Stands where there are none. */
  emptyText?: string;
}

/** The user's notifications under their two filters. */
export function NotificationList({ emptyText }: NotificationListProps) {
  const { t } = useTranslation();
  const [filter, setFilter] = useState<NotificationFilter>("all");
  // One page is asked for, and the filter works on that page in the client: changing it sends no
  // new request.
  const { notifications, isLoading, error, refetch, markNotificationsAsRead } =
    useNotifications(NEWEST_NOTIFICATIONS);
  // This count comes from the store and not from the cards, so it need not equal the number of
  // cards under the unread filter.
  const unreadCount = useNotificationStore((store) => store.unreadCount);
  // While a deletion runs, its variables hold the id it was called with, which lets the list
  // disable the button of that card alone.
  const deletion = useDeleteNotification();
  // One pending flag serves the whole list: while one invitation is being declined, the dismiss
  // buttons of all cards are disabled.
  const { mutate: decline, isPending: isDeclining } = useDeclineInvitation();
  const shown = visibleNotifications(notifications, filter);
  // The list has tabIndex -1, so that a script can focus it while the Tab key passes it by.
  const list = useRef<HTMLUListElement>(null);
  // The button just pressed goes with its card: the list keeps the focus.
  const keepFocus = () => list.current?.focus({ preventScroll: true });
  const onError = (error: Error) => tellFailed(error, t);
  const filters = [
    { id: "all", label: t("notifications.filters.all") },
    { id: "unread", label: `${t("notifications.filters.unread")} (${unreadCount})` },
  ] as const;

  // With no card to show, the order of the cases counts: loading comes first, then a failure, then
  // the empty text. The failure needs notifications itself to be empty. If 3 were fetched and the
  // filter hides them all, the empty text stands there even when a later fetch has failed.
  return (
    <div className="notification-list">
      <div className="tabs">
        {filters.map(({ id, label }) => (
          <button
            key={id}
            type="button"
            className="tabs__tab"
            aria-pressed={filter === id}
            data-selected={filter === id || undefined}
            onClick={() => setFilter(id)}
          >
            {label}
          </button>
        ))}
      </div>
      <ul ref={list} tabIndex={-1} className="notification-list__cards">
        {shown.length === 0 && (
          <li className="notification-list__none">
            {isLoading ? (
              <Loading />
            ) : error && notifications.length === 0 ? (
              <LoadFailure message={t("common.unknownError")} onRetry={refetch} />
            ) : (
              emptyText && <p className="notification-list__empty">{emptyText}</p>
            )}
          </li>
        )}
        {shown.map((item) => (
          <NotificationCard
            key={item.id}
            item={item}
            isDeclining={isDeclining}
            isDeleting={deletion.isPending && deletion.variables === item.id}
            onSeen={() => !item.isRead && markNotificationsAsRead([item.id])}
            onDismiss={() => {
              // Only an invitation to a battle can be declined; without an id there is nothing to
              // send, and focus stays where it is.
              if (!item.battleId) return;
              keepFocus();
              decline({ battleId: item.battleId, notificationId: item.id }, { onError });
            }}
            onDelete={() => {
              keepFocus();
              deletion.mutate(item.id, { onError });
            }}
          />
        ))}
      </ul>
    </div>
  );
}

/** Cards to come. */
function Loading() {
  // The hidden text is what a screen reader announces through the status role; the three grey
  // cards only hold the place.
  const { t } = useTranslation();
  return (
    <div role="status">
      <span className="visually-hidden">{t("common.loading")}</span>
      {[1, 2, 3].map((card) => (
        <div key={card} className="notification">
          <div className="notification__cover skeleton" />
          <div className="notification__waiting skeleton" />
        </div>
      ))}
    </div>
  );
}

/**
 * The card gets its callbacks already bound to its item, so none of them takes an id.
 */
interface NotificationCardProps {
  item: StoredNotification;
  isDeclining: boolean;
  isDeleting: boolean;
  /**
   * May be called many times for one card, by pointer, click and focus. The list ignores the call
   * once the item is read.
   */
  onSeen: () => void;
  onDismiss: () => void;
  onDelete: () => void;
}

function NotificationCard({
  item,
  isDeclining,
  isDeleting,
  onSeen,
  onDismiss,
  onDelete,
}: NotificationCardProps) {
  // Focus counts as seen only where it is visible, as with the keyboard. This also catches focus
  // on a button inside the card, since React's onFocus bubbles. An item with actions but no
  // invitation status is treated as PENDING and so keeps its dismiss button.
  const { t } = useTranslation();
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard marks it read by its focus
    <li
      className="notification"
      data-unread={!item.isRead || undefined}
      onPointerEnter={onSeen}
      onClick={onSeen}
      onFocus={({ target }) => target.matches(":focus-visible") && onSeen()}
    >
      <Picture
        className="notification__cover"
        src={item.battleCover}
        alt="battle"
        fallback={
          <span className="notification__cover">
            <Bell className="icon" aria-hidden />
          </span>
        }
      />
      <div className="notification__text">
        <h3 className="notification__title">
          <bdi>{item.title}</bdi>
        </h3>
        <p>{item.content}</p>
        <time className="notification__time">{timeAgo(item.timestamp, t)}</time>
        {item.actions && (
          <InvitationActions
            status={item.battle_invitation?.status ?? "PENDING"}
            label={item.actions.dismiss}
            isDeclining={isDeclining}
            onDismiss={onDismiss}
          />
        )}
      </div>
      <IconButton
        className="notification__delete"
        label={`${t("community.community.delete")}: ${item.title}`}
        disabled={isDeleting}
        onPress={onDelete}
      >
        <Trash2 className="icon" aria-hidden />
      </IconButton>
    </li>
  );
}

/**
 * PENDING is not here because it gets a button instead of a tag.
 */
const STATUS_KEYS = {
  ACCEPTED: "notifications.invitationStatus.accepted",
  DECLINED: "notifications.invitationStatus.declined",
  CANCELLED: "notifications.invitationStatus.cancelled",
} as const;

interface InvitationActionsProps {
  status: string;
  label: string;
  isDeclining: boolean;
  onDismiss: () => void;
}

function InvitationActions({ status, label, isDeclining, onDismiss }: InvitationActionsProps) {
  const { t } = useTranslation();
  if (status === "PENDING") {
    return (
      <Button variant="quiet" size="md" disabled={isDeclining} onPress={onDismiss}>
        {label}
      </Button>
    );
  }
  // status is any string, so the cast promises more than is known: a status without an entry gives
  // undefined, and nothing is shown.
  const key = STATUS_KEYS[status as keyof typeof STATUS_KEYS];
  return key ? <p className="tag">{t(key)}</p> : null;
}
