import { create } from "zustand";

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

apply(useTheme.getState().theme);

function initialTheme(): Theme {
  const stored = read();
  if (stored) return stored === "dark" ? "dark" : "light";
  return window.matchMedia?.("(prefers-color-scheme: dark)").matches ? "dark" : "light";
}

function read(): string | null {
  try {
    return localStorage.getItem(STORAGE_KEY);
  } catch {
    return null;
  }
}

function apply(theme: Theme): void {
  document.documentElement.classList.remove("light", "dark");
  document.documentElement.classList.add(theme);
  try {
    localStorage.setItem(STORAGE_KEY, theme);
  } catch {
    // The theme then lasts until the page is left.
  }
}
