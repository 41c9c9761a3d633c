import { type PluginListenerHandle, registerPlugin } from "@capacitor/core";

interface FirebaseMessagingPlugin {
  getToken(): Promise<{ token: string }>;
  deleteToken(): Promise<void>;
  addListener(
    event: "tokenReceived",
    listener: (event: { token: string }) => void,
  ): Promise<PluginListenerHandle>;
}

/** The messaging token: on iOS the system's own registration token is not the one that is needed. */
export const FirebaseMessaging = registerPlugin<FirebaseMessagingPlugin>("FirebaseMessaging");
