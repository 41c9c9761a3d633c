import { App } from "@capacitor/app";
import { useBiometricLock } from "../../core/session/biometricLock";

const FLOATING = ".popover, [role='dialog'], [role='alertdialog']";

/** The phone's back button closes what floats on top, then goes back, then leaves the app. */
export function pressBack(canGoBack: boolean): void {
  if (useBiometricLock.getState().isLocked) return void App.minimizeApp();
  const floating = [...document.querySelectorAll(FLOATING)].at(-1);
  if (floating) {
    // Whatever may be dismissed listens to Escape.
    floating.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true }));
  } else if (canGoBack) {
    window.history.back();
  } else {
    void App.exitApp();
  }
}
