import { createJSONStorage } from "zustand/middleware";

/** The browser's own storage. Where the user forbids it, nothing is remembered and nothing fails. */
function tolerant(storage: () => Storage) {
  return {
    get(key: string): string | null {
      try {
        return storage().getItem(key);
      } catch {
        return null;
      }
    },
    set(key: string, value: string): void {
      try {
        storage().setItem(key, value);
      } catch {}
    },
    remove(key: string): void {
      try {
        storage().removeItem(key);
      } catch {}
    },
  };
}

/** Kept on the device, for all tabs. */
export const deviceStorage = tolerant(() => localStorage);

/** The same for persisted stores: none of their changes fails on a full device. */
export const storeStorage = createJSONStorage(() => ({
  getItem: deviceStorage.get,
  setItem: deviceStorage.set,
  removeItem: deviceStorage.remove,
}));

/** Kept for this tab, over a reload. */
export const tabStorage = tolerant(() => sessionStorage);
