import { registerPlugin } from "@capacitor/core";
import { orReload } from "../orReload";

/** The device's secure key-value storage: the phone's own, or an encrypted one in the browser. */
export interface SecureStoragePlugin {
  get(options: { key: string }): Promise<{ value: string | null }>;
  set(options: { key: string; value: string }): Promise<void>;
  remove(options: { key: string }): Promise<void>;
  clear(): Promise<void>;
  keys(): Promise<{ keys: string[] }>;
}

export const SecureStorage = registerPlugin<SecureStoragePlugin>("SecureStorage", {
  // Without its code the user would look signed out.
  web: () => orReload(() => import("./secureStorageWeb")).then((module) => new module.SecureStorageWeb()),
});
