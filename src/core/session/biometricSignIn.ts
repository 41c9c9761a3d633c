/*
 * Turns the session kept behind the phone's biometrics into a fresh one and signs in with it. The
 * stored record is read and parsed, handed to the hosted sign-in for renewal, and the result goes
 * to setAuth. A record that is incomplete or refused switches biometric login off and asks for the
 * password; a thrown error asks for it too but leaves biometric login on.
 */
import { translator } from "../../i18n/translator";
import type { AuthData } from "../api/auth/types";
import { describeError } from "../describeError";
import { BiometricService } from "../platform/biometricService";
import { showBlockingAlert } from "../stores/alertStore";
import { hostedAuth } from "./hostedAuth";
import { setAuth } from "./session";

/** Signs in with the session that lies behind the phone's biometrics. */
export async function signInWithBiometrics(): Promise<void> {
  try {
    const stored = await BiometricService.authenticateAndGetAuthData();
    // Nothing was handed out, so the sign-in ends without a message.
    if (!stored) return;
    const record = JSON.parse(stored) as AuthData;
    const { access_token, refresh_token } = record;
    if (!access_token || !refresh_token) {
      await BiometricService.setEnabled(false);
      return askForPassword("auth.biometricLoginFailed");
    }
    // Awaited so that a rejection lands in the catch below. Both tokens are repeated because their
    // check above narrows the variables, not the record.
    await resume({ ...record, access_token, refresh_token });
  } catch (error) {
    console.error("Biometric login failed:", describeError(error));
    askForPassword("auth.biometricLoginFailed");
  }
}

async function resume(record: AuthData & { refresh_token: string }): Promise<void> {
  const { data, error } = await (await hostedAuth()).setSession(record);
  // Without a connection nothing is known of the session: it stays for the next attempt.
  if (error?.name === "AuthRetryableFetchError") throw error;
  const session = data.session;
  // An answer without a session counts as a refusal, even when no error is named.
  if (error || !session) {
    await BiometricService.setEnabled(false);
    return askForPassword("auth.biometricSessionExpired");
  }
  const { access_token, refresh_token, expires_at, expires_in, user } = session;
  // The seconds of expires_at are multiplied by 1000 because Date counts milliseconds. A missing
  // lifetime becomes "3600", and the old refresh token stays if no new one came.
  const renewed: AuthData = {
    access_token,
    refresh_token: refresh_token || record.refresh_token,
    expires_at: typeof expires_at === "number" ? new Date(expires_at * 1000).toISOString() : expires_at,
    expires_in: String(expires_in ?? 3600),
    user: record.user ?? { email: user.email },
  };
  await setAuth(renewed, access_token, Boolean(record.isSocialAuth));
}

function askForPassword(reason: "auth.biometricLoginFailed" | "auth.biometricSessionExpired"): void {
  showBlockingAlert({ header: translator.t("auth.sessionExpired"), message: translator.t(reason) });
}
