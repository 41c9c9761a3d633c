/*
 * Checks the hooks for the profile, the country and the username against a spied accountService,
 * with the real query client and stores behind them. Those are shared by all the tests here, so
 * they are reset before each one. The tests then set what the session or user store should know,
 * run a hook inside Queries, and look at its result, at the stores or at the calls that were made.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { Queries } from "../../Queries";
import { queryClient } from "../../queryClient";
import { clearUserData } from "../../session/sessionEnd";
import { useSessionStore } from "../../session/sessionStore";
import { useUserStore } from "../../stores/userStore";
import { useGeoLocation, useUser } from "./accountQueries";
import { accountService } from "./accountService";
import type { User, UsernameAvailability } from "./types";
import { useCreateUserName, useEnsureUserName, useUsernameCheck } from "./usernameQueries";

const ann = { userId: 1, email: "ann@mail.example", username: "ann" } as User;

// Ann is put only into the session. The user store starts empty, which the case of the former
// token counts on.
beforeEach(() => {
  queryClient.clear();
  clearUserData();
  useSessionStore.setState({ user: ann, accessToken: "current" });
});

// The session holds "current". An answer to the former token still succeeds as a query, but must
// not reach the user store.
test.each([
  ["current", ann],
  ["former", null],
])("an answer for the %s token leaves the user store with %o", async (token, stored) => {
  vi.spyOn(accountService, "getUser").mockResolvedValue(ann);
  const { result } = renderHook(() => useUser(token), { wrapper: Queries });
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  expect(useUserStore.getState().user).toEqual(stored);
});

test("a profile answer that says nothing leaves the user as known", async () => {
  // At this point only the session knows Ann, so the data expected below must come from there.
  vi.spyOn(accountService, "getUser").mockResolvedValue(null as never);
  const { result } = renderHook(() => useUser("current"), { wrapper: Queries });
  await waitFor(() => expect(result.current.data).toEqual(ann));
  expect(useUserStore.getState().user).toEqual(ann);
});

test("a renewed token's first profile may fail for a moment without the page", async () => {
  const ask = vi.spyOn(accountService, "getUser").mockRejectedValueOnce(new Error("down"));
  const { result, rerender } = renderHook(useUser, { wrapper: Queries, initialProps: "first" });
  await waitFor(() => expect(result.current.isError).toBe(true));
  // One success comes first: from then on a profile is known, and the failure under the renewed
  // token is the one that may stay on the page.
  ask.mockResolvedValueOnce(ann);
  await act(() => result.current.refetch());
  ask.mockRejectedValueOnce(new Error("down"));
  rerender("renewed");
  await waitFor(() => expect(result.current.isError).toBe(true));
  // Three calls: the failed first, the refetch and the one for the renewed token. Only the last
  // carries the flag. The exact list also shows that a failed call is not repeated by itself.
  expect(ask.mock.calls.map(([config]) => config?.staysOnPage)).toEqual([undefined, undefined, true]);
});

test("a failed country lookup gives the fallback country", async () => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  const lookup = vi.spyOn(accountService, "getGeoLocation").mockRejectedValue(new Error("down"));
  const { result } = renderHook(useGeoLocation, { wrapper: Queries });
  expect(result.current.countryCode).toBeNull();
  // The lookup is tried a second time before the fallback is given, so this waits longer than the
  // usual second.
  await waitFor(() => expect(result.current.source).toBe("fallback"), { timeout: 3000 });
  expect(result.current.countryCode).toBe("US");
  expect(lookup).toHaveBeenCalledTimes(2);
});

// The last column tells whether the modal opens. A profile not yet loaded lets the user pass,
// while a failed check asks for a name.
test.each<[string, User | null, unknown, boolean]>([
  ["a username known here and there", ann, "ann", false],
  ["a profile that is still on its way", null, "ann", false],
  ["no username here", { ...ann, username: null }, "ann", true],
  ["no username there", ann, "", true],
  ["no answer", ann, new Error("down"), true],
])("the username gate with %s", async (_, user, answer, asks) => {
  useUserStore.setState({ user });
  vi.spyOn(accountService, "getUser").mockResolvedValue(ann);
  vi.spyOn(accountService, "checkUserName").mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const { result } = renderHook(useEnsureUserName, { wrapper: Queries });
  // Not awaited yet: when the modal opens, this promise stays pending until the modal is resolved
  // below, and the test would hang here.
  const passed = result.current.ensureUserName();
  if (asks) {
    await waitFor(() => expect(useUserStore.getState().userNameModal).toBe(true));
    useUserStore.getState().resolveUserNameModal(false);
  }
  // Resolving the modal with false makes the gate answer false; where nothing was asked it answers
  // true.
  await expect(passed).resolves.toBe(!asks);
  expect(useUserStore.getState().userNameModal).toBe(false);
});

test("a saved username is the user's at once; without a session nothing is sent", async () => {
  useUserStore.setState({ user: { ...ann, username: null } });
  const save = vi.spyOn(accountService, "createUserName").mockResolvedValue("");
  const { result } = renderHook(useCreateUserName, { wrapper: Queries });
  await act(() => result.current.mutateAsync("annie"));
  expect(useUserStore.getState().user?.username).toBe("annie");

  // The address comes from the session's user. Without one the mutation rejects before it reaches
  // the service, so the count below stays at one.
  act(() => useSessionStore.setState({ user: null }));
  await act(() => expect(result.current.mutateAsync("bea")).rejects.toThrow("No email provided"));
  expect(save).toHaveBeenCalledTimes(1);
});

test("a username is checked once the typing rests, and only the latest answer counts", async () => {
  // Keeps the resolver of each open check under its name, so that the test can answer them in any
  // order.
  const answers = new Map<string, (answer: UsernameAvailability) => void>();
  const check = vi
    .spyOn(accountService, "checkUsernameAvailability")
    .mockImplementation((name) => new Promise((resolve) => answers.set(name, resolve)));
  const { result } = renderHook(() => useUsernameCheck(undefined, 30), { wrapper: Queries });

  // Typed in one go, so only the last text is sent, and without its trailing space: "ann".
  for (const text of ["a", "an", "ann "]) act(() => result.current.checkUsername(text));
  await waitFor(() => expect(result.current.isChecking).toBe(true));
  act(() => result.current.checkUsername("bea"));
  await waitFor(() => expect(answers.has("bea")).toBe(true));
  expect(check.mock.calls.map(([name]) => name)).toEqual(["ann", "bea"]);
  // The third argument is the abort signal; checking "bea" has cancelled the request for "ann".
  expect(check.mock.calls[0]?.[2]?.aborted).toBe(true);

  // The older check is answered last, and its answer must not replace the one for "bea".
  await act(async () => {
    answers.get("bea")?.({ available: false, suggestions: ["bea_1"] });
    answers.get("ann")?.({ available: true });
  });
  await waitFor(() => expect(result.current.result?.suggestions).toEqual(["bea_1"]));
  expect(result.current.isChecking).toBe(false);

  // New typing drops the former result at once, before any new answer.
  act(() => result.current.checkUsername("bea_"));
  expect(result.current.result).toBeNull();
  act(() => result.current.checkUsername("   "));
  // Long enough for a check to go out if one were still planned. The blank text replaced "bea_"
  // before it was sent, so the count stays at two.
  await new Promise((resolve) => setTimeout(resolve, 60));
  expect(check).toHaveBeenCalledTimes(2);
  expect(result.current.isChecking).toBe(false);
});
