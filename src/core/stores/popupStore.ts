import { create } from "zustand";

interface PopupState {
  showPopup: boolean;
  openPopup: () => void;
  closePopup: () => void;
}

/** Opened after a first deposit, on the way to the battles. */
export const usePopupStore = create<PopupState>()((set) => ({
  showPopup: false,
  openPopup: () => set({ showPopup: true }),
  closePopup: () => set({ showPopup: false }),
}));
