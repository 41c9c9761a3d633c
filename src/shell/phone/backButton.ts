import { App } from "@capacitor/app";

const FLOATING = ".modal-backdrop, .popover, [role='dialog'], [role='alertdialog']";

/** The phone's back button closes what floats, then goes back, then leaves the app. */
export function pressBack(canGoBack: boolean): void {
  const floating = document.querySelector(FLOATING);
  if (floating) {
    const target = floating.contains(document.activeElement) ? document.activeElement : floating;
    // Whatever may be dismissed listens to Escape.
    target?.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true, cancelable: true }));
  } else if (canGoBack) {
    window.history.back();
  } else {
    void App.exitApp();
  }
}
