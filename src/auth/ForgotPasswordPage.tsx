/*
 * Asks for an e-mail address and has a recovery link sent to it. The button opens once the schema
 * accepts the address; on submit the server is first asked whether the account exists, and only
 * then is the link requested. Success leads to the page that names the address, while an unknown
 * address or a failed request shows a message at the field.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { useForm, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { authService } from "../core/api/auth/authService";
import { AppRoute } from "../core/routes";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { PasswordInput } from "../ui/PasswordInput/PasswordInput";
import { AuthContainer } from "./AuthContainer";
import { FORGOT_PASSWORD_DEFAULTS, forgotPasswordSchema } from "./authSchemas";
import "./signIn.css";

export function ForgotPasswordPage() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  // Built anew on each render with the current t, so its messages follow the language.
  const schema = forgotPasswordSchema(t);
  const { control, handleSubmit, setError, formState } = useForm({
    resolver: zodResolver(schema),
    defaultValues: FORGOT_PASSWORD_DEFAULTS,
  });
  // Not the form's own verdict: after a failed request the same address can be sent again.
  const isComplete = schema.safeParse(useWatch({ control })).success;
  // Puts the message at the e-mail field and the focus back there, ready for a correction.
  const showFailure = (message: string) => setError("email", { message }, { shouldFocus: true });

  // The form counts as submitting until this promise settles, which keeps the button pending
  // through both requests.
  const submit = handleSubmit(async ({ email }) => {
    try {
      const { exists } = await authService.checkEmail(email);
      if (!exists) return showFailure(t("auth.formError.emailDoesNotExist"));
      await authService.forgotPassword({ email });
      // The address travels in the navigation state, not in the URL, and the next page reads it
      // from there.
      void navigate(AppRoute.FORGOT_PASSWORD_LINK, { state: { email } });
    } catch {
      // Catches a failure of either request, so this text does not tell which one it was.
      showFailure(t("auth.somethingWentWrong"));
    }
  });

  return (
    <AuthContainer title={t("auth.recoverPassword")} description={t("auth.enterRegisteredEmail")}>
      <form className="sign-in__form" noValidate onSubmit={submit}>
        <PasswordInput
          control={control}
          name="email"
          type="email"
          label={t("auth.email")}
          placeholder="name@example.com"
        />
        <ActionButton type="submit" disabled={!isComplete} pending={formState.isSubmitting}>
          {t("auth.confirm")}
        </ActionButton>
        <ActionButton variant="secondary" onPress={() => navigate(AppRoute.LOGIN)}>
          {t("auth.cancel")}
        </ActionButton>
      </form>
    </AuthContainer>
  );
}
