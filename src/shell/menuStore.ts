import { create } from "zustand";
import { deviceStorage } from "../core/storage/browserStorage";

/** The pinned menu is remembered on the device; the rest starts closed on every load. */
const STORAGE_KEY = "menuAutoCollapseDisabled";

interface MenuState {
  /** On phones the drawer is shown; on wide windows the menu stays expanded without the pointer. */
  isOpen: boolean;
  /** The pointer or the keyboard is in the menu of a wide window. */
  isHovered: boolean;
  /** Pinned: the menu of a wide window is always expanded, and pages make room for it. */
  autoCollapseDisabled: boolean;
  toggleMenu: () => void;
  openMenu: () => void;
  closeMenu: () => void;
  setHovered: (isHovered: boolean) => void;
  toggleAutoCollapse: () => void;
}

export const useMenu = create<MenuState>()((set, get) => ({
  isOpen: false,
  isHovered: false,
  autoCollapseDisabled: deviceStorage.get(STORAGE_KEY) === "true",
  toggleMenu: () => set(({ isOpen }) => ({ isOpen: !isOpen })),
  openMenu: () => set({ isOpen: true }),
  closeMenu: () => set({ isOpen: false }),
  setHovered: (isHovered) => isHovered !== get().isHovered && set({ isHovered }),
  toggleAutoCollapse() {
    const autoCollapseDisabled = !get().autoCollapseDisabled;
    set({ autoCollapseDisabled });
    deviceStorage.set(STORAGE_KEY, String(autoCollapseDisabled));
  },
}));
