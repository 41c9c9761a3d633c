import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useBlocker } from "react-router";
import { describeError } from "../../core/describeError";
import { useNavigationGuard } from "../../core/stores/unsavedChangesStore";
import { Button } from "../../ui/Button/Button";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { mustAsk } from "./withoutAsking";

/** Holds a navigation away from unsaved changes until the user has said what becomes of them. */
export function UnsavedChangesGuard() {
  const { t } = useTranslation();
  const { hasUnsavedChanges, setHasUnsavedChanges } = useNavigationGuard();
  const blocker = useBlocker(
    ({ currentLocation, nextLocation, historyAction }) =>
      useNavigationGuard.getState().hasUnsavedChanges &&
      mustAsk() &&
      historyAction !== "POP" &&
      nextLocation.pathname + nextLocation.search !== currentLocation.pathname,
  );
  useBrowserQuestion(hasUnsavedChanges);

  function discardAndContinue() {
    setHasUnsavedChanges(false);
    blocker.proceed?.();
  }

  async function saveAndContinue() {
    try {
      const isSaved = (await useNavigationGuard.getState().saveHandler?.()) !== false;
      if (isSaved) discardAndContinue();
      else blocker.reset?.();
    } catch (error) {
      console.error("Error saving changes:", describeError(error));
      blocker.reset?.();
    }
  }

  return (
    <ModalWrapper
      modalName="unsaved-changes compact"
      isOpen={blocker.state === "blocked"}
      onDismiss={discardAndContinue}
      title={t("accountSettings.unsavedChangesTitle")}
    >
      <p>{t("accountSettings.unsavedChangesMessage")}</p>
      <div className="modal__actions">
        <Button variant="quiet" size="md" onClick={discardAndContinue}>
          {t("common.no")}
        </Button>
        <Button variant="primary" size="md" onClick={saveAndContinue}>
          {t("common.yes")}
        </Button>
      </div>
    </ModalWrapper>
  );
}

/** Closing or reloading the page is the browser's to ask about. */
function useBrowserQuestion(isNeeded: boolean): void {
  useEffect(() => {
    if (!isNeeded) return;
    const ask = (event: BeforeUnloadEvent) => event.preventDefault();
    window.addEventListener("beforeunload", ask);
    return () => window.removeEventListener("beforeunload", ask);
  }, [isNeeded]);
}
