/*
 * Checks the one-time sign-in token from the stored session to the opened window, with fetch and
 * window.open replaced. The leaving notice is answered through its store, as a button would do it.
 * Each test starts signed out, because the stored session is cleared after every one, and those
 * that need a token store it first.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { StorageService } from "../storage/storageService";
import { useAlertStore } from "../stores/alertStore";
import { confirmLeavingApp, useLeavingAppStore } from "../stores/leavingAppStore";
import { appendAuthRelay, createAuthRelay, openWithAuthRelay } from "./authRelay";

const notice = () => useLeavingAppStore.getState().leavingAppModal;
const SITE = "https://site.example/battles";

/**
 * The space in the token shows later whether it is encoded on its way into the address.
 */
const fetchRelay = vi.fn(async () => Response.json({ relay_token: "one time" }));

beforeEach(() => {
  fetchRelay.mockClear();
  vi.stubGlobal("fetch", fetchRelay);
});

afterEach(async () => {
  await StorageService.clearAuth();
  useAlertStore.setState({ alerts: [] });
});

// Session ids are parsed, so "17" is sent as 17, while "abc" is no number and drops out. A numeric
// expires_at drops out too, as just non-empty text is passed on. Without a stored choice
// remember_me is true, and either spelling of it is read.
test.each([
  [
    { session_id: "17", refresh_token: "r" },
    { remember_me: true, refresh_token: "r", session_id: 17 },
  ],
  [{ session_id: "abc", rememberMe: false }, { remember_me: false }],
  [{ expires_at: 123, remember_me: false }, { remember_me: false }],
])("the stored session %o asks with %o", async (record, body) => {
  await StorageService.setAuthData({ access_token: "token", ...record });

  expect(await createAuthRelay()).toBe("one time");

  const [, request] = fetchRelay.mock.calls[0] as unknown as [string, { body: string }];
  expect(JSON.parse(request.body)).toEqual(body);
});

// A full address has its old auth_relay replaced in place. A relative one cannot be parsed as a
// URL, so the token is appended by hand, here with "&" because a query is already there.
test.each([
  [`${SITE}?auth_relay=old&a=1`, `${SITE}?auth_relay=a%2Fb&a=1`],
  ["/relative?a=1", "/relative?a=1&auth_relay=a%2Fb"],
])("the token joins %s", (address, expected) => {
  expect(appendAuthRelay(address, "a/b")).toBe(expected);
});

test("opens the site signed in, after a yes", async () => {
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  await StorageService.setAuthData({ access_token: "token" });
  const opening = openWithAuthRelay(SITE);
  // The token is requested after the yes, so a refused notice costs no request.
  expect(fetchRelay).not.toHaveBeenCalled();

  // The notice is already open here, since openWithAuthRelay runs up to its first await before it
  // returns.
  notice().onContinue?.();
  await opening;

  expect(notice().isOpen).toBe(false);
  expect(open).toHaveBeenCalledWith(`${SITE}?auth_relay=one+time`, "_blank", "noopener,noreferrer");
});

test("signed out, it says that the site cannot be opened", async () => {
  const open = vi.spyOn(window, "open");
  const opening = openWithAuthRelay(SITE);
  notice().onContinue?.();
  await opening;

  expect(useAlertStore.getState().alerts).toHaveLength(1);
  expect(fetchRelay).not.toHaveBeenCalled();
  expect(open).not.toHaveBeenCalled();
});

test("a second notice answers the first with no", async () => {
  const first = confirmLeavingApp();
  // Without the answer to the first notice, its caller would wait forever once the second has
  // taken its place.
  const second = confirmLeavingApp();
  expect(await first).toBe(false);
  expect(notice().isOpen).toBe(true);

  notice().onContinue?.();
  expect(await second).toBe(true);
});
