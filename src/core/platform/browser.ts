import { Browser } from "@capacitor/browser";
import { IS_NATIVE_PLATFORM } from "../../settings";

declare global {
  interface Window {
    /** Some shells can hand an address to the system's own browser. */
    cordova?: { InAppBrowser?: { open(url: string, target: string): unknown } };
  }
}

/** Opens an address outside the app: in the phone's own browser, or in a new tab. */
export async function openExternalUrl(url: string): Promise<void> {
  if (!IS_NATIVE_PLATFORM) {
    window.open(url, "_blank", "noopener,noreferrer");
    return;
  }
  try {
    if (window.cordova?.InAppBrowser?.open(url, "_system")) return;
  } catch {
    // The in-app browser below can always open it.
  }
  await Browser.open({ url });
}

/** Opens an address over the app on the phone, or in a new tab. */
export async function openInAppBrowser(url: string): Promise<void> {
  if (IS_NATIVE_PLATFORM) await Browser.open({ url });
  else window.open(url, "_blank");
}
