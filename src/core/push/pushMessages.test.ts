/*
 * Checks that startPush leaves no native listener behind, whether the run ends before the
 * listeners are registered or the phone refuses the registration. The mocked plugin keeps the
 * names of active listeners in a set.
 */
import { expect, test, vi } from "vitest";
import { startPush } from "./pushMessages";

const phone = vi.hoisted(() => ({
  listeners: new Set<string>(),
  listenersReady: Promise.resolve(),
  register: async () => {},
}));

vi.mock("../../settings", async (original) => ({ ...(await original<object>()), IS_NATIVE_PLATFORM: true }));
vi.mock("@capacitor/push-notifications", () => ({
  PushNotifications: {
    checkPermissions: async () => ({ receive: "granted" }),
    register: () => phone.register(),
    addListener: async (event: string) => {
      // Holds back each registration until a test lets it finish.
      await phone.listenersReady;
      phone.listeners.add(event);
      return { remove: async () => void phone.listeners.delete(event) };
    },
  },
}));

test("listeners that are registered only after their run has ended are removed", async () => {
  let finish = () => {};
  phone.listenersReady = new Promise((resolve) => {
    finish = resolve;
  });
  const register = vi.spyOn(phone, "register");
  const stop = startPush();
  // Once register is called, the listeners have been requested but are still pending, which is the
  // moment to stop.
  await vi.waitFor(() => expect(register).toHaveBeenCalled());
  stop();
  finish();
  // A timer runs after the pending promise callbacks, so the late removals are done by then.
  await new Promise((resolve) => setTimeout(resolve));
  expect([...phone.listeners]).toEqual([]);
});

test("a phone that refuses the registration keeps no listener after the run", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(phone, "register").mockRejectedValue(new Error("no service"));
  const stop = startPush();
  await vi.waitFor(() => expect(log).toHaveBeenCalled());
  // Shows that there was something to remove; otherwise the final check could pass on a set that
  // was never filled.
  expect(phone.listeners).toContain("pushNotificationActionPerformed");
  stop();
  await new Promise((resolve) => setTimeout(resolve));
  expect([...phone.listeners]).toEqual([]);
});
