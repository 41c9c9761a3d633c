/*
 * Sends messages through simulated sockets to the presence channel and checks what they do to the
 * balance, toasts, notifications, cached queries and session. `start` mounts two holders and opens
 * their shared socket; a test then feeds the newest socket and reads the stores. The stores live
 * outside the components and outlast a test, so `beforeEach` ends the old session and prepares
 * them anew.
 */
import { render } from "@testing-library/react";
import { StrictMode } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { isOpen, last, pass, signIn, sockets, startConnections } from "../../testing/connections";
import type { User } from "../api/account/types";
import { queryClient } from "../queryClient";
import { clearPreviousSessionId, savePreviousSessionId } from "../session/previousSession";
import { logout } from "../session/session";
import { useSessionStore } from "../session/sessionStore";
import { StorageKey, StorageService } from "../storage/storageService";
import { useNotificationStore } from "../stores/notificationStore";
import { useToastStore } from "../stores/toastStore";
import { useUserStore } from "../stores/userStore";
// The hook loads it on demand: on a busy machine that alone could take the first test's time.
import "./presence";
import { usePresenceSocket } from "./usePresenceSocket";

/**
 * `vi.mock` is moved above the imports, so its factory can use this map only because `vi.hoisted`
 * creates it just as early.
 */
const device = vi.hoisted(() => new Map<string, string>());
vi.mock("../platform/secureStorage", () => ({
  SecureStorage: {
    get: async ({ key }: { key: string }) => ({ value: device.get(key) ?? null }),
    set: async ({ key, value }: { key: string; value: string }) => void device.set(key, value),
    remove: async ({ key }: { key: string }) => void device.delete(key),
    keys: async () => ({ keys: [...device.keys()] }),
  },
}));

const BATTLES = ["battles", "battles-infinite"];
const WALLET = ["walletStats", "walletPeriodStats", "wallet-history"];

let invalidated: unknown[];

/**
 * Shows nothing: mounting it takes hold of the socket and unmounting it lets go.
 */
function Holder() {
  usePresenceSocket();
  return null;
}

const toasts = () => useToastStore.getState().toasts.map(({ header, message }) => `${header}: ${message}`);
const notifications = () => useNotificationStore.getState().notifications;

async function start() {
  const page = render(
    <StrictMode>
      <Holder />
      <Holder />
    </StrictMode>,
  );
  // The socket code is loaded on demand, so there may be no socket yet: the callback throws until
  // there is one to open, and is tried again for up to 5 s.
  await vi.waitFor(async () => {
    await pass(0);
    last(sockets).open();
  }, 5000);
  return page;
}

beforeEach(async () => {
  // The session of the test before ends first, so that its pending logout or its toasts cannot
  // reach into this one.
  await logout();
  startConnections();
  // Forced logouts are compared with this id, which is held as text.
  await StorageService.set(StorageKey.SESSION_ID, "41");
  useToastStore.setState({ toasts: [] });
  // This store holds the balance that is shown; whether a balance message is meant for the user is
  // decided by the user in the session store.
  useUserStore.setState({ user: { userId: "ann", balance: 10 } as User });
  invalidated = [];
  // Nothing is fetched: only the first part of each key is noted, which is enough to tell the
  // queries apart.
  vi.spyOn(queryClient, "invalidateQueries").mockImplementation(async (filters) => {
    invalidated.push(filters?.queryKey?.[0]);
  });
});

// The last item of a row names only what differs from the defaults in the expectation below. A
// balance of 0 must be taken like any other number, while the text "25" must not be converted.
test.each([
  ["a balance", { type: "user_balance", userId: "ann", balance: 25 }, { balance: 25, refreshed: WALLET }],
  ["a balance of 0", { type: "user_balance", userId: "ann", balance: 0 }, { balance: 0, refreshed: WALLET }],
  ["another user's balance", { type: "user_balance", userId: "ben", balance: 25 }, {}],
  ["a balance that is no number", { type: "user_balance", userId: "ann", balance: "25" }, {}],
  [
    "a joined battle",
    { concernTrigger: "BATTLE_JOIN", title: "New rival", message: "Ben has joined" },
    { toasts: ["New rival: Ben has joined"], stored: ["New rival"], refreshed: BATTLES },
  ],
  [
    "the results of a battle",
    { concernTrigger: "BATTLE_RESULTS", battleId: "b1", title: "Over", message: "The prizes are out" },
    { toasts: ["Over: The prizes are out"], stored: ["Over"], refreshed: [...BATTLES, "battle-ranking"] },
  ],
  [
    "a deposit with a text for the toast",
    { concernTrigger: "DEPOSIT_SUCCESS", title: "Deposit", message: "Long text", popupMessage: "Short" },
    { toasts: ["Deposit: Short"], stored: ["Deposit"], refreshed: WALLET },
  ],
  [
    "any other notification",
    { concernTrigger: "TIER_UPGRADE", title: "Gold", message: "Well fought" },
    { toasts: ["Gold: Well fought"], stored: ["Gold"] },
  ],
  [
    "a notification with objects for its texts",
    { concernTrigger: "TIER_UPGRADE", title: { en: "Gold" }, message: {}, popupMessage: {} },
    { toasts: [": "], stored: [""] },
  ],
  ["an unknown message", { type: "news", title: "Hello" }, {}],
  ["no JSON", "hello", {}],
])("%s", async (_, message, effects: Record<string, unknown>) => {
  await start();
  last(sockets).receive(message);
  // A row with `{}` thus expects the balance to stay at 10 and the three lists to stay empty.
  expect({
    balance: useUserStore.getState().user?.balance,
    toasts: toasts(),
    stored: notifications().map(({ title }) => title),
    refreshed: invalidated,
  }).toEqual({ balance: 10, toasts: [], stored: [], refreshed: [], ...effects });
});

