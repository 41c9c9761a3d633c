/*
 * Reports whether a page has unsaved changes, and how to save them, to the shared navigation guard
 * store.
 */
import { useEffect, useEffectEvent } from "react";
import { useNavigationGuard } from "../core/stores/unsavedChangesStore";
import { forgetTypedText } from "../core/typedText";

/** Lets nobody leave unsaved changes unasked. `save` tells whether they are saved. */
export function useUnsavedChanges(isDirty: boolean, save: () => Promise<boolean>): void {
  const { setHasUnsavedChanges, registerSaveHandler } = useNavigationGuard.getState();
  // An effect event calls the `save` of the latest render, so a new `save` function need not
  // repeat the effect.
  const saveLatest = useEffectEvent(save);

  useEffect(() => {
    setHasUnsavedChanges(isDirty);
    if (!isDirty) forgetTypedText();
    registerSaveHandler(() => saveLatest());
    // Runs on unmount, so that a page that is gone holds nobody back, and also before each repeat
    // of the effect, which then sets the flag anew.
    return () => setHasUnsavedChanges(false);
  }, [isDirty, setHasUnsavedChanges, registerSaveHandler]);
}
