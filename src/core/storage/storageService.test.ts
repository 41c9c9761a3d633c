/*
 * Checks that StorageService stays consistent while secure storage refuses changes, using a fake
 * device backed by a map. The isFull switch makes writes and removals fail while reads go on
 * giving the old values. The single test goes from a working device to a full one and back, so its
 * steps depend on their order.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { StorageService } from "./storageService";

/** A device that still reads while it refuses every change. */
const device = vi.hoisted(() => ({ values: new Map<string, string>(), isFull: false }));
vi.mock("../platform/secureStorage", () => {
  // Being async, it turns the throw into a rejected promise, as a failing plugin call would give.
  const change = async (make: () => void) => {
    if (device.isFull) throw new Error("The disk is full");
    make();
  };
  return {
    SecureStorage: {
      get: async ({ key }: { key: string }) => ({ value: device.values.get(key) ?? null }),
      set: ({ key, value }: { key: string; value: string }) => change(() => device.values.set(key, value)),
      remove: ({ key }: { key: string }) => change(() => device.values.delete(key)),
      keys: async () => ({ keys: [...device.values.keys()] }),
    },
  };
});

beforeEach(() => vi.spyOn(console, "error").mockImplementation(() => {}));

test("what the device refuses to keep or remove holds all the same, until it takes a change again", async () => {
  await StorageService.setAuthData({ access_token: "first" });
  await StorageService.set("sb-session", "hosted");

  device.isFull = true;
  await StorageService.setAuthData({ access_token: "renewed" });
  expect(await StorageService.getAuthData()).toEqual({ access_token: "renewed" });
  await StorageService.clearAuth();
  expect(await StorageService.getAuthData()).toBeNull();
  expect(await StorageService.keys()).toEqual([]);

  device.isFull = false;
  await StorageService.setAuthData({ access_token: "next" });
  // Written past the service: reading it back proves that the successful write dropped the copy in
  // memory, which would otherwise hide this value.
  device.values.set("auth_data", JSON.stringify({ access_token: "of another tab" }));
  expect(await StorageService.getAuthData()).toEqual({ access_token: "of another tab" });
});
