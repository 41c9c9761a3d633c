/*
 * Keeps the backend informed of this device's push token. The token is stored on the device as
 * well, so it can be registered again later and named when it is withdrawn. Failed backend
 * requests are logged and not thrown, so they don't interrupt the caller; failures of the storage
 * do reach it.
 */
import { API_BASE, IS_IOS, IS_NATIVE_PLATFORM } from "../../settings";
import { describeError } from "../describeError";
import { apiClient } from "../http/apiClient";
import { FirebaseMessaging } from "../platform/messaging";
import { StorageService } from "../storage/storageService";

const FCM_TOKEN_KEY = "fcm_device_token";

async function registerDeviceToken(token: string): Promise<void> {
  const platform = IS_IOS ? "ios" : "android";
  await apiClient
    .post(`${API_BASE}/device-tokens/register`, { token, platform }, { staysOnPage: true })
    .catch((error) => {
      console.error("[Push] Failed to register token with backend:", describeError(error));
    });
}

async function unregisterDeviceToken(token: string, signal: AbortSignal): Promise<void> {
  await apiClient
    .post(`${API_BASE}/device-tokens/unregister`, { token }, { signal, staysOnPage: true })
    .catch((error) => {
      console.error("[Push] Failed to unregister token with backend:", describeError(error));
    });
}

async function deleteMessagingToken(): Promise<void> {
  await FirebaseMessaging.deleteToken().catch((error) => {
    console.warn("[Push] Failed to delete the messaging token:", describeError(error));
  });
}

export async function saveDeviceToken(token: string | undefined): Promise<void> {
  if (!token) return;
  // Stored before the request, so that reregisterPushToken can send it again if the backend could
  // not be reached.
  await StorageService.set(FCM_TOKEN_KEY, token);
  await registerDeviceToken(token);
}

export async function reregisterPushToken(): Promise<void> {
  const token = IS_NATIVE_PLATFORM && (await StorageService.get(FCM_TOKEN_KEY));
  if (token) await registerDeviceToken(token);
}

/** Needs the session still stored: the request carries the user's token. */
export async function unregisterPushToken(signal: AbortSignal): Promise<void> {
  if (!IS_NATIVE_PLATFORM) return;
  // Read before it is removed, because the request below still has to name it. The stored copy is
  // gone even if that request fails or is aborted.
  const token = await StorageService.get(FCM_TOKEN_KEY);
  await StorageService.remove(FCM_TOKEN_KEY);
  // Either of the two alone ends the messages to this device.
  await Promise.all([token && unregisterDeviceToken(token, signal), IS_IOS && deleteMessagingToken()]);
}
