/*
 * Lets the user change the password by giving the old one and a strong new one. Submitting checks
 * that both are filled, sends them and, on success, tells the user and closes the form; a failure
 * stays on show with the typed values kept. While it is open the form takes the focus, and it
 * hands it back on leaving.
 */
import { useEffect, useState } from "react";
import { useForm, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useChangePassword } from "../../core/api/account/accountQueries";
import { failureMessage } from "../../core/http/serverMessage";
import { useAuth } from "../../core/session/AuthProvider";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { NewPasswordInput } from "../../ui/PasswordInput/NewPasswordInput";
import { PasswordInput } from "../../ui/PasswordInput/PasswordInput";
import { STRONG_PASSWORD } from "../../ui/PasswordInput/passwordRules";
import { tellSaved } from "../tellSaved";
import "./ChangeCredentialForm.css";

export function ChangeCredentialForm({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const { mutateAsync: changePassword, isPending } = useChangePassword();
  const { control, getValues, setFocus } = useForm({ defaultValues: { oldPassword: "", newField: "" } });
  // Watched so that the form renders again on each input: the button and the message about empty
  // fields follow the current text.
  const [oldPassword, newPassword] = useWatch({ control, name: ["oldPassword", "newField"] });
  // Holds back the message about empty fields until the first submit. With a strong new password
  // the button works even if the old one is empty, and this message then says why nothing was
  // sent.
  const [isAttempted, setIsAttempted] = useState(false);
  const [failure, setFailure] = useState<unknown>();
  // Taken during the first render, before the effect moves the focus. Read any later, it would be
  // the password input itself.
  const [opener] = useState(() => document.activeElement);

  useEffect(() => {
    setFocus("oldPassword");
    return () => {
      // Runs as the form goes away, so keyboard users return to the control they came from.
      if (opener instanceof HTMLElement) opener.focus();
    };
  }, [opener, setFocus]);

  async function submit() {
    setIsAttempted(true);
    // An earlier failure disappears at once and does not stand beside the new attempt.
    setFailure(undefined);
    const { oldPassword, newField: newPassword } = getValues();
    if (!oldPassword || !newPassword) return;
    try {
      await changePassword({ oldPassword, newPassword });
      tellSaved(t);
      onClose();
    } catch (error) {
      setFailure(error);
    }
  }

  return (
    <form
      className="change-password"
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        // The promise can be dropped, as submit catches a failed request itself and puts it into
        // the state.
        void submit();
      }}
    >
      <h2>{t("accountSettings.changePassword")}</h2>
      {/* By which a password manager knows whose password it keeps */}
      <input type="email" autoComplete="username" value={user?.email ?? ""} readOnly hidden />
      <PasswordInput
        control={control}
        name="oldPassword"
        type="password"
        label={t("accountSettings.enterOldPassword")}
        placeholder={t("accountSettings.enterOldPassword")}
      />
      <NewPasswordInput
        control={control}
        name="newField"
        label={t("accountSettings.enterNewPassword")}
        placeholder={t("accountSettings.enterNewPassword")}
      />
      {isAttempted && !(oldPassword && newPassword) && (
        <FieldMessage>{t("accountSettings.pleaseFillAllFields")}</FieldMessage>
      )}
      {failure !== undefined && (
        <FieldMessage>{failureMessage(failure) || t("common.unknownError")}</FieldMessage>
      )}
      <div className="change-password__actions">
        <ActionButton variant="secondary" onPress={onClose}>
          {t("common.cancel")}
        </ActionButton>
        <ActionButton type="submit" disabled={!STRONG_PASSWORD.test(newPassword)} pending={isPending}>
          {t("common.submit")}
        </ActionButton>
      </div>
    </form>
  );
}
