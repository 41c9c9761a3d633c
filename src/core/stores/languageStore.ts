/*
 * Holds the interface language, "en" until another is chosen, and persists it on the device under
 * "language-storage", so the choice outlasts a reload.
 */
import { create } from "zustand";
import { persist } from "zustand/middleware";
import type { Language } from "../../i18n/languages";
import { storeStorage } from "../storage/browserStorage";

interface LanguageState {
  language: Language;
  setLanguage: (language: Language) => void;
}

export const useLanguageStore = create<LanguageState>()(
  persist(
    (set) => ({
      language: "en",
      setLanguage: (language) => set({ language }),
    }),
    { name: "language-storage", version: 0, storage: storeStorage },
  ),
);
