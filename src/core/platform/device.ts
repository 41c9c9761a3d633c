/*
 * Registers the native plugin that reports the device's language code.
 */
import { registerPlugin } from "@capacitor/core";

interface DevicePlugin {
  getLanguageCode(): Promise<{ value: string }>;
}

export const Device = registerPlugin<DevicePlugin>("Device");
