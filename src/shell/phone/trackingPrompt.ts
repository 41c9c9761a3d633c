import { App } from "@capacitor/app";
import { trackingTransparency } from "../../core/platform/trackingTransparency";
import { IS_IOS } from "../../settings";

const PAUSE_BEFORE_ASKING_MS = 1500;

/** Asks for the iPhone's tracking permission, at most once per run and only in the foreground. */
export function trackingPrompt() {
  let isSettled = !IS_IOS;

  async function check(moment: "launch" | "foreground"): Promise<void> {
    if (isSettled) return;
    const status = await trackingTransparency.getStatus();
    console.log(`[ATT] ${moment} current status:`, status);
    if (status !== "notDetermined") isSettled = true;
    const { isActive } = await App.getState().catch(() => ({ isActive: true }));
    if (isSettled || !isActive) return;
    isSettled = true;
    timer = setTimeout(async () => {
      console.log("[ATT] request result:", await trackingTransparency.requestPermission());
    }, PAUSE_BEFORE_ASKING_MS);
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  // One check at a time: the next begins when the last one has ended.
  let last = check("launch");

  return {
    check(moment: "foreground") {
      last = last.then(() => check(moment));
    },
    stop() {
      isSettled = true;
      clearTimeout(timer);
    },
  };
}
