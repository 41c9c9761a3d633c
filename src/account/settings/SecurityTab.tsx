/*
 * Shows the security settings as one form: an editable phone number, a button that hands password
 * changes to the parent, and a biometric switch when its hook reports one as available. Only the
 * phone number goes through the form's save, which the submit button and the unsaved-changes hook
 * both use. The shown number is derived from the loaded profile and the user's draft, so a profile
 * that arrives late fills the field without being copied into state.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import {
  useGeoLocation,
  useSettingsProfile,
  useUpdatePhoneNumber,
} from "../../core/api/account/accountQueries";
import { useBiometricSettings } from "../../core/platform/useBiometricSettings";
import { Button } from "../../ui/Button/Button";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { PhoneInput } from "../../ui/PhoneInput/PhoneInput";
import { isPhoneNumber } from "../../ui/PhoneInput/phoneNumber";
import { Switch } from "../../ui/Switch/Switch";
import { tellSaved } from "../tellSaved";
import { useUnsavedChanges } from "../useUnsavedChanges";
import { SettingsHeader } from "./SettingsHeader";
import "./AccountSettingsPage.css";

interface SecurityTabProps {
  onChangePassword: () => void;
  /** The user wanted to save on the way out: the reason why that failed is to be seen here. */
  onNotSaved: () => void;
}

export function SecurityTab({ onChangePassword, onNotSaved }: SecurityTabProps) {
  const { t } = useTranslation();
  const { data: profile, isError, isLoading, refetch } = useSettingsProfile();
  const { countryCode } = useGeoLocation();
  const { mutateAsync: updatePhoneNumber, isPending } = useUpdatePhoneNumber();
  // Undefined means that nothing has been typed and the profile's number shows through; an empty
  // string is a real draft that clears the number.
  const [typed, setTyped] = useState<string>();
  const [failure, setFailure] = useState<unknown>();
  const saved = profile?.phoneNumber ?? "";
  const number = typed ?? saved;
  const isChanged = number !== saved;
  // An empty field counts as valid so that a saved number can be removed.
  const isValid = number === "" || isPhoneNumber(number);

  // Resolves to true after a successful update, or without a request when the number is unchanged;
  // an invalid number or a failed request gives false. Errors go into the failure state instead of
  // rejecting, so callers have to look at the result.
  async function save(): Promise<boolean> {
    if (!isChanged) return true;
    if (!isValid) return false;
    setFailure(undefined);
    try {
      // Sends the number of the render in which the save began, which lets the comparison below
      // tell it from later typing.
      await updatePhoneNumber(number);
      // What was typed meanwhile stays, as the next change.
      setTyped((current) => (current === number ? undefined : current));
      tellSaved(t);
      return true;
    } catch (error) {
      setFailure(error);
      return false;
    }
  }

  // An invalid number also counts as not saved, though it sets no failure: the field's own error
  // explains it.
  useUnsavedChanges(isChanged, async () => {
    const isSaved = await save();
    if (!isSaved) onNotSaved();
    return isSaved;
  });

  return (
    <form
      className="settings"
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        void save();
      }}
    >
      <SettingsHeader
        title={t("accountSettings.security")}
        canSave={isChanged && isValid}
        isSaving={isPending}
        failure={failure}
      />
      <div className="settings__rows">
        <section className="settings__row settings__row--wide" data-selected={saved !== "" || undefined}>
          <h3>{t("accountSettings.phoneNumber")}</h3>
          <span className="settings__wire" />
          <div className="settings__value">
            {isError && !profile ? (
              <LoadFailure message={t("common.unknownError")} onRetry={refetch} />
            ) : (
              <PhoneInput
                value={number}
                onChange={setTyped}
                disabled={isLoading}
                defaultCountryCode={countryCode ?? undefined}
                error={isChanged && !isValid ? t("accountSettings.invalidPhoneNumber") : undefined}
              />
            )}
          </div>
        </section>
        <section className="settings__row settings__row--wide" data-selected>
          <h3>{t("accountSettings.password")}</h3>
          <span className="settings__wire" />
          <div className="settings__value">
            <span className="settings__password" aria-hidden="true">
              • • • • • • • •
            </span>
            <Button variant="transparent" size="md" disabled={isLoading} onPress={onChangePassword}>
              {t("accountSettings.changePassword")}
            </Button>
          </div>
        </section>
        <BiometricLogin />
      </div>
    </form>
  );
}

/**
 * The switch calls toggle directly, so it takes no part in the form's save or its check for
 * unsaved changes.
 */
function BiometricLogin() {
  const { t } = useTranslation();
  const { isAvailable, isEnabled, biometricType, toggle } = useBiometricSettings();
  if (!isAvailable) return null;
  return (
    <Switch className="settings__row" isSelected={isEnabled} onChange={toggle}>
      <span>
        {t("accountSettings.biometricLogin")}
        <small>{biometricType}</small>
      </span>
      <span className="settings__wire" />
    </Switch>
  );
}
