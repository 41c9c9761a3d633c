import { create } from "zustand";

interface NavigationState {
  /** Pushes a path; null until the router stands. Never held by unsaved changes. */
  navigate: ((path: string) => void) | null;
  setNavigate: (navigate: (path: string) => void) => void;
}

/** The router's navigation for code outside the screens. */
export const useNavigationStore = create<NavigationState>()((set) => ({
  navigate: null,
  setNavigate: (navigate) => set({ navigate }),
}));
