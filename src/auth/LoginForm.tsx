/*
 * Signs the user in with e-mail, password and a captcha token. The resolver that checks the fields
 * and the auth service are loaded on first focus, to be ready by the time the form is sent. A
 * submit passes the field checks, then needs a captcha token, then calls login; a failure shows at
 * the password field and asks for a new captcha. If the server says that the address was never
 * confirmed, a further button offers to send a new code.
 */
import type { AxiosError } from "axios";
import { useRef, useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Link, useNavigate } from "react-router";
import { failureMessage } from "../core/http/serverMessage";
import { orReload } from "../core/orReload";
import { AppRoute } from "../core/routes";
import { useAuth } from "../core/session/AuthProvider";
import { loadAuthService } from "../core/session/session";
import { CAPTCHA_SITE_KEY } from "../settings";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { FieldMessage } from "../ui/Field/FieldMessage";
import { PasswordInput } from "../ui/PasswordInput/PasswordInput";
import { EMAIL_NOT_VERIFIED_MESSAGE } from "./authPatterns";
import { type CaptchaHandle, CaptchaWidget } from "./CaptchaWidget";
import { pendingSignUp } from "./pendingSignUp";
import "../ui/Field/Field.css";
import "./signIn.css";

interface LoginFormProps {
  rememberMe: boolean;
  captchaTheme?: "light" | "dark";
}

export function LoginForm({ rememberMe, captchaTheme = "dark" }: LoginFormProps) {
  const { t } = useTranslation();
  const { login, accessToken } = useAuth();
  const captcha = useRef<CaptchaHandle>(null);
  // Holds the address that was submitted, so the code goes there even if the field is edited
  // afterwards.
  const [unverifiedEmail, setUnverifiedEmail] = useState<string | null>(null);
  // The captcha token is listed among the defaults so that errors can be set under its name; its
  // value stays in the widget and is read on submit.
  const { control, handleSubmit, setError, clearErrors, formState } = useForm({
    resolver: async (...input) => {
      // The resolver is loaded on demand, and this call waits for it if the focus handler has not
      // finished.
      const loaded = await loadResolver().catch(() => null);
      if (loaded) return loaded.loginResolver(t)(...input);
      const message = t("auth.formError.somethingWentWrong");
      // Without the resolver nothing can be checked, so an error is returned in its place: any
      // error here keeps the form from being sent.
      return { values: {}, errors: { password: { type: "missing", message } } };
    },
    defaultValues: { email: "", password: "", captchaToken: "" },
  });

  // Failures of the whole login show at the password, which also takes the focus for the next try.
  const showFailure = (message: string) => setError("password", { message }, { shouldFocus: true });

  const submit = handleSubmit(async ({ email, password }) => {
    // Read at the last moment, since a token may expire while the user types and the widget then
    // drops it.
    const captchaToken = captcha.current?.getToken();
    if (!captchaToken) {
      // The widget's onTokenChange clears this error as soon as the challenge is solved.
      setError("captchaToken", {
        message: t("auth.formError.captchaRequired") || "Please complete the captcha",
      });
      return;
    }
    try {
      await login({ email, password, rememberMe, captchaToken });
    } catch (error) {
      const message = failureMessage(error);
      // Offers the new code in addition to the message, which is shown below as well.
      if (message === EMAIL_NOT_VERIFIED_MESSAGE) setUnverifiedEmail(email);
      showFailure(explain(error, message) ?? t("auth.formError.somethingWentWrong"));
      // Drops the token that went with the failed attempt; until the challenge yields another, a
      // new submit stops at the captcha error.
      captcha.current?.reset();
    }
  });

  // React's focus events bubble, so entering any control of the form triggers the loading.
  return (
    <form className="sign-in__form" noValidate onFocus={prepareLogin} onSubmit={submit}>
      <PasswordInput
        control={control}
        name="email"
        type="email"
        label={t("auth.email")}
        placeholder="name@example.com"
      />
      <PasswordInput
        control={control}
        name="password"
        type="password"
        label={t("auth.password")}
        placeholder={t("auth.password")}
      />
      <div className="field">
        <CaptchaWidget
          ref={captcha}
          siteKey={CAPTCHA_SITE_KEY}
          theme={captchaTheme}
          onTokenChange={() => clearErrors("captchaToken")}
        />
        {formState.errors.captchaToken && (
          <FieldMessage>{formState.errors.captchaToken.message}</FieldMessage>
        )}
      </div>
      {/* Stays busy after a login that worked, until the next page stands or the session has ended again. */}
      <ActionButton
        type="submit"
        pending={formState.isSubmitting || (formState.isSubmitSuccessful && accessToken !== null)}
      >
        {t("auth.login")}
      </ActionButton>
      <div className="sign-in__links">
        <Link to={AppRoute.SIGNUP}>{t("auth.createAccount")}</Link>
        <Link to={AppRoute.FORGOT_PASSWORD}>{t("auth.forgotPassword")}</Link>
      </div>
      {unverifiedEmail && <VerifyAgain email={unverifiedEmail} onFailure={showFailure} />}
    </form>
  );
}

/**
 * Used by the focus handler and the resolver alike; a module that has been imported once is not
 * evaluated again.
 */
const loadResolver = () => orReload(() => import("./loginResolver"));

/** What checks and sends the form comes before the user types: only then may it need a reload. */
function prepareLogin(): void {
  // A failure here stays silent because the user has not asked for anything yet; submitting loads
  // the resolver again and reports it.
  Promise.all([loadResolver(), loadAuthService()]).catch(() => {});
}

/** What the server says of wrong credentials shows as it comes; of anything else, nothing does. */
function explain(error: unknown, message: string | undefined): string | undefined {
  // A network failure has no response, so the status is undefined and the caller shows its general
  // text.
  const status = (error as AxiosError).response?.status;
  // These two messages pass whatever the status is.
  if (message === EMAIL_NOT_VERIFIED_MESSAGE || message === "Invalid password") return message;
  // A 401 without a message reads "Invalid credentials"; a 500 gives undefined even if it carries
  // a message, and the caller's general text takes over.
  return status === 401 || status === 400 ? message || "Invalid credentials" : undefined;
}

/**
 * The form passes its own showFailure as onFailure, so a failed sending shows at the password
 * field too.
 */
interface VerifyAgainProps {
  email: string;
  onFailure: (message: string) => void;
}

/** Sends a new code to an address that was never confirmed, and leads to where it is asked for. */
function VerifyAgain({ email, onFailure }: VerifyAgainProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [isSending, setIsSending] = useState(false);

  async function sendCode() {
    setIsSending(true);
    try {
      // The service may still be loading, or have failed to load on focus, so it is awaited here
      // inside the try.
      await (await loadAuthService()).resendOtp({ email });
      // Kept only once the code has been sent, and before leaving; the address also goes along in
      // the navigation state.
      pendingSignUp.keepEmail(email);
      void navigate(AppRoute.VERIFY_ACCOUNT, { state: { email } });
    } catch (error) {
      onFailure(failureMessage(error) || t("auth.formError.somethingWentWrong"));
    } finally {
      // Runs after success and failure alike, so the button can be pressed again.
      setIsSending(false);
    }
  }

  return (
    <ActionButton variant="secondary" disabled={isSending} onPress={sendCode}>
      {isSending ? t("auth.sending") : t("auth.verifyAgain")}
    </ActionButton>
  );
}
