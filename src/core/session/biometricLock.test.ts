/*
 * Checks that biometric login is switched off when its credential cannot be stored, on acceptance
 * of the offer as well as on a later renewal. The real lock and biometric service run on top of a
 * pretended phone: maps and flags stand for its secure storage, its credential and its free space.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { BiometricService } from "../platform/biometricService";
import { StorageService } from "../storage/storageService";
import { answerOffer, followStoredSession } from "./biometricLock";

/**
 * Mock factories are moved above the imports, so the state they share has to be hoisted with them.
 */
const phone = vi.hoisted(() => ({
  secure: new Map<string, string>(),
  credential: "",
  isFull: false,
}));

// The other settings stay real; the platform alone is switched to native.
vi.mock("../../settings", async (original) => ({ ...(await original<object>()), IS_NATIVE_PLATFORM: true }));
vi.mock("../platform/secureStorage", () => ({
  SecureStorage: {
    get: async ({ key }: { key: string }) => ({ value: phone.secure.get(key) ?? null }),
    set: async ({ key, value }: { key: string; value: string }) => void phone.secure.set(key, value),
    remove: async ({ key }: { key: string }) => void phone.secure.delete(key),
  },
}));
vi.mock("@capacitor/core", async (original) => ({
  ...(await original<object>()),
  registerPlugin: () => ({
    isAvailable: async () => ({ isAvailable: true, biometryType: 2 }),
    verifyIdentity: async () => {},
    setCredentials: async ({ password }: { password: string }) => {
      // A full phone refuses the credential by rejecting, before the former one is overwritten.
      if (phone.isFull) throw new Error("No space left");
      phone.credential = password;
    },
    deleteCredentials: async () => {
      phone.credential = "";
    },
  }),
}));

beforeEach(async () => {
  phone.secure.clear();
  phone.isFull = false;
  // Keeps the errors that the failing writes may log out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  await StorageService.setAuthData({ access_token: "first" });
});

test("biometric login is on only as long as its credential could be stored", async () => {
  phone.isFull = true;
  await answerOffer(true);
  expect(await BiometricService.isEnabled()).toBe(false);

  phone.isFull = false;
  await answerOffer(true);
  expect(await BiometricService.isEnabled()).toBe(true);
  // A renewed session replaces the credential without a new question, because biometric login is
  // on by now.
  await followStoredSession({ access_token: "renewed" });
  expect(JSON.parse(phone.credential)).toEqual({ access_token: "renewed" });

  // The renewal "third" finds no room, and followStoredSession answers the failed write by turning
  // biometric login off.
  phone.isFull = true;
  await followStoredSession({ access_token: "third" });
  expect(await BiometricService.isEnabled()).toBe(false);
});
