/*
 * Shows an error as a toast of the failed kind, worded by failureText.
 */
import type { TFunction } from "i18next";
import { showToast } from "../../core/stores/toastStore";
import { failureText } from "../../i18n/serverMessages";

export function tellFailed(error: Error, t: TFunction): void {
  showToast({ header: t("common.error"), message: failureText(error, t), kind: "failed" });
}
