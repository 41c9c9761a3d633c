/*
 * Shows the phone's push permission and the step that fits it: nothing to do when granted, the
 * phone's settings when denied, and an offer to enable in any other case. The permission is read
 * on mount and again after the offer is answered.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { openPhoneSettings } from "../../core/platform/phoneSettings";
import { getPushPermission, initPushNotifications, offerPushMessages } from "../../core/push/pushMessages";
import { Button } from "../../ui/Button/Button";
import "./AccountSettingsPage.css";

/** Whether the phone lets push messages through, and the way to change that. */
export function DevicePushRow() {
  const { t } = useTranslation();
  // Empty means not yet known, and the row stays out of the page until the first reading arrives.
  const [permission, setPermission] = useState("");
  const isGranted = permission === "granted";

  // The "void" makes the effect return undefined; React would take a returned promise for a
  // cleanup function.
  useEffect(() => void getPushPermission().then(setPermission), []);

  async function finish(isAllowed: boolean) {
    if (isAllowed) await initPushNotifications();
    // Asks again and does not conclude from isAllowed, so the row shows what the phone reports
    // after the answer.
    setPermission(await getPushPermission());
  }

  if (!permission) return null;
  return (
    <section className="settings__row settings__row--wide" data-selected={isGranted || undefined}>
      <h3>{t("accountSettings.devicePushNotifications")}</h3>
      <span className="settings__wire" />
      <div className="settings__value">
        {isGranted && <span className="settings__granted">{t("accountSettings.pushStatus.granted")}</span>}
        {permission === "denied" && (
          <>
            {t("accountSettings.pushStatus.denied")}
            <Button size="md" onPress={openPhoneSettings}>
              {t("accountSettings.openSystemSettings")}
            </Button>
          </>
        )}
        {!isGranted && permission !== "denied" && (
          <>
            {t("accountSettings.pushStatus.prompt")}
            <Button size="md" onPress={() => offerPushMessages(finish)}>
              {t("accountSettings.enableNotifications")}
            </Button>
          </>
        )}
      </div>
    </section>
  );
}
