/*
 * Runs push messages for a session, from permission to listeners, token and taps. startPush reads
 * the permission, offers the app's own question where the phone has no decision, and starts
 * initPushNotifications once it is granted. Tokens go to saveDeviceToken and taps to
 * openPushRoute. Permission requests and registrations are asynchronous, so a run may end in the
 * middle of one and has to clean up afterwards.
 */
import { PushNotifications } from "@capacitor/push-notifications";
import { IS_IOS, IS_NATIVE_PLATFORM } from "../../settings";
import { describeError } from "../describeError";
import { holdListeners } from "../platform/heldListeners";
import { FirebaseMessaging } from "../platform/messaging";
import { deviceStorage } from "../storage/browserStorage";
import { useNotificationPermissionModalStore } from "../stores/notificationPermissionStore";
import { reregisterPushToken, saveDeviceToken } from "./deviceToken";
import { openPushRoute, type PushData } from "./pushRoutes";

const PROMPT_SHOWN_KEY = "notification-prompt-shown";

export async function getPushPermission(): Promise<string> {
  if (!IS_NATIVE_PLATFORM) return "denied";
  return (await PushNotifications.checkPermissions()).receive;
}

async function requestPushPermission(): Promise<boolean> {
  if (!IS_NATIVE_PLATFORM) return false;
  return (await PushNotifications.requestPermissions()).receive === "granted";
}

function logFailure(error: unknown): void {
  console.error("[Push] Failed:", describeError(error));
}

async function saveMessagingToken(): Promise<void> {
  try {
    await saveDeviceToken((await FirebaseMessaging.getToken()).token);
  } catch (error) {
    // It may still come through "tokenReceived".
    console.warn("[Push] No messaging token yet:", describeError(error));
  }
}

/** Registers this device for push messages; gives what ends it, or nothing without the permission. */
export async function initPushNotifications(
  onTap?: (data: PushData) => void,
): Promise<(() => void) | undefined> {
  if (!IS_NATIVE_PLATFORM) {
    console.log("[Push] Not a native platform — skipping push init");
    return;
  }
  const permission = await getPushPermission();
  if (permission !== "granted") {
    console.log("[Push] Permission:", permission);
    return;
  }
  // The listeners are requested before register() is called, so that its outcome has somewhere to
  // arrive.
  const release = holdListeners(
    ...(IS_IOS
      ? [FirebaseMessaging.addListener("tokenReceived", ({ token }) => void saveDeviceToken(token))]
      : []),
    PushNotifications.addListener("registration", ({ value }) => {
      // On iOS the value of this event is not used; the messaging plugin is asked for its token
      // instead.
      void (IS_IOS ? saveMessagingToken() : saveDeviceToken(value));
    }),
    PushNotifications.addListener("registrationError", ({ error }) => {
      console.error("[Push] Registration failed:", error);
    }),
    PushNotifications.addListener("pushNotificationReceived", ({ title }) => {
      console.log("[Push] Received:", title);
    }),
    PushNotifications.addListener("pushNotificationActionPerformed", ({ actionId, notification }) => {
      console.log("[Push] Tapped:", actionId);
      onTap?.(notification.data ?? {});
    }),
  );
  // A refusal is only logged, so the caller still receives the function that removes the
  // listeners.
  await PushNotifications.register().catch(logFailure);
  if (IS_IOS) void saveMessagingToken();
  return release;
}

/** Asks whether the user wants push messages, and on a yes has the phone ask for its permission. */
export function offerPushMessages(onAnswer: (isAllowed: boolean) => unknown): void {
  // Both answers set the flag. Only startPush reads it, so another caller of this function can ask
  // again.
  const remember = () => deviceStorage.set(PROMPT_SHOWN_KEY, "1");
  useNotificationPermissionModalStore.getState().openNotificationPermissionModal({
    onAllow: () => {
      remember();
      // A promise returned by onAnswer joins this chain, so its failure is logged here too.
      requestPushPermission().then(onAnswer).catch(logFailure);
    },
    onLater: remember,
  });
}

/** Starts push messages for a session, asking first where the user has not decided yet. */
export function startPush(): () => void {
  let isCurrent = true;
  let release: (() => void) | undefined;

  async function start() {
    const started = await initPushNotifications(openPushRoute);
    // If the run ended while the listeners were being set up, the returned function had nothing to
    // release yet, so they are released here.
    if (isCurrent) release = started;
    else started?.();
    if (isCurrent) await reregisterPushToken();
  }

  async function begin() {
    const permission = await getPushPermission();
    if (!isCurrent || permission === "denied") return;
    if (permission === "granted") return start();
    // Reached only while the phone's permission is neither granted nor denied; a user who has
    // answered before isn't asked again.
    if (deviceStorage.get(PROMPT_SHOWN_KEY)) return;
    // The session may end while the question is open, so isCurrent is checked again when the
    // answer comes.
    offerPushMessages((isAllowed) => (isAllowed && isCurrent ? start() : undefined));
  }

  begin().catch(logFailure);
  return () => {
    isCurrent = false;
    release?.();
  };
}
