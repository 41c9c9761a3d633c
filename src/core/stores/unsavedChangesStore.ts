import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

/** Saves the page's changes; false means that nothing was saved. */
type SaveHandler = () => Promise<boolean | undefined>;

interface UnsavedChangesState {
  hasUnsavedChanges: boolean;
  saveHandler: SaveHandler | null;
  setHasUnsavedChanges: (hasUnsavedChanges: boolean) => void;
  registerSaveHandler: (saveHandler: SaveHandler) => void;
}

/**
 * What would be lost by leaving the page: a page with a form says here that it differs from what is saved,
 * and how to save it. `shell/UnsavedChanges` asks before such a page is left.
 */
export const useNavigationGuard = create<UnsavedChangesState>()((set) => ({
  hasUnsavedChanges: false,
  saveHandler: null,
  setHasUnsavedChanges: (hasUnsavedChanges) => set({ hasUnsavedChanges }),
  registerSaveHandler: (saveHandler) => set({ saveHandler }),
}));

onSessionEnd(() => useNavigationGuard.setState({ hasUnsavedChanges: false, saveHandler: null }));
