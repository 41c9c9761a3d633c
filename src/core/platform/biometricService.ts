/*
 * Ties the phone's biometric check to a stored copy of the session. The plugin keeps the
 * serialized session record as a credential, while StorageService keeps a flag for whether the
 * login is on and another for whether its prompt was shown. enableBiometrics verifies the user,
 * stores the record and then sets the flag; authenticateAndGetAuthData verifies again before it
 * reads the record back. Turning the login off drops the flag and the credential but leaves the
 * prompt flag.
 */
import { registerPlugin } from "@capacitor/core";
import { BIOMETRIC_SERVER_ID, IS_NATIVE_PLATFORM } from "../../settings";
import { describeError } from "../describeError";
import { StorageService } from "../storage/storageService";

interface NativeBiometricPlugin {
  isAvailable(): Promise<{ isAvailable: boolean; biometryType: number }>;
  verifyIdentity(options: { reason: string; title: string }): Promise<void>;
  setCredentials(options: { server: string; username: string; password: string }): Promise<void>;
  getCredentials(options: { server: string }): Promise<{ username: string; password: string }>;
  deleteCredentials(options: { server: string }): Promise<void>;
}

const NativeBiometric = registerPlugin<NativeBiometricPlugin>("NativeBiometric");

const ENABLED_KEY = "biometric_enabled";
const PROMPT_SHOWN_KEY = "biometric_prompt_shown";
const CREDENTIAL = { server: BIOMETRIC_SERVER_ID };

/** The plugin's kinds of biometrics, by their numbers. */
const TYPE_NAMES: Record<number, string> = {
  1: "Touch ID",
  2: "Face ID",
  3: "Fingerprint",
  4: "Face Unlock",
  5: "Iris",
};

/**
 * Gives the fallback both in a browser and when the operation rejects, so callers can't tell "not
 * a phone" from "failed".
 */
async function onPhone<Result>(operation: () => Promise<Result>, otherwise: Result): Promise<Result> {
  if (!IS_NATIVE_PLATFORM) return otherwise;
  return operation().catch(() => otherwise);
}

async function deleteCredentials(): Promise<void> {
  await onPhone(() => NativeBiometric.deleteCredentials(CREDENTIAL), undefined);
}

/**
 * The device's biometrics, with a copy of the session as the stored credential. In a
 * browser there are none.
 */
export const BiometricService = {
  isAvailable: () => onPhone(async () => (await NativeBiometric.isAvailable()).isAvailable, false),

  // A number outside the table, such as 9, gives "Biometric"; the empty string means a browser or
  // a failed call.
  getBiometricType: () =>
    onPhone(async () => TYPE_NAMES[(await NativeBiometric.isAvailable()).biometryType] ?? "Biometric", ""),

  isEnabled: () => onPhone(async () => (await StorageService.get(ENABLED_KEY)) === "true", false),

  async setEnabled(isEnabled: boolean): Promise<void> {
    // The flag is written without onPhone here, so this check is what keeps a browser from storing
    // it. Unlike in isEnabled, a failing storage call reaches the caller.
    if (!IS_NATIVE_PLATFORM) return;
    if (isEnabled) return StorageService.set(ENABLED_KEY, "true");
    await StorageService.remove(ENABLED_KEY);
    await deleteCredentials();
  },

  hasPromptBeenShown: () =>
    onPhone(async () => (await StorageService.get(PROMPT_SHOWN_KEY)) === "true", false),

  setPromptShown: () => onPhone(() => StorageService.set(PROMPT_SHOWN_KEY, "true"), undefined),

  /** Says whether the credential was stored. */
  async storeAuthData(record: string): Promise<boolean> {
    if (!IS_NATIVE_PLATFORM) return false;
    // The old credential goes first. A failed deletion is swallowed, so having nothing to delete
    // doesn't stop the new one from being stored.
    await deleteCredentials();
    try {
      await NativeBiometric.setCredentials({ ...CREDENTIAL, username: "auth_data", password: record });
      return true;
    } catch (error) {
      console.error("Failed to store biometric auth data:", describeError(error));
      return false;
    }
  },

  verifyIdentity: (reason = "Log in to Quellors") =>
    onPhone(async () => {
      await NativeBiometric.verifyIdentity({ reason, title: "Biometric Login" });
      return true;
    }, false),

  getAuthData: () =>
    onPhone<string | null>(async () => (await NativeBiometric.getCredentials(CREDENTIAL)).password, null),

  async authenticateAndGetAuthData(): Promise<string | null> {
    // Null stands for a refused check as well as for a credential that could not be read.
    return (await BiometricService.verifyIdentity()) ? BiometricService.getAuthData() : null;
  },

  deleteCredentials,
};

/** Turns biometric login on: the user is verified and the stored session becomes the credential. */
export async function enableBiometrics(): Promise<boolean> {
  if (!(await BiometricService.verifyIdentity())) return false;
  const record = await StorageService.getAuthData();
  if (!record || !(await BiometricService.storeAuthData(JSON.stringify(record)))) return false;
  // Set last, so a refused check, an absent session or a failed store returns false before the
  // flag is written.
  await BiometricService.setEnabled(true);
  return true;
}
