/*
 * Stops in-app navigation while the store reports unsaved changes and shows a modal whose answer
 * lets it go on or cancels it. Leaving the document itself is covered by a separate beforeunload
 * listener.
 */
import { Suspense, useEffect } from "react";
import { useBlocker } from "react-router";
import { describeError } from "../../core/describeError";
import { lazyPart } from "../../core/lazyPart";
import { useNavigationGuard } from "../../core/stores/unsavedChangesStore";
import { mustAsk } from "./withoutAsking";

const UnsavedChangesModal = lazyPart(() => import("./UnsavedChangesModal"));

/** Holds a navigation away from unsaved changes until the user has said what becomes of them. */
export function UnsavedChangesGuard() {
  const { setHasUnsavedChanges } = useNavigationGuard.getState();
  // Reads the store at each navigation, not at render. Moves through the history (POP) pass, and
  // so does going to the bare current path; "/profile" to "/profile?tab=security" is held.
  const blocker = useBlocker(
    ({ currentLocation, nextLocation, historyAction }) =>
      useNavigationGuard.getState().hasUnsavedChanges &&
      mustAsk() &&
      historyAction !== "POP" &&
      nextLocation.pathname + nextLocation.search !== currentLocation.pathname,
  );
  useEffect(() => {
    window.addEventListener("beforeunload", askToStay);
    return () => window.removeEventListener("beforeunload", askToStay);
  }, []);

  function discardAndContinue() {
    // Cleared first, or the next navigation would be held for changes already saved or dropped.
    setHasUnsavedChanges(false);
    blocker.proceed?.();
  }

  async function saveAndContinue() {
    try {
      // Only an explicit false means not saved: a handler that returns undefined, or no handler at
      // all, lets the navigation go on.
      const isSaved = (await useNavigationGuard.getState().saveHandler?.()) !== false;
      if (isSaved) discardAndContinue();
      else blocker.reset?.();
    } catch (error) {
      // A save that throws ends like one that returns false: the user stays and the changes still
      // count as unsaved.
      console.error("Error saving changes:", describeError(error));
      blocker.reset?.();
    }
  }

  // While the modal's code loads nothing is drawn, but the navigation is already held.
  return (
    <Suspense>
      {blocker.state === "blocked" && (
        <UnsavedChangesModal onSaveAndContinue={saveAndContinue} onDiscardAndContinue={discardAndContinue} />
      )}
    </Suspense>
  );
}

/** Closing or reloading the page is the browser's to ask about. */
function askToStay(event: BeforeUnloadEvent): void {
  if (useNavigationGuard.getState().hasUnsavedChanges) event.preventDefault();
}
