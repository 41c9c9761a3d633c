import { registerPlugin } from "@capacitor/core";
import { orReload } from "../orReload";
import type { SecureStoragePlugin } from "./secureStorageWeb";

export const SecureStorage = registerPlugin<SecureStoragePlugin>("SecureStorage", {
  // Without its code the user would look signed out.
  web: () => orReload(() => import("./secureStorageWeb")).then((module) => module.secureStorageWeb),
});
