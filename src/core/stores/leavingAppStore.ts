import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

interface LeavingAppModal {
  isOpen: boolean;
  /** Replaces the notice's standard text. */
  destinationLabel?: string;
  onContinue: (() => void) | null;
  onCancel: (() => void) | null;
}

interface LeavingAppState {
  leavingAppModal: LeavingAppModal;
  openLeavingAppModal: (
    destinationLabel: string | undefined,
    onContinue: () => void,
    onCancel?: () => void,
  ) => void;
  closeLeavingAppModal: () => void;
}

const CLOSED: LeavingAppModal = { isOpen: false, onContinue: null, onCancel: null };

/** The notice before the user leaves for a page outside the client. */
export const useLeavingAppStore = create<LeavingAppState>()((set) => ({
  leavingAppModal: CLOSED,
  openLeavingAppModal: (destinationLabel, onContinue, onCancel) =>
    set({ leavingAppModal: { isOpen: true, destinationLabel, onContinue, onCancel: onCancel ?? null } }),
  closeLeavingAppModal: () => set({ leavingAppModal: CLOSED }),
}));

onSessionEnd(() => {
  const { leavingAppModal, closeLeavingAppModal } = useLeavingAppStore.getState();
  leavingAppModal.onCancel?.();
  closeLeavingAppModal();
});

/** Asks whether to leave. There is one notice: asking again answers the earlier question with no. */
export function confirmLeavingApp(destinationLabel?: string): Promise<boolean> {
  const { leavingAppModal, openLeavingAppModal, closeLeavingAppModal } = useLeavingAppStore.getState();
  leavingAppModal.onCancel?.();
  return new Promise((resolve) => {
    const answer = (isLeaving: boolean) => () => {
      closeLeavingAppModal();
      resolve(isLeaving);
    };
    openLeavingAppModal(destinationLabel, answer(true), answer(false));
  });
}
