import { registerPlugin } from "@capacitor/core";

/** The device's secure key-value storage: the phone's own, or an encrypted one in the browser. */
export interface SecureStoragePlugin {
  get(options: { key: string }): Promise<{ value: string | null }>;
  set(options: { key: string; value: string }): Promise<void>;
  remove(options: { key: string }): Promise<void>;
  clear(): Promise<void>;
  keys(): Promise<{ keys: string[] }>;
}

export const SecureStorage = registerPlugin<SecureStoragePlugin>("SecureStorage", {
  web: () => import("./secureStorageWeb").then((module) => new module.SecureStorageWeb()),
});
