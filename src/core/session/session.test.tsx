import { QueryClientProvider } from "@tanstack/react-query";
import { render, waitFor } from "@testing-library/react";
import type { AxiosAdapter, InternalAxiosRequestConfig } from "axios";
import { AxiosError } from "axios";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { API_BASE } from "../../settings";
import type { User } from "../api/account/types";
import { apiClient } from "../http/apiClient";
import { queryClient } from "../queryClient";
import { StorageService } from "../storage/storageService";
import { useAlertStore } from "../stores/alertStore";
import { confirmLeavingApp } from "../stores/leavingAppStore";
import { useNavigationStore } from "../stores/navigationStore";
import { useNavigationGuard } from "../stores/unsavedChangesStore";
import { useUserStore } from "../stores/userStore";
import { AuthProvider } from "./AuthProvider";
import { hostedAuth } from "./hostedAuth";
import { adoptProfile, ensureFreshToken, logout, setAuth, startSession } from "./session";
import { onSessionEnd } from "./sessionEnd";
import { useSessionStore } from "./sessionStore";

/**
 * Hoisted because the mock's factory is lifted above the imports and may run before an ordinary
 * constant of this file is set.
 */
const device = vi.hoisted(() => new Map<string, string>());
/**
 * While false, only reads fail; writes, removals and the key list go on. That tells a storage that
 * cannot be read from one that is empty.
 */
let canRead = true;
vi.mock("../platform/secureStorage", () => ({
  SecureStorage: {
    get: async ({ key }: { key: string }) => {
      if (!canRead) throw new Error("unreadable");
      return { value: device.get(key) ?? null };
    },
    set: async ({ key, value }: { key: string; value: string }) => void device.set(key, value),
    remove: async ({ key }: { key: string }) => void device.delete(key),
    keys: async () => ({ keys: [...device.keys()] }),
  },
}));

vi.mock("./hostedAuth", () => ({ hostedAuth: vi.fn() }));

const ann = { id: 1, email: "ann@example.com", username: "ann" };
const navigate = vi.fn();

/** A back end that accepts one token and says what it was asked. */
let validToken = "fresh";
/**
 * Paths in the order of arrival, refused ones included. The start function empties it, so that a
 * test sees only its own requests.
 */
let asked: string[] = [];
/**
 * Whatever this resolves to becomes the body of a 200 answer; undefined becomes a 401, and a
 * rejection reaches the client as it is.
 */
let refresh: (config: InternalAxiosRequestConfig) => Promise<unknown> = async () => ({
  access_token: "fresh",
});

/**
 * Takes the place of the network only: the client's interceptors still run, so token, refusal and
 * repetition go their usual way.
 */
const backEnd: AxiosAdapter = async (config) => {
  const path = String(config.url).replace(`${API_BASE}/`, "");
  asked.push(path);
  const answer = (status: number, data: unknown) => ({ status, data, statusText: "", headers: {}, config });
  // An adapter has to reject by itself, as axios leaves the check of the status to it. The config
  // goes along because refreshAndRetry needs it to repeat the request.
  const refuse = (): never => {
    throw new AxiosError("refused", undefined, config, null, answer(401, null));
  };
  // Answered before the token is looked at, since a renewal is asked for precisely when the token
  // is no longer accepted.
  if (path === "auth/refresh") return answer(200, (await refresh(config)) ?? refuse());
  if (config.headers.get("Authorization") !== `Bearer ${validToken}`) refuse();
  // Other paths are echoed as the data, which lets a test see that an answer belongs to its
  // request.
  return answer(200, path === "profiles" ? ann : path);
};

/**
 * The record is stored first, because startSession reads it from there. A test changes validToken
 * only after this, or the requests of the start would be refused too.
 */
async function start(token: string) {
  await StorageService.setAuthData({ access_token: token, user: ann });
  render(
    <QueryClientProvider client={queryClient}>
      <AuthProvider>{null}</AuthProvider>
    </QueryClientProvider>,
  );
  void startSession();
  await waitFor(() => expect(useSessionStore.getState().accessToken).toBe(token));
  // Fetches set off by the sign-in must be over before the list is emptied, or they would turn up
  // among the test's own.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  asked = [];
}

const get = (path: string) => apiClient.get(`${API_BASE}/${path}`);

// Only Date is faked, so it stands still within a test while timeouts run in real time. Each test
// begins 60,000 ms after the former: a token renewed at T is then exactly 60,000 ms old, which is
// not less than JUST_RENEWED_MS, and may be renewed again.
beforeEach(() => {
  device.clear();
  queryClient.clear();
  useSessionStore.setState({ user: null, accessToken: null, isInitialized: false });
  useAlertStore.setState({ alerts: [] });
  useNavigationStore.setState({ navigate });
  navigate.mockReset();
  apiClient.defaults.adapter = backEnd;
  validToken = "fresh";
  refresh = async () => ({ access_token: "fresh" });
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The former test's renewals are long past.
  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 60_000 });
});

