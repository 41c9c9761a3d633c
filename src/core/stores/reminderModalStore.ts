/*
 * Holds what the reminder modal shows and for which battle. Opening replaces the whole
 * `reminderModal` object, so nothing of an earlier battle lingers, and both closing and the end of
 * the session put the shared `CLOSED` object back, which therefore must not be mutated.
 */
import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

interface ReminderModal {
  isShow: boolean;
  battleId: string | null;
  battleName: string;
  /** The battle was created just now. */
  isCreatedBattle: boolean;
}

interface ReminderModalState {
  reminderModal: ReminderModal;
  openReminderModal: (battleId: string, battleName: string, isCreatedBattle: boolean) => void;
  closeReminderModal: () => void;
}

const CLOSED: ReminderModal = { isShow: false, battleId: null, battleName: "", isCreatedBattle: false };

export const useReminderModalStore = create<ReminderModalState>()((set) => ({
  reminderModal: CLOSED,
  openReminderModal: (battleId, battleName, isCreatedBattle) =>
    set({ reminderModal: { isShow: true, battleId, battleName, isCreatedBattle } }),
  closeReminderModal: () => set({ reminderModal: CLOSED }),
}));

onSessionEnd(() => useReminderModalStore.setState({ reminderModal: CLOSED }));
