import { lazy, Suspense, useEffect } from "react";
import { useBlocker } from "react-router";
import { describeError } from "../../core/describeError";
import { orReload } from "../../core/orReload";
import { useNavigationGuard } from "../../core/stores/unsavedChangesStore";
import { mustAsk } from "./withoutAsking";

const UnsavedChangesModal = lazy(() => orReload(import("./UnsavedChangesModal")));

/** Holds a navigation away from unsaved changes until the user has said what becomes of them. */
export function UnsavedChangesGuard() {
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
    <Suspense>
      {blocker.state === "blocked" && (
        <UnsavedChangesModal onSaveAndContinue={saveAndContinue} onDiscardAndContinue={discardAndContinue} />
      )}
    </Suspense>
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