test("an expired token is renewed once, and the first refused request repeated", async () => {
  await start("fresh");
  validToken = "renewed";
  refresh = async () => ({ access_token: "renewed" });

  const outcomes = await Promise.allSettled([get("a"), get("b"), get("c")]);

  // The first refusal sets isRefreshing. The other two find it set, get no token from
  // refreshSession and fail with their own error.
  expect(outcomes.map(({ status }) => status)).toEqual(["fulfilled", "rejected", "rejected"]);
  expect(asked.filter((path) => path === "auth/refresh")).toHaveLength(1);
  // The renewal's answer names no user; withNews keeps the one in memory.
  expect(useSessionStore.getState()).toMatchObject({ accessToken: "renewed", user: ann });
  expect(useAlertStore.getState().alerts).toEqual([]);
});

test("a profile that no token opens is asked for once for each, and renews no further", async () => {
  await start("fresh");
  let renewals = 0;
  refresh = async () => ({ access_token: `renewal ${++renewals}` });
  validToken = "none";
  await expect(get("profiles")).rejects.toThrow("refused");
  await waitFor(() => expect(asked.length).toBeGreaterThan(3));
  // Real time for a surplus renewal to show itself, as there is no event to wait for.
  await new Promise((resolve) => setTimeout(resolve, 200));
  // The first three are the request, its renewal and its one repetition. The last comes from the
  // rendered app, not from the call above; its refusal meets a token renewed 0 ms ago, so no
  // second renewal follows.
  expect(asked).toEqual(["profiles", "auth/refresh", "profiles", "profiles"]);
});

// The 401 counts as a refusal, so refreshSession calls expireSession, which shows the alert and
// logs out.
test("a refused renewal ends the session with one alert", async () => {
  await start("fresh");
  validToken = "none";
  refresh = async () => undefined;

  await Promise.allSettled([get("a"), get("b")]);

  await waitFor(() => expect(useSessionStore.getState().accessToken).toBeNull());
  expect(useAlertStore.getState().alerts).toEqual([
    { header: "Session Expired", message: "Your session has expired. Please log in again." },
  ]);
  expect(navigate).toHaveBeenCalledExactlyOnceWith("/login");
});

test("a sign-in without a token is refused, and stores nothing", async () => {
  await expect(setAuth({ user: ann } as never, undefined as never)).rejects.toThrow("without a token");
  // The token is checked before the session number is raised or anything is written.
  expect([...device.keys()]).toEqual([]);
  expect(useSessionStore.getState().accessToken).toBeNull();
});

test("a renewal without a token ends the session; one without an answer lets go of it in time", async () => {
  await start("fresh");
  validToken = "none";
  // The spy lets the real timers through and only records them, so that the one of the renewal
  // limit can be found by its delay.
  const limit = vi.spyOn(globalThis, "setTimeout");
  refresh = () => new Promise(() => {});
  const request = get("a").catch(() => "refused");
  await waitFor(() => expect(asked).toContain("auth/refresh"));
  const [giveUp] = limit.mock.calls.find(([, delay]) => delay === 15_000) ?? [];
  // Fires the limit by hand instead of waiting 15 seconds. Its error has no response and is no
  // NoSessionError, which is why the session stands.
  giveUp?.();
  expect(await request).toBe("refused");
  expect(useSessionStore.getState().accessToken).toBe("fresh");

  // An answer did come this time, but it holds no token: that raises NoSessionError and ends the
  // session.
  refresh = async () => ({ message: "ok" });
  await get("b").catch(() => {});
  expect(useSessionStore.getState().accessToken).toBeNull();
  expect(await StorageService.getAuthData()).toBeNull();
});

// ensureFreshToken catches the refusal itself, so it never gets to expireSession as it would after
// a refused request.
test("a renewal ahead of need fails without consequence", async () => {
  await start("fresh");
  refresh = async () => undefined;
  expect(await ensureFreshToken()).toBe(false);
  expect(useSessionStore.getState().accessToken).toBe("fresh");
  expect(useAlertStore.getState().alerts).toEqual([]);
});

test("a renewal that ends after the logout brings nothing back", async () => {
  await start("fresh");
  validToken = "none";
  let answer: (record: unknown) => void = () => {};
  refresh = () =>
    new Promise((resolve) => {
      answer = resolve;
    });

  const request = get("a").catch(() => "refused");
  await waitFor(() => expect(asked).toContain("auth/refresh"));
  // The logout raises the session number while the renewal is pending; renew compares the numbers
  // when the answer comes and gives no token.
  await logout();
  answer({ access_token: "late" });

  expect(await request).toBe("refused");
  expect(useSessionStore.getState()).toMatchObject({ accessToken: null, user: null });
  expect(await StorageService.getAuthData()).toBeNull();
  expect(useAlertStore.getState().alerts).toEqual([]);
});

