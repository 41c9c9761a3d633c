/*
 * Drives the shared query client through failures, a lost connection and a pending mutation, and
 * checks what the rest of the app gets to see of each. Requests of the first test go through
 * HttpService to an axios adapter that rejects, and the client's cache listener marks the failed
 * request, which decides whether navigate is called. The tests share one client and one navigate
 * mock that is not cleared between them, so pages use their own query keys and the order of the
 * loads matters.
 */
import { MutationObserver, notifyManager, onlineManager, QueryObserver } from "@tanstack/react-query";
import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from "axios";
import { beforeEach, expect, test, vi } from "vitest";
import { apiClient } from "./http/apiClient";
import { HttpService } from "./http/httpService";
import { queryClient } from "./queryClient";
import { useNavigationStore } from "./stores/navigationStore";

const navigate = vi.fn();

beforeEach(() => {
  useNavigationStore.setState({ navigate });
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

/**
 * Without a status the error carries no response, as when the server was never reached; with one,
 * the response holds just the status and the config.
 */
const failing = (status?: number) => async (config: InternalAxiosRequestConfig) => {
  const response = status && ({ status, config } as AxiosResponse);
  throw new AxiosError("down", undefined, config, null, response || undefined);
};

/** Opens a page whose answer takes two requests. */
async function load(queryKey: string[], isLeft = false) {
  const http = new HttpService();
  // Both requests fail on both attempts, so one page produces several failures that may lead to
  // one navigation at most.
  const queryFn = () => Promise.all([http.get("lists"), http.get("more")]);
  const page = new QueryObserver(queryClient, { queryKey, queryFn, retryDelay: 10, retry: 1 });
  const leave = page.subscribe(() => {});
  // Leaving before the answer makes the query inactive, so its failure has nobody waiting for it.
  if (isLeft) leave();
  await vi.waitFor(() => expect(queryClient.isFetching()).toBe(0));
  // A further second on the fake clock lets late timers fire before the caller looks at navigate.
  await vi.advanceTimersByTimeAsync(1000);
  leave();
}

test("a failure ends no visit, unless somebody waits for the answer", async () => {
  // An update time of 1 makes the data far older than the stale time of 60,000 ms, so opening the
  // page really sends a refresh.
  queryClient.setQueryData(["held"], "on screen", { updatedAt: 1 });
  for (const status of [500, 429, undefined]) {
    apiClient.defaults.adapter = failing(status);
    await load(["held"]);
    await load(["left", String(status)], true);
  }
  expect(queryClient.getQueryState(["held"])).toMatchObject({ data: "on screen", status: "error" });
  expect(queryClient.getQueryState(["left", "500"])).toMatchObject({ status: "error" });
  // Leaving had cut off what this page waited for.
  window.dispatchEvent(Object.assign(new Event("pageshow"), { persisted: true }));
  await load(["cut off"]);
  expect(navigate).not.toHaveBeenCalled();

  // The adapter of the loop's last round, which fails without a response, is still in place here.
  await load(["first load"]);
  expect(navigate).toHaveBeenCalledExactlyOnceWith("/error?error=UNKNOWN_ERROR");
});

test("without a connection a list fails instead of counting as empty, and comes with the next one", async () => {
  onlineManager.setOnline(false);
  // Mounting ties the client to onlineManager; without it, going online would refetch nothing.
  queryClient.mount();
  const queryFn = vi.fn().mockRejectedValueOnce(new Error("no connection")).mockResolvedValue(["a battle"]);
  const list = new QueryObserver(queryClient, { queryKey: ["list"], queryFn, retry: false });
  const stop = list.subscribe(() => {});
  await vi.waitFor(() => expect(list.getCurrentResult().isError).toBe(true));
  onlineManager.setOnline(true);
  await vi.waitFor(() => expect(list.getCurrentResult().data).toEqual(["a battle"]));
  stop();
  queryClient.unmount();
});

test("a change is under way for all who watch it before another press can come", async () => {
  // The promise never settles, so the mutation stays pending for as long as the test looks.
  const change = new MutationObserver(queryClient, { mutationFn: () => new Promise(() => {}) });
  const watch = vi.fn();
  // As the hooks do it.
  change.subscribe(notifyManager.batchCalls(watch));
  void change.mutate();
  // One microtask is all the watcher gets: a notification scheduled with a timer would come too
  // late for the assertion.
  await Promise.resolve();
  expect(watch).toHaveBeenLastCalledWith(expect.objectContaining({ isPending: true }));
});
