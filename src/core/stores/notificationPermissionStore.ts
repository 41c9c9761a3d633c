/*
 * Holds whether the app's own notification question is open, together with the callbacks for its
 * two answers. The store only keeps the callbacks; calling them is left to whoever shows the
 * modal.
 */
import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

interface PromptActions {
  onAllow?: () => void;
  onLater?: () => void;
}

interface NotificationPermissionState {
  notificationPermissionModal: { isOpen: boolean } & PromptActions;
  openNotificationPermissionModal: (actions: PromptActions) => void;
  closeNotificationPermissionModal: () => void;
}

/** Our own question, before the phone's, which can be asked only once. */
export const useNotificationPermissionModalStore = create<NotificationPermissionState>()((set) => ({
  notificationPermissionModal: { isOpen: false },
  openNotificationPermissionModal: ({ onAllow, onLater }) =>
    set({ notificationPermissionModal: { isOpen: true, onAllow, onLater } }),
  // The new object has no callbacks, so those of the last opening are let go.
  closeNotificationPermissionModal: () => set({ notificationPermissionModal: { isOpen: false } }),
}));

// Closing at the session's end calls neither onAllow nor onLater.
onSessionEnd(() => useNotificationPermissionModalStore.getState().closeNotificationPermissionModal());
