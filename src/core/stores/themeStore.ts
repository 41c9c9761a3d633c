/*
 * Chooses the theme at start, then keeps the store, the root element's class and the device's
 * entry in step through `setTheme`.
 */
import { create } from "zustand";
import { deviceStorage } from "../storage/browserStorage";

type Theme = "light" | "dark";

const STORAGE_KEY = "theme";

interface ThemeState {
  theme: Theme;
  setTheme: (theme: Theme) => void;
  toggleTheme: () => void;
}

/** The theme is a class on the document's root element, kept on the device. */
export const useTheme = create<ThemeState>()((set, get) => ({
  theme: initialTheme(),
  setTheme(theme) {
    apply(theme);
    set({ theme });
  },
  toggleTheme: () => get().setTheme(get().theme === "light" ? "dark" : "light"),
}));

// `initialTheme` only reads, so the class is set here. This also stores a theme taken from the
// system, which later visits then find as the stored one.
apply(useTheme.getState().theme);

function initialTheme(): Theme {
  const stored = deviceStorage.get(STORAGE_KEY);
  if (stored) return stored === "dark" ? "dark" : "light";
  return window.matchMedia?.("(prefers-color-scheme: dark)").matches ? "dark" : "light";
}

function apply(theme: Theme): void {
  document.documentElement.classList.remove("light", "dark");
  document.documentElement.classList.add(theme);
  deviceStorage.set(STORAGE_KEY, theme);
}
