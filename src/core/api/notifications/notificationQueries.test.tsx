/*
 * Runs the notification hooks with the real store and query client, while the battle service's
 * calls are mocked. Client and store live at module level and are shared by the tests, so both are
 * emptied before each one. The cases centre on timing: when a fetched page enters the store, and
 * what a declined invitation does to pages that are cached or still on their way.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { queryClient } from "../../queryClient";
import { clearUserData } from "../../session/sessionEnd";
import { useNotificationStore } from "../../stores/notificationStore";
import { battleService } from "../battles/battleService";
import type { ApiNotification } from "../battles/types";
import { useDeclineInvitation, useNotifications } from "./notificationQueries";

const kept: ApiNotification[] = ["n1", "n2"].map((id) => ({
  id,
  title: `Invitation ${id}`,
  message: "Join us",
  created_at: "2026-01-01T12:00:00.500Z",
  is_read: false,
  concern_trigger: "BATTLE_INVITE",
}));

/**
 * Reads the store itself, so it also works when no list is mounted.
 */
const ids = () => useNotificationStore.getState().notifications.map(({ id }) => id);

beforeEach(() => {
  queryClient.clear();
  // Ids of dismissed notifications also live at module level; one left over from an earlier test
  // would keep n1 out of the store.
  clearUserData();
  vi.spyOn(battleService, "getNotifications").mockImplementation(async () => ({
    content: [...kept],
    totalPages: 1,
    totalElements: kept.length,
  }));
});

test("a fetched page joins the store once, and is marked read there after the server has done so", async () => {
  const mark = vi.spyOn(battleService, "markNotificationsAsRead").mockResolvedValue("");
  const { result } = renderHook(useNotifications, { wrapper: Queries });
  await waitFor(() => expect(ids()).toEqual(["n1", "n2"]));
  // The store counts in seconds and keeps the fraction: 1,767,268,800,500 ms become
  // 1,767,268,800.5.
  expect(result.current.notifications[0]?.timestamp).toBe(1_767_268_800.5);

  act(() => result.current.markNotificationsAsRead(["n1", "n2"]));
  await waitFor(() => expect(useNotificationStore.getState().unreadCount).toBe(0));
  // Marking as read invalidates the list, which is then fetched again. Only once that has settled
  // does the check of the ids below show that the second answer added no doubles.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(mark).toHaveBeenCalledOnce();
  expect(ids()).toEqual(["n1", "n2"]);
});

test("a declined invitation does not come back with the cached page", async () => {
  const list = renderHook(useNotifications, { wrapper: Queries });
  await waitFor(() => expect(ids()).toHaveLength(2));
  // Unmounting leaves the page, n1 included, in the query cache.
  list.unmount();

  vi.spyOn(battleService, "declineBattleInvitation").mockResolvedValue({
    id: 9,
    status: "DECLINED",
    updated_at: "",
  });
  const remove = vi.spyOn(battleService, "deleteNotification").mockResolvedValue("");
  const { result } = renderHook(useDeclineInvitation, { wrapper: Queries });
  await act(() => result.current.mutateAsync({ battleId: "b1", notificationId: "n1" }));
  expect(remove).toHaveBeenCalledWith("n1");

  // This request never settles, so the list mounted next has only the cached page and the store to
  // draw on. That n1 stays away shows that a cached page is not merged again.
  vi.mocked(battleService.getNotifications).mockReturnValue(new Promise(() => {}));
  renderHook(useNotifications, { wrapper: Queries });
  expect(ids()).toEqual(["n2"]);
});

test("a dismissed invitation does not come back with a list that was asked for before", async () => {
  let answer = () => {};
  const page = { content: [...kept], totalPages: 1, totalElements: 2 };
  vi.mocked(battleService.getNotifications).mockReturnValue(
    new Promise((resolve) => {
      // A promise runs its executor at once, so answer already resolves this request before any
      // hook is rendered.
      answer = () => resolve(page);
    }),
  );
  vi.spyOn(battleService, "declineBattleInvitation").mockResolvedValue({
    id: 9,
    status: "DECLINED",
    updated_at: "",
  });
  // The deletion stays open, so n1 still counts as dismissed when the older list arrives.
  vi.spyOn(battleService, "deleteNotification").mockReturnValue(new Promise(() => {}));
  renderHook(useNotifications, { wrapper: Queries });
  const { result } = renderHook(useDeclineInvitation, { wrapper: Queries });
  act(() => result.current.mutate({ battleId: "b1", notificationId: "n1" }));
  // By the time the deletion is requested, the id has been noted as dismissed; answering sooner
  // would test a different order.
  await waitFor(() => expect(battleService.deleteNotification).toHaveBeenCalled());
  answer();
  await waitFor(() => expect(ids()).toEqual(["n2"]));
});

test("a notification that the server fails to delete does not fail the decline", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(battleService, "declineBattleInvitation").mockResolvedValue({
    id: 9,
    status: "DECLINED",
    updated_at: "",
  });
  vi.spyOn(battleService, "deleteNotification").mockRejectedValue(new Error("down"));
  const { result } = renderHook(useDeclineInvitation, { wrapper: Queries });
  // mutateAsync would reject here if the failed deletion were passed on.
  await act(() => result.current.mutateAsync({ battleId: "b1", notificationId: "n1" }));
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
});
