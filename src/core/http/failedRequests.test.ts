/*
 * Checks how handleResponseError reacts to failed requests: whether it opens the error page or
 * another page, shows a modal or an alert, logs out, or just passes the error on. The helper fail
 * builds a failed request, runs the handler once on fresh modules and collects all visible effects
 * in one object. The tables list only what differs from PASSED_ON, so an unexpected extra effect
 * fails a case too.
 */
import type { AxiosError } from "axios";
import { beforeEach, expect, test, vi } from "vitest";
import { API_BASE } from "../../settings";

const navigate = vi.fn();

/** The error page opens once per page load, so each case gets modules of its own. */
async function fail(
  address: string,
  answer: { status: number; data?: unknown } | null,
  message = "failed",
  config = {},
) {
  // The stores must be imported after the reset and in the same round as the handler. Imports at
  // the top of the file would be other instances, and the handler's changes would not show in
  // them.
  vi.resetModules();
  const { useNavigationStore } = await import("../stores/navigationStore");
  const { useBattleModalStore } = await import("../stores/battleModalStore");
  const { useAlertStore } = await import("../stores/alertStore");
  const { registerLogoutHandler } = await import("./sessionSlot");
  const { handleResponseError } = await import("./failedRequests");
  const logout = vi.fn(async () => {});
  registerLogoutHandler(logout);
  useNavigationStore.getState().setNavigate(navigate);

  const error = {
    message,
    config: { url: `${API_BASE}/${address}`, ...config },
    response: answer,
  } as unknown as AxiosError;
  // The handler is expected to reject in every case. Should it resolve, expect.unreachable fails
  // the test; otherwise the reason of the rejection becomes the result.
  const reject = () => handleResponseError(error).then(expect.unreachable, (reason) => reason);
  // Reactions put off with a timer must have happened before the stores are read, so the clock is
  // faked before the call and all timers are run after it.
  vi.useFakeTimers();
  const reason = await reject();
  vi.runAllTimers();
  vi.useRealTimers();
  const { isShow, errorType } = useBattleModalStore.getState().battleErrorModal;
  return {
    reject,
    isNavigationError: reason !== error && reason.isNavigationError,
    wentTo: navigate.mock.calls.map(([path]) => path),
    modal: isShow ? errorType : undefined,
    alert: useAlertStore.getState().alerts[0]?.header,
    hasLoggedOut: logout.mock.calls.length > 0,
  };
}

const says = (message: string) => ({ errors: [{ message }] });

beforeEach(() => {
  // navigate is shared by all cases, unlike the modules, so calls left from one case would show up
  // in wentTo of the next.
  navigate.mockReset();
  vi.spyOn(console, "error").mockImplementation(() => {});
});

/**
 * The outcome when the handler does nothing but reject with the original error.
 */
const PASSED_ON = {
  isNavigationError: false,
  wentTo: [],
  modal: undefined,
  alert: undefined,
  hasLoggedOut: false,
};
const errorPage = (code: string) => ({ wentTo: [`/error?error=${code}`] });
const PARTICIPATING = says("You are already participating in this battle");

// The address matters as much as the status: a 400 for "battles/7" means an invalid battle link,
// while for the list "battles?page=0" it is passed on. The text of the answer can decide as well,
// as with 409 and 423. A null answer stands for a request that got no response. Some cases, such
// as 405, open the error page and still reject with an error that is not marked as a navigation
// error.
test.each([
  ["profiles", { status: 500 }, { isNavigationError: true, ...errorPage("SYSTEM_ERROR") }],
  ["profiles", { status: 418 }, { isNavigationError: true, ...errorPage("UNKNOWN_ERROR") }],
  ["battles/7", { status: 400 }, { isNavigationError: true, ...errorPage("INVALID_BATTLE_LINK") }],
  ["battles?page=0", { status: 400 }, {}],
  ["battles/invitation/7/decline", { status: 400 }, {}],
  ["profiles", { status: 429 }, { isNavigationError: true, ...errorPage("UNKNOWN_ERROR") }],
  [
    "battles/invitation/7/request",
    { status: 400, data: PARTICIPATING },
    { modal: "ALREADY_PARTICIPATING", wentTo: ["/battles/7"] },
  ],
  ["battles/7", { status: 400, data: PARTICIPATING }, { modal: "ALREADY_PARTICIPATING" }],
  ["profiles", { status: 401 }, {}],
  ["profiles", { status: 404 }, {}],
  ["profiles", { status: 405 }, errorPage("ACCESS_DENIED")],
  ["battles/7", { status: 409, data: "DUAL" }, { modal: "DUAL_BATTLE_PERMISSION", wentTo: ["/battles"] }],
  ["battles/7", { status: 409, data: "OTHER" }, { wentTo: ["/battles"] }],
  ["battles/7", { status: 409, data: "" }, {}],
  ["battles/7", { status: 409, data: says("taken") }, {}],
  [
    "auth/reset-password",
    { status: 422, data: says("New password should be different from the old password.") },
    { alert: "Invalid password" },
  ],
  ["settings", { status: 422 }, errorPage("UNKNOWN_ERROR")],
  ["admin/reward_conversion", { status: 422 }, {}],
  ["settings", { status: 423 }, { alert: "Action blocked" }],
  [
    "settings",
    { status: 423, data: says("Login was blocked by admin") },
    { alert: "Action blocked", hasLoggedOut: true },
  ],
  ["profiles", null, errorPage("UNKNOWN_ERROR")],
])("%s answers %j", async (address, answer, reaction) => {
  const { reject, ...outcome } = await fail(address, answer);
  expect(outcome).toEqual({ ...PASSED_ON, ...reaction });
});

// The same kinds of failure that lead to another page in the table above. With staysOnPage set to
// true, each must leave every effect out and hand the original error to the caller.
test.each([
  ["profiles", { status: 500 }],
  ["profiles", { status: 429 }],
  ["profiles", { status: 405 }],
  ["settings", { status: 422 }],
  ["battles/7", { status: 400 }],
  ["battles/7", { status: 409, data: "OTHER" }],
  ["profiles", null],
])("%s answers %j to a request that stays on the page", async (address, answer) => {
  const { reject, ...outcome } = await fail(address, answer, "failed", { staysOnPage: true });
  expect(outcome).toEqual(PASSED_ON);
});

test("a cancelled request changes nothing, nor does one without a connection", async () => {
  // The message "canceled" is the one axios gives a cancelled request. The same failure with the
  // message "failed" opens the error page in the table above.
  expect(await fail("profiles", null, "canceled")).toMatchObject({ wentTo: [] });
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  expect(await fail("profiles", null)).toMatchObject({ wentTo: [] });
});

test("only the first of several failures leads to the error page", async () => {
  const { reject } = await fail("profiles", { status: 500 });
  // The second call goes to the same modules, which have already opened the page. It still rejects
  // with a navigation error, so the caller is told the same, but navigate is not called again.
  expect(await reject()).toMatchObject({ isNavigationError: true });
  expect(navigate).toHaveBeenCalledTimes(1);
});
