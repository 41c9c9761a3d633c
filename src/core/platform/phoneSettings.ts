import { registerPlugin } from "@capacitor/core";

interface NativeSettingsPlugin {
  open(options: { optionAndroid: string; optionIOS: string }): Promise<unknown>;
}

const NativeSettings = registerPlugin<NativeSettingsPlugin>("NativeSettings");

/** The phone's own settings for this app: on Android its notifications, on iOS its page. */
export async function openPhoneSettings(): Promise<void> {
  await NativeSettings.open({ optionAndroid: "app_notification", optionIOS: "app" });
}
