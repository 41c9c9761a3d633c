/*
 * Keeps the client's notification store in step with the server. Fetched pages are merged into the
 * store, and components read the notifications from there, not from the query's data. Marking and
 * deleting go to the server first, then to the store, and then invalidate the list. Declining an
 * invitation differs: its notification leaves the store before the server has deleted it, and a
 * set of dismissed ids keeps late answers from restoring it.
 */
import { useMutation, useQuery } from "@tanstack/react-query";
import { describeError } from "../../describeError";
import { parseMoment } from "../../format/date";
import { onSessionEnd } from "../../session/sessionEnd";
import { useNotificationStore } from "../../stores/notificationStore";
import { battleKeys } from "../battles/battleQueries";
import { battleService } from "../battles/battleService";
import type { ApiNotification } from "../battles/types";
import { invalidate } from "../invalidate";
import type { PageQuery } from "../page";
import type { NotificationInput } from "./types";

/**
 * Every page's key starts with this one, so a single invalidation reaches all pages.
 */
const notificationsKey = ["notifications-api"];

const store = useNotificationStore.getState;

/** All notifications that the store holds; a page of the kept ones is fetched into it. */
export function useNotifications(pageQuery: PageQuery = {}) {
  const { notifications, deleteNotification, deleteAllNotifications } = useNotificationStore();
  const { isLoading, error, refetch } = useQuery({
    queryKey: [...notificationsKey, pageQuery],
    // Taking the signal lets the query client abort this fetch, for instance when the list
    // unmounts. The request itself is not given the signal and runs on, hence the check after the
    // await.
    queryFn: async ({ signal }) => {
      const page = await battleService.getNotifications(pageQuery);
      // Merged here, once per answer: a cached page would bring back what was deleted since.
      if (!signal.aborted) addToStore(page.content);
      return page;
    },
  });
  const { mutate, isPending } = useMutation({
    mutationFn: (ids: string[]) => battleService.markNotificationsAsRead(ids),
    onSuccess: (_, ids) => {
      for (const id of ids) store().markAsRead(id);
      invalidate(notificationsKey);
    },
  });

  return {
    notifications,
    isLoading,
    error,
    refetch,
    markNotificationsAsRead: (ids: string[]) => mutate(ids),
    isMarkingAsRead: isPending,
    deleteNotification,
    deleteAllNotifications,
  };
}

/** What the user has dismissed: a list that was asked for before may still hold it. */
const dismissed = new Set<string>();
// Dismissals belong to one session and must not hide anything in the next.
onSessionEnd(() => dismissed.clear());

function addToStore(content: ApiNotification[]): void {
  for (const item of content) {
    if (!dismissed.has(item.id)) store().addApiNotification(toInput(item));
  }
}

/**
 * Turns the API's milliseconds into seconds. A date that cannot be read becomes NaN, which is near
 * to no other time, so isDuplicateNotification can then match such an item by its id alone.
 */
function toInput(item: ApiNotification): NotificationInput {
  return {
    id: item.id,
    title: item.title,
    message: item.message,
    userId: "current-user",
    battleId: item.battle_id,
    battleInvitationId: item.battle_invitation_id,
    battleCover: item.battle_cover,
    orderId: null,
    timestamp: (parseMoment(item.created_at)?.getTime() ?? Number.NaN) / 1000,
    priority: "NORMAL",
    data: null,
    isRead: item.is_read,
    concernType: item.concern_type,
    concernTrigger: item.concern_trigger,
    battle_invitation: item.battle_invitation,
  };
}

export function useDeleteNotification() {
  return useMutation({
    mutationFn: (id: string) => battleService.deleteNotification(id),
    // Runs only after the server has agreed; a failed deletion leaves the notification in the
    // store.
    onSuccess: (_, id) => {
      store().deleteNotification(id);
      invalidate(notificationsKey);
    },
  });
}

export function useDeleteAllNotifications() {
  return useMutation({
    mutationFn: () => battleService.deleteAllNotifications(),
    onSuccess: () => {
      store().deleteAllNotifications();
      invalidate(notificationsKey);
    },
  });
}

/** Declines a battle invitation; the notification that told of it goes with it. */
export function useDeclineInvitation() {
  return useMutation({
    mutationFn: async ({ battleId, notificationId }: { battleId: string; notificationId: string }) => {
      const invitation = await battleService.declineBattleInvitation(battleId);
      // If declining fails, the await above throws and the notification stays; it also stays when
      // the answer carries no id.
      if (invitation?.id) await removeNotification(notificationId);
      return invitation;
    },
    // The removal has been awaited by now, so the refetch does not overtake the deletion.
    onSuccess: () => invalidate(notificationsKey, battleKeys.lists),
  });
}

async function removeNotification(id: string): Promise<void> {
  // Noted before the request goes out: a page that arrives while the deletion is under way may
  // still contain this id, and addToStore skips it.
  dismissed.add(id);
  store().deleteNotification(id);
  try {
    await battleService.deleteNotification(id);
  } catch (error) {
    // The server may still hold the notification, so the next fetched page is allowed to bring it
    // back. The error goes no further, because the decline itself has succeeded.
    dismissed.delete(id);
    console.error("Failed to delete notification after declining invitation:", describeError(error));
  }
}
