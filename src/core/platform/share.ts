import { Share } from "@capacitor/share";
import { IS_NATIVE_PLATFORM } from "../../settings";
import { describeError } from "../describeError";

interface SharedContent {
  title?: string;
  text?: string;
  url: string;
  /** Heading of the phone's share sheet. */
  dialogTitle?: string;
}

/** Whether there is a share sheet to hand a link to. */
export function canShare(): boolean {
  return IS_NATIVE_PLATFORM || "share" in navigator;
}

/**
 * Hands a link to the phone's or the browser's share sheet. False when there is none or the user
 * thought better of it; callers then offer another way.
 */
export async function shareContent({
  title = "Quellors",
  text,
  url,
  dialogTitle = "Share via",
}: SharedContent): Promise<boolean> {
  try {
    if (IS_NATIVE_PLATFORM) {
      await Share.share({ title, text: text ?? "", url, dialogTitle });
    } else {
      if (!navigator.share) return false;
      await navigator.share({ title, text, url });
    }
    return true;
  } catch (error) {
    console.warn("Share cancelled or failed:", describeError(error));
    return false;
  }
}
