/*
 * Holds whether the profile share modal is open and which address it shares; closing it or ending
 * the session clears both.
 */
import { create } from "zustand";
import { onSessionEnd } from "../session/sessionEnd";

interface ProfileShareState {
  /** Without an address, the page on screen is shared. */
  profileShareModal: { isShow: boolean; shareUrl: string | null };
  openProfileShareModal: (shareUrl?: string) => void;
  closeProfileShareModal: () => void;
}

const CLOSED = { isShow: false, shareUrl: null };

export const useProfileShareStore = create<ProfileShareState>()((set) => ({
  profileShareModal: CLOSED,
  // An empty address is stored as null too, so it counts as no address given.
  openProfileShareModal: (shareUrl) =>
    set({ profileShareModal: { isShow: true, shareUrl: shareUrl || null } }),
  closeProfileShareModal: () => set({ profileShareModal: CLOSED }),
}));

onSessionEnd(() => useProfileShareStore.setState({ profileShareModal: CLOSED }));
