/*
 * Shows a toast that the account changes were saved, worded through the caller's `t`.
 */
import type { TFunction } from "i18next";
import { showToast } from "../core/stores/toastStore";

export function tellSaved(t: TFunction): void {
  showToast({
    header: t("accountSettings.saveChanges"),
    message: t("accountSettings.changesSavedSuccessfully"),
  });
}
