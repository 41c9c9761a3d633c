/*
 * Reads or requests the tracking permission through a native iOS plugin. Both operations run
 * through one helper that turns failures into a status, so callers need no error handling.
 */
import { registerPlugin } from "@capacitor/core";
import { IS_IOS } from "../../settings";
import { describeError } from "../describeError";

type TrackingStatus = "authorized" | "denied" | "notDetermined" | "restricted";

interface TrackingTransparencyPlugin {
  getStatus(): Promise<{ status: TrackingStatus }>;
  requestPermission(): Promise<{ status: TrackingStatus }>;
}

const plugin = registerPlugin<TrackingTransparencyPlugin>("TrackingTransparency");

async function ask(operation: keyof TrackingTransparencyPlugin, failure: string): Promise<TrackingStatus> {
  // Returns before the plugin is touched, so other platforms never call it.
  if (!IS_IOS) return "authorized";
  try {
    return (await plugin[operation]()).status;
  } catch (error) {
    console.error(failure, describeError(error));
    // A failed call looks the same to callers as a user who has not been asked yet.
    return "notDetermined";
  }
}

/** The iPhone's permission to track. Everywhere else nobody has to be asked. */
export const trackingTransparency = {
  getStatus: () => ask("getStatus", "[ATT] Failed to read tracking status"),
  requestPermission: () => ask("requestPermission", "[ATT] Failed to request tracking permission"),
};
