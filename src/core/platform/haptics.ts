/*
 * Gives short vibrations on the phone through one guarded helper, which does nothing on the web
 * and swallows failures. Callers can therefore fire any of these without handling errors.
 */
import { Haptics, ImpactStyle, NotificationType } from "@capacitor/haptics";
import { IS_NATIVE_PLATFORM } from "../../settings";

export { ImpactStyle as HapticImpactStyle, NotificationType as HapticNotificationType };

/** Feedback is a nicety: it is silent on the web and a failing motor is nobody's error. */
async function onPhone(feedback: () => Promise<void>) {
  if (!IS_NATIVE_PLATFORM) return;
  try {
    // The await matters: without it a rejected promise would leave the function past the catch.
    await feedback();
  } catch {}
}

const impact = (style = ImpactStyle.Medium) => onPhone(() => Haptics.impact({ style }));
const notification = (type = NotificationType.Success) => onPhone(() => Haptics.notification({ type }));

export const haptics = {
  impact,
  notification,
  selectionChanged: () => onPhone(() => Haptics.selectionChanged()),
  lightTap: () => impact(ImpactStyle.Light),
  success: () => notification(NotificationType.Success),
  warning: () => notification(NotificationType.Warning),
  error: () => notification(NotificationType.Error),
};
