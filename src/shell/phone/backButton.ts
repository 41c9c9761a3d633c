import { App } from "@capacitor/app";
import { backInPage } from "../../core/platform/backButton";
import { useBiometricLock } from "../../core/session/biometricLock";

const FLOATING = ".popover, [role='dialog'], [role='alertdialog']";

/** The phone's back button closes what floats on top, then goes back in the page and its history, then leaves the app. */
export function pressBack(canGoBack: boolean): void {
  if (useBiometricLock.getState().isLocked) return void App.minimizeApp();
  const goBackInPage = backInPage();
  const floating = [...document.querySelectorAll(FLOATING)].at(-1);
  if (floating) {
    // Whatever may be dismissed listens to Escape.
    floating.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true }));
  } else if (goBackInPage) {
    goBackInPage();
  } else if (canGoBack) {
    window.history.back();
  } else {
    void App.exitApp();
  }
}
