/*
 * Lets the user switch notification channels on and off. Most switches collect changes that are
 * sent together on save, while the Telegram switch starts linking or unlinking at once. What is
 * shown is the server's profile with the user's own choices laid over it, and those choices lapse
 * as soon as another profile object arrives. The form also offers its save function to the guard
 * for unsaved changes.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import {
  notificationSettings,
  useLinkTelegram,
  useSettingsProfile,
  useUnlinkTelegram,
  useUpdateNotificationSettings,
} from "../../core/api/account/accountQueries";
import type { NotificationSettings, SettingsProfile } from "../../core/api/account/types";
import { describeError } from "../../core/describeError";
import { openInAppBrowser } from "../../core/platform/browser";
import { IS_NATIVE_PLATFORM } from "../../settings";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Switch } from "../../ui/Switch/Switch";
import { tellSaved } from "../tellSaved";
import { useUnsavedChanges } from "../useUnsavedChanges";
import { DevicePushRow } from "./DevicePushRow";
import { SettingsHeader } from "./SettingsHeader";
import "./AccountSettingsPage.css";

/**
 * Each field is both the key under which a setting is read and the name under which a change is
 * sent. The order is that of the switches on the page.
 */
const CHANNELS = [
  { field: "inAppNotification", label: "accountSettings.inAppNotifications" },
  { field: "emailNotification", label: "accountSettings.emailNotifications" },
  { field: "telegramNotificationsEnabled", label: "accountSettings.telegramNotifications" },
  { field: "pushNotification", label: "accountSettings.pushNotifications" },
] as const;

export function NotificationSettingsTab() {
  const { t } = useTranslation();
  const { data: profile, isError, isLoading, refetch } = useSettingsProfile();
  const { mutateAsync: saveSettings, isPending: isSaving } = useUpdateNotificationSettings();
  const { mutate: linkTelegram, isPending: isLinking } = useLinkTelegram();
  const { mutate: unlinkTelegram, isPending: isUnlinking } = useUnlinkTelegram();
  // Undefined means that nothing waits to be saved; the save button and the guard both go by that.
  const [changes, setChanges] = useUntilNews<Partial<NotificationSettings>>(profile);
  // Held apart from the changes because it takes effect at once and must not make the form count
  // as unsaved.
  const [hasTelegram, setHasTelegram] = useUntilNews<boolean>(profile);
  const [failure, setFailure] = useState<unknown>();
  const isChanged = changes !== undefined;

  // Telegram's state goes along with any save, so the request agrees with a switch turned since
  // the profile was loaded. While it is undefined, the spread adds nothing.
  const chosen = {
    ...changes,
    ...(hasTelegram !== undefined && { telegramNotificationsEnabled: hasTelegram }),
  };
  // Later spreads win. If the profile has email on and the user turns it off, changes is {
  // emailNotification: false }: email shows off, and the untouched channels keep the profile's
  // values.
  const settings = { ...notificationSettings(profile), ...chosen };

  async function save(): Promise<boolean> {
    // True means that nothing is left unsaved, so having no changes counts as success; false is
    // kept for a failed request.
    if (!isChanged) return true;
    setFailure(undefined);
    try {
      await saveSettings(chosen);
      // Dropped only after success. After a failure the choices stay on the page and can be sent
      // again.
      setChanges(undefined);
      tellSaved(t);
      return true;
    } catch (error) {
      console.error("Error saving notification preferences:", describeError(error));
      setFailure(error);
      return false;
    }
  }

  useUnsavedChanges(isChanged, save);

  /** Takes effect at once; a switch that could not be turned goes back. */
  function switchTelegram(isWanted: boolean) {
    // Turns the switch before the server has answered; goBack undoes it on failure.
    setHasTelegram(isWanted);
    // The first call fixes the text for the log, and the function it returns is the error handler.
    const goBack = (failure: string) => (error: unknown) => {
      console.error(failure, describeError(error));
      setHasTelegram(!isWanted);
    };
    if (isWanted) {
      linkTelegram(undefined, {
        // No word of success here, unlike unlinking: the user still has to finish on the page that
        // opens.
        onSuccess: ({ link }) => openTelegram(link),
        onError: goBack("Error linking Telegram:"),
      });
    } else {
      unlinkTelegram(undefined, {
        onSuccess: () => tellSaved(t),
        onError: goBack("Error unlinking Telegram:"),
      });
    }
  }

  return (
    <form
      className="settings"
      onSubmit={(event) => {
        event.preventDefault();
        void save();
      }}
    >
      <SettingsHeader
        title={t("accountSettings.notifications")}
        canSave={isChanged}
        isSaving={isSaving}
        failure={failure}
      />
      <div className="settings__rows">
        {IS_NATIVE_PLATFORM && <DevicePushRow />}
        {isError && !profile ? (
          <LoadFailure message={t("common.unknownError")} onRetry={refetch} />
        ) : (
          CHANNELS.map(({ field, label }) => {
            const isTelegram = field === "telegramNotificationsEnabled";
            return (
              <Switch
                key={field}
                className="settings__row"
                isSelected={settings[field]}
                disabled={isLoading || isSaving || (isTelegram && (isLinking || isUnlinking))}
                onChange={(isOn) =>
                  isTelegram ? switchTelegram(isOn) : setChanges({ ...changes, [field]: isOn })
                }
              >
                {t(label)}
                <span className="settings__wire" />
              </Switch>
            );
          })
        )}
      </div>
    </form>
  );
}

/** What the user has set, until the profile brings news: what the server holds then counts again. */
function useUntilNews<Value>(profile: SettingsProfile | undefined) {
  // Stores the value together with the profile object it was set against.
  const [held, setHeld] = useState<{ profile?: SettingsProfile; value?: Value }>({});
  // Compares by identity, so a new profile object voids the value in the same render, without an
  // effect. A late goBack from an older render also stays without effect, as it writes the older
  // profile beside its value.
  const value = held.profile === profile ? held.value : undefined;
  return [value, (value: Value | undefined) => setHeld({ profile, value })] as const;
}

/** On the web the window leaves for the page that connects the account. */
function openTelegram(link: string): void {
  if (IS_NATIVE_PLATFORM) void openInAppBrowser(link);
  else window.location.assign(link);
}