// The request carries Ann's token. With "fresh" accepted it is answered, with "ben" it is refused;
// either way its session has gone by then.
test.each([
  ["answer", "fresh"],
  ["refusal", "ben"],
])("a late %s to the former user's request touches nothing of the next one's", async (_, accepted) => {
  await start("fresh");
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  const send = vi.fn(async (config: InternalAxiosRequestConfig) => {
    await held;
    return backEnd(config);
  });
  apiClient.defaults.adapter = send;
  validToken = accepted;

  const request = get("slow");
  // The request must have left with Ann's token before she logs out, or it would not belong to the
  // former session.
  await waitFor(() => expect(send).toHaveBeenCalled());
  await logout();
  await setAuth({ access_token: "ben", user: { email: "ben@example.com" } }, "ben");
  release();

  await expect(request).rejects.toThrow("canceled");
  // A renewal here would be one of Ben's session, caused by a refusal of Ann's token.
  expect(asked).not.toContain("auth/refresh");
});

test("a token that another tab has renewed is taken over, and renewed here when its time comes", async () => {
  await start("fresh");
  validToken = "theirs";
  apiClient.defaults.adapter = async (config) => {
    const isFirst = !asked.includes("a");
    // Stored while the request is under way, so the refused token is "fresh" but the record
    // already holds "theirs". refreshSession then hands out the stored token without asking the
    // back end.
    if (isFirst) await StorageService.setAuthData({ access_token: "theirs", user: ann });
    return backEnd(config);
  };
  expect((await get("a")).data).toBe("a");
  expect(asked).not.toContain("auth/refresh");
  expect(useSessionStore.getState().accessToken).toBe("theirs");

  await StorageService.setAuthData({ access_token: "theirs too", user: ann });
  validToken = "ours";
  refresh = async () => ({ access_token: "ours" });
  expect((await get("b")).data).toBe("b");
});

// Neither case is a refusal to isRefusal: without a response the status counts as 0, and 503 lies
// outside 400 to 499.
test.each<[string, (config: InternalAxiosRequestConfig) => Error]>([
  ["a lost connection", (config) => new AxiosError("Network Error", "ERR_NETWORK", config)],
  [
    "a failing server",
    (config) =>
      new AxiosError("down", undefined, config, null, {
        status: 503,
        data: null,
        statusText: "",
        headers: {},
        config,
      }),
  ],
])("%s during the renewal leaves the session as it is", async (_, failure) => {
  await start("fresh");
  validToken = "none";
  refresh = (config) => Promise.reject(failure(config));
  await expect(get("a")).rejects.toThrow();
  expect(useSessionStore.getState().accessToken).toBe("fresh");
  expect(useAlertStore.getState().alerts).toEqual([]);
});

/**
 * A channel does not hear its own messages, so a second one of the same name plays the other tab.
 * The message is empty: the news is in the storage.
 */
const otherTab = new BroadcastChannel("session");
const hear = () => otherTab.postMessage(null);
afterAll(() => otherTab.close());

test("a refused request is not repeated with the token of another tab's new user", async () => {
  await start("fresh");
  validToken = "ben";
  apiClient.defaults.adapter = async (config) => {
    await StorageService.setAuthData({ access_token: "ben", user: { id: 2, email: "ben@example.com" } });
    return backEnd(config);
  };
  await expect(get("a")).rejects.toThrow("refused");
  // The stored id 2 differs from Ann's 1, so refreshSession gives no token and the request is not
  // sent again under Ben's name.
  expect(asked).toEqual(["a"]);
  expect(useSessionStore.getState().user).toEqual(ann);
});

test("another tab's renewal and its user's new address leave the user here signed in", async () => {
  await start("fresh");
  validToken = "theirs";
  // Both records know the id, which decides before the email does: 1 equals 1, so the changed
  // address does not make this another user.
  await StorageService.setAuthData({ access_token: "theirs", user: { id: 1, email: "ann@new.example" } });
  hear();
  await waitFor(() => expect(useSessionStore.getState().accessToken).toBe("theirs"));
  expect(useSessionStore.getState().user).toMatchObject({ username: "ann" });
  expect(navigate).not.toHaveBeenCalled();
});

/**
 * A browser sets persisted on this event when it restores a page from memory instead of loading
 * it.
 */
const comeBack = () => window.dispatchEvent(Object.assign(new Event("pageshow"), { persisted: true }));

