/*
 * Sets a new password for the account that a recovery link belongs to. Each submit fetches the
 * recovery token, sends it with the password, clears the stored tokens and then moves on to the
 * result page. A password equal to the old one is reported at the field and can be corrected; any
 * other failure is handed to the parent, which replaces the form.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { authService } from "../core/api/auth/authService";
import { failureMessage } from "../core/http/serverMessage";
import { AppRoute } from "../core/routes";
import { useAuth } from "../core/session/AuthProvider";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { NewPasswordInput } from "../ui/PasswordInput/NewPasswordInput";
import { PasswordInput } from "../ui/PasswordInput/PasswordInput";
import { AuthContainer } from "./AuthContainer";
import { NEW_PASSWORD_DEFAULTS, newPasswordSchema } from "./authSchemas";
import { recoveryToken } from "./recoverySession";
import "./signIn.css";

/**
 * Compared with the server's message word for word; if the wording there changes, this case falls
 * through to the general failure.
 */
const SAME_PASSWORD = "New password should be different from the old password.";

interface NewPasswordFormProps {
  /** The account, by which a password manager knows whose password it keeps. */
  email: string;
  /**
   * Ends the form for good: the parent then shows a screen that leads back to requesting a link.
   */
  onFailure: () => void;
}

export function NewPasswordForm({ email, onFailure }: NewPasswordFormProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { clearSupabaseTokens } = useAuth();
  // Checks on each change, so the button opens as soon as both fields are valid, while an error
  // waits 700 ms and does not flash up during typing.
  const { control, handleSubmit, setError, trigger, formState } = useForm({
    resolver: zodResolver(newPasswordSchema(t)),
    mode: "onChange",
    delayError: 700,
    defaultValues: NEW_PASSWORD_DEFAULTS,
  });

  const submit = handleSubmit(async ({ password }) => {
    try {
      // Asked for on each submit and not kept in the component, so a second try uses what the
      // session holds then.
      const captchaToken = await recoveryToken();
      if (!captchaToken) {
        console.error("No access token");
        return onFailure();
      }
      // The recovery token travels in the field named captchaToken; no captcha is involved in this
      // form.
      await authService.resetPassword({ captchaToken, password });
      // Reached only after the reset went through; a refused password leaves the tokens in place
      // for the next try.
      await clearSupabaseTokens();
      // In place of this page, whose address holds the link's tokens.
      void navigate(AppRoute.CREATE_NEW_PASSWORD_RESULT, { replace: true });
    } catch (error) {
      if (failureMessage(error) !== SAME_PASSWORD) return onFailure();
      // The form stays mounted with the focus on the password, since another password may still be
      // accepted.
      setError("password", { message: t("auth.formError.invalidPasswordMsg") }, { shouldFocus: true });
    }
  });

  // Editing the password checks the confirmation again, but only once that has been changed: a
  // pair that matched may no longer do so, while an untouched field should not show an error yet.
  // The hidden e-mail input is there for password managers and is not part of the form's values.
  return (
    <AuthContainer title={t("auth.createNewPassword")}>
      <form className="sign-in__form" noValidate onSubmit={submit}>
        <input type="email" name="email" autoComplete="username" value={email} readOnly hidden />
        <NewPasswordInput
          control={control}
          name="password"
          label={t("auth.password")}
          placeholder={t("auth.password")}
          onEdit={() => formState.dirtyFields.confirmPassword && trigger("confirmPassword")}
        />
        <PasswordInput
          control={control}
          name="confirmPassword"
          type="password"
          autoComplete="new-password"
          label={t("auth.confirmPassword")}
          placeholder={t("auth.confirmPassword")}
        />
        <ActionButton type="submit" disabled={!formState.isValid} pending={formState.isSubmitting}>
          {t("auth.confirm")}
        </ActionButton>
      </form>
    </AuthContainer>
  );
}
