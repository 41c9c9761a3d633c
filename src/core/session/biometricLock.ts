import { create } from "zustand";
import { translator } from "../../i18n/translator";
import { BIOMETRIC_RELOCK_MS } from "../../settings";
import type { AuthData } from "../api/auth/types";
import { BiometricService, enableBiometrics } from "../platform/biometricService";
import { onSessionEnd } from "./sessionEnd";
import { useSessionStore } from "./sessionStore";

interface BiometricLock {
  isLocked: boolean;
  /** The kind of biometrics that the user is asked to enable, while the question is open. */
  offeredType: string | null;
}

export const useBiometricLock = create<BiometricLock>()(() => ({ isLocked: false, offeredType: null }));

// The lock falls only when the session is gone, so that nobody sees the page behind it.
onSessionEnd(() => useBiometricLock.setState({ isLocked: false, offeredType: null }));

async function isInUse(): Promise<boolean> {
  return (await BiometricService.isEnabled()) && (await BiometricService.isAvailable());
}

export async function lockAtStart(): Promise<void> {
  if (await isInUse()) useBiometricLock.setState({ isLocked: true });
}

/** Keeps the credential fresh, or offers once to enable biometrics. */
export async function followStoredSession(record: AuthData): Promise<void> {
  if (await BiometricService.isEnabled()) {
    const isStored = await BiometricService.storeAuthData(JSON.stringify(record));
    // The former credential is gone by then: nothing is left to sign in with.
    if (!isStored) await BiometricService.setEnabled(false);
  } else if ((await BiometricService.isAvailable()) && !(await BiometricService.hasPromptBeenShown())) {
    useBiometricLock.setState({ offeredType: await BiometricService.getBiometricType() });
  }
}

export function dismissOffer(): void {
  useBiometricLock.setState({ offeredType: null });
}

export async function answerOffer(isAccepted: boolean): Promise<void> {
  await BiometricService.setPromptShown();
  if (isAccepted) await enableBiometrics();
  dismissOffer();
}

let leftAt: number | null = null;

/** Locks again after a long enough stay in the background. */
export async function followAppState(isActive: boolean): Promise<void> {
  if (!isActive) {
    leftAt = Date.now();
    return;
  }
  const isLongAgo = leftAt !== null && Date.now() - leftAt >= BIOMETRIC_RELOCK_MS;
  leftAt = null;
  const holdsSession = () => useSessionStore.getState().accessToken !== null;
  if (isLongAgo && holdsSession() && (await isInUse()) && holdsSession()) {
    useBiometricLock.setState({ isLocked: true });
  }
}

export async function unlock(): Promise<boolean> {
  const isVerified = await BiometricService.verifyIdentity(translator.t("auth.unlockReason"));
  if (isVerified) {
    leftAt = null;
    useBiometricLock.setState({ isLocked: false });
  }
  return isVerified;
}