test.each<[string, () => unknown]>([
  ["that tells of it", hear],
  ["that was not heard, once the page comes back from the browser's memory", comeBack],
  ["that was not heard, once a request is refused", () => get("a").catch(() => {})],
])("another tab's logout and sign-in are followed: one %s", async (_, follow) => {
  await start("fresh");
  queryClient.setQueryData(["secret"], "of Ann");
  validToken = "none";

  // A failed read must not pass for a logout. The short wait below gives a wrong one time to
  // happen.
  canRead = false;
  await follow();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(useSessionStore.getState().accessToken).toBe("fresh");

  canRead = true;
  // Clears the storage without a message to the other tabs, which leaves the way under test as the
  // one by which the logout is noticed.
  await StorageService.clearAuth();
  follow();
  await waitFor(() => expect(useSessionStore.getState().accessToken).toBeNull());
  expect(navigate).toHaveBeenCalledExactlyOnceWith("/login");
  expect(queryClient.getQueryData(["secret"])).toBeUndefined();

  validToken = "ben";
  await StorageService.setAuthData({ access_token: "ben", user: { email: "ben@example.com" } });
  // With no token in memory there is no former user to leave, so the stored record is simply taken
  // over.
  hear();
  await waitFor(() => expect(useSessionStore.getState().accessToken).toBe("ben"));
});

test("a social renewal that ends after the logout leaves no tokens behind", async () => {
  let answer = () => {};
  const getSession = vi.fn(
    () =>
      new Promise((resolve) => {
        answer = () => {
          // Imitates the hosted sign-in storing its tokens as it answers, after the logout has
          // emptied the device. The renewal has to clear them again.
          device.set("sb-quellors-auth", "late");
          resolve({ data: { session: { access_token: "late", user: {} } }, error: null });
        };
      }),
  );
  vi.mocked(hostedAuth).mockResolvedValue({ getSession } as never);
  await start("fresh");
  // The third argument marks the session as social, which sends its renewal through getSession
  // instead of auth/refresh.
  await setAuth({ access_token: "fresh", user: ann }, "fresh", true);
  validToken = "none";

  const request = get("a").catch(() => "refused");
  await vi.waitFor(() => expect(getSession).toHaveBeenCalled());
  await logout();
  answer();

  expect(await request).toBe("refused");
  expect([...device.keys()]).toEqual([]);
  expect(useSessionStore.getState().accessToken).toBeNull();
});

test("a profile fetched with an earlier token is dropped", async () => {
  await start("fresh");
  // The session holds "fresh", not "earlier", so adoptProfile returns before it touches the memory
  // or the stored record.
  await adoptProfile({ ...ann, username: "late" } as User, "earlier");
  expect(useSessionStore.getState().user).toEqual(ann);
  expect((await StorageService.getAuthData())?.user).toEqual(ann);
});

test("a full device keeps nothing of the former user either", async () => {
  await start("fresh");
  queryClient.setQueryData(["secret"], "of Ann");
  // With each write failing, the former user's entry can only go by being removed, not by being
  // overwritten with an empty one.
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("Full", "QuotaExceededError");
  });
  // One failing part must not keep the others from being cleared. It stays registered for the next
  // test too, as there is no way to take it out.
  onSessionEnd(() => {
    throw new Error("a part that fails");
  });
  const followed = vi.fn();
  otherTab.onmessage = followed;

  await logout();

  expect(useUserStore.getState().user).toBeNull();
  expect(localStorage.getItem("user-storage")).toBeNull();
  expect(queryClient.getQueryData(["secret"])).toBeUndefined();
  await waitFor(() => expect(followed).toHaveBeenCalled());
});

test("a logout leaves nothing of the user", async () => {
  await start("fresh");
  // Without this wait the user store might still be empty, and finding it empty after the logout
  // would prove nothing.
  await waitFor(() => expect(useUserStore.getState().user).toEqual(ann));
  const prompt = useUserStore.getState().openNameModal();
  // A second call while the prompt is open gets the same promise, so one answer settles both.
  expect(useUserStore.getState().openNameModal()).toBe(prompt);
  const isLeaving = confirmLeavingApp();
  useNavigationGuard.setState({ hasUnsavedChanges: true });

  await logout();

  // Open questions are answered with false by the logout; code that awaits them would hang
  // otherwise.
  expect(await prompt).toBe(false);
  expect(await isLeaving).toBe(false);
  expect(useNavigationGuard.getState().hasUnsavedChanges).toBe(false);
  expect(useUserStore.getState().user).toBeNull();
  expect(localStorage.getItem("user-storage")).toBeNull();
  // Queries may stay in the cache as long as they hold no data.
  expect(
    queryClient
      .getQueryCache()
      .getAll()
      .filter((query) => query.state.data),
  ).toEqual([]);
  expect([...device.keys()]).toEqual([]);
});
