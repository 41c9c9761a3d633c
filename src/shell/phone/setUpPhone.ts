/*
 * Ties the native shell to the client for as long as the caller wants. At the start it styles the
 * status bar, hides the splash screen, follows a route left by a push message and starts the
 * tracking prompt. From then on it passes on changes of the app's state, the back button and
 * opened links, until the returned function is called.
 */
import { App } from "@capacitor/app";
import { SplashScreen } from "@capacitor/splash-screen";
import { StatusBar, Style } from "@capacitor/status-bar";
import { holdListeners } from "../../core/platform/heldListeners";
import { takePendingPushRoute } from "../../core/push/pushRoutes";
import { followAppState } from "../../core/session/biometricLock";
import { useNavigationStore } from "../../core/stores/navigationStore";
import { IS_ANDROID } from "../../settings";
import { pressBack } from "./backButton";
import { openSignInLink } from "./signInLink";
import { trackingPrompt } from "./trackingPrompt";

/** Joins the client and the phone around it; gives what parts them again. */
export function setUpPhone(): () => void {
  // Not awaited, so the listeners are registered in the same run and the clean-up can be returned
  // at once, as an effect needs it.
  void dressShell();
  const route = takePendingPushRoute();
  if (route) useNavigationStore.getState().navigate?.(route);

  const tracking = trackingPrompt();
  const release = holdListeners(
    App.addListener("appStateChange", ({ isActive }) => {
      // Dispatching is synchronous: the listeners on the window are called before the biometric
      // lock hears of the change.
      if (isActive) window.dispatchEvent(new Event("app:foreground"));
      if (isActive) tracking.check("foreground");
      // Leaving the foreground is passed on as well, unlike above.
      void followAppState(isActive);
    }),
    App.addListener("backButton", ({ canGoBack }) => pressBack(canGoBack)),
    App.addListener("appUrlOpen", ({ url }) => void openSignInLink(url)),
  );
  return () => {
    // Also cancels a permission request that is still in its pause.
    tracking.stop();
    release();
  };
}

async function dressShell(): Promise<void> {
  try {
    await StatusBar.setOverlaysWebView({ overlay: false });
    await StatusBar.setStyle({ style: Style.Dark });
    if (IS_ANDROID) await StatusBar.setBackgroundColor({ color: "#000000" });
  } catch {
    // A shell that refuses keeps its own look.
  }
  // Stands outside the try, so the splash screen goes even if the status bar refuses. Its own
  // failure is swallowed, because nobody awaits this function.
  await SplashScreen.hide().catch(() => {});
}