test("the same notification twice gives two toasts and one entry", async () => {
  await start();
  // The ids differ while the texts are the same, so the store must recognise the repetition by
  // something other than the id. The first entry stays.
  for (const id of ["n1", "n2"]) {
    last(sockets).receive({ id, concernTrigger: "BATTLE_START", title: "Go", message: "It has begun" });
  }
  expect(toasts()).toHaveLength(2);
  expect(notifications().map(({ id }) => id)).toEqual(["n1"]);
});

test("an invitation's new status reaches the one entry that the live and the server's copy share", async () => {
  await start();
  const invitation = { id: "i1", status: "PENDING", updated_at: "then" };
  const told = { title: "Join", message: "Now", battleInvitationId: "i1", concernTrigger: "BATTLE_INVITE" };
  // This copy has no id and is stored without its invitation; the copy added next brings the
  // invitation, and both must end up in one entry.
  last(sockets).receive({ ...told, battle_invitation: invitation });
  useNotificationStore.getState().addApiNotification({
    ...told,
    id: "n1",
    userId: "ann",
    timestamp: Date.now() / 1000,
    priority: "NORMAL",
    isRead: false,
    battle_invitation: invitation,
  });
  const update = { type: "battle_invitation_update", invitationId: "i1", status: "EXPIRED" };
  // Without `updatedAt` the update is dropped, so the invitation is still PENDING.
  last(sockets).receive(update);
  expect(notifications().map((item) => item.battle_invitation)).toEqual([invitation]);
  last(sockets).receive({ ...update, updatedAt: "now" });
  expect(notifications()[0]?.battle_invitation).toEqual({ id: "i1", status: "EXPIRED", updated_at: "now" });
});

test("all holders share one socket, and the last one closes it", async () => {
  const page = await start();
  // Two holders, mounted in strict mode, have made a single connection.
  expect(sockets.map(({ url }) => url)).toEqual(["ws://localhost:4100/ws/presence?token=ann"]);
  // One holder leaves and the other stays, so the socket must stay open.
  page.rerender(
    <StrictMode>
      <Holder />
    </StrictMode>,
  );
  await pass(0);
  expect(sockets.filter(isOpen)).toHaveLength(1);
  page.unmount();
  // The presence channel has no time to linger, so the socket closes without any wait.
  await pass(0);
  expect(sockets.filter(isOpen)).toHaveLength(0);
});

test("a return to the foreground reconnects, at most once in 5 s", async () => {
  await start();
  // Each pair is the wait before the event and the number of sockets made by then. The first
  // return reconnects at once, the one 2000 ms later is too early, and after 3000 ms more the full
  // 5000 have passed.
  for (const [wait, expected] of [
    [0, 2],
    [2000, 2],
    [3000, 3],
  ] as const) {
    await pass(wait);
    window.dispatchEvent(new Event("app:foreground"));
    await pass(0);
    expect(sockets).toHaveLength(expected);
    last(sockets).open();
  }
  // Three were made, and each reconnection has closed the socket before it.
  expect(sockets.filter(isOpen)).toHaveLength(1);
});

test("a forced logout of this session shows why, then ends it", async () => {
  await start();
  // The number 41 must match the stored text "41".
  last(sockets).receive({ concernTrigger: "FORCE_LOGOUT", sessionId: 41 });
  await pass(1499);
  expect(toasts()).toEqual([
    "Session Expired: You have been logged out because you logged in on another device.",
  ]);
  // The socket closes with the toast, while the session lasts until 1500 ms are over.
  expect(isOpen(last(sockets))).toBe(false);
  expect(useSessionStore.getState().accessToken).toBe("ann");
  await pass(1);
  expect(useSessionStore.getState().accessToken).toBeNull();
  // The toast that gives the reason outlasts the logout, unlike those of ordinary notifications.
  expect(toasts()).toHaveLength(1);
});

test("a forced logout spares whoever has signed in since", async () => {
  await start();
  last(sockets).receive({ concernTrigger: "FORCE_LOGOUT", sessionId: "41" });
  // Lets the stored id be read, so that the logout timer is already running when the user logs out
  // by hand.
  await pass(0);
  await logout();
  signIn("ben");
  // Longer than the 1500 ms of the timer, which would have ended ben's session had the first
  // logout not cleared it.
  await pass(2000);
  expect(useSessionStore.getState().accessToken).toBe("ben");
});

// The stored id is "41", so "42" names another session; a message without an id names none and
// must not count as a match.
test.each([["42"], [undefined]])("a forced logout of session %s changes nothing", async (sessionId) => {
  await start();
  last(sockets).receive({ concernTrigger: "FORCE_LOGOUT", sessionId });
  await pass(2000);
  expect(useSessionStore.getState().accessToken).toBe("ann");
  expect(toasts()).toEqual([]);
});

test("a forced logout of this device's previous session is ignored before the new one is stored", async () => {
  await start();
  // The stored id is still "41" and would match the message, so only the check of the previous
  // session keeps ann signed in.
  await savePreviousSessionId();
  last(sockets).receive({ concernTrigger: "FORCE_LOGOUT", sessionId: 41 });
  await pass(2000);
  expect(useSessionStore.getState().accessToken).toBe("ann");
  clearPreviousSessionId();
});

test("a logout takes the user's notifications and their toasts away", async () => {
  await start();
  last(sockets).receive({ concernTrigger: "BATTLE_INVITE", title: "Join Ben", message: "Now" });
  await logout();
  // Lets the holders and the socket react to the end of the session before they are checked.
  await pass(0);
  expect([toasts(), notifications()]).toEqual([[], []]);
  expect(sockets.filter(isOpen)).toEqual([]);
});
