/*
 * Keeps two support modals in one store, each under its own key, so that opening or closing one
 * leaves the other as it is.
 */
import { create } from "zustand";
import type { SupportTicket } from "../api/support/types";
import { onSessionEnd } from "../session/sessionEnd";

interface SupportModals {
  supportModal: { isShow: boolean };
  requestDetailModal: { isShow: boolean; request: SupportTicket | null };
}

interface SupportModalState extends SupportModals {
  openSupportModal: () => void;
  closeSupportModal: () => void;
  openRequestDetailModal: (request: SupportTicket) => void;
  closeRequestDetailModal: () => void;
}

const CLOSED: SupportModals = {
  supportModal: { isShow: false },
  requestDetailModal: { isShow: false, request: null },
};

/** The form for a new support request, and the request whose discussion is open. */
export const useSupportModalStore = create<SupportModalState>()((set) => ({
  ...CLOSED,
  openSupportModal: () => set({ supportModal: { isShow: true } }),
  closeSupportModal: () => set({ supportModal: CLOSED.supportModal }),
  openRequestDetailModal: (request) => set({ requestDetailModal: { isShow: true, request } }),
  // The request goes together with the flag, so a closed modal holds no ticket.
  closeRequestDetailModal: () => set({ requestDetailModal: CLOSED.requestDetailModal }),
}));

// `setState` merges, so both modals close while the actions, which `CLOSED` does not contain, stay
// in the store.
onSessionEnd(() => useSupportModalStore.setState(CLOSED));
