/*
 * Confirms a new account's address with the code sent to it, then signs the user in. The address
 * comes from the navigation state or from `pendingSignUp`, and goes with the code both into the
 * schema and to the server. On success the stored sign-up is cleared and the user store prepared
 * before `setAuth` starts the session. Failures of verifying and of resending both end as an error
 * at the code field.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { X } from "lucide-react";
import { useForm, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useLocation, useNavigate } from "react-router";
import { authService } from "../core/api/auth/authService";
import { AppRoute } from "../core/routes";
import { useAuth } from "../core/session/AuthProvider";
import { useUserStore } from "../core/stores/userStore";
import { analytics, buildTrackingData, makeEventId } from "../core/tracking";
import { failureText } from "../i18n/serverMessages";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { IconButton } from "../ui/IconButton/IconButton";
import { AuthContainer } from "./AuthContainer";
import { verifyAccountSchema } from "./authSchemas";
import { OtpInput } from "./OtpInput";
import { pendingSignUp } from "./pendingSignUp";
import "./signIn.css";

export function VerifyAccountPage() {
  const { t } = useTranslation();
  const { state, key } = useLocation();
  const navigate = useNavigate();
  const { setAuth } = useAuth();
  // `||` also passes over an empty address in the state. If the store has none either, the result
  // is empty, the schema's address rule fails and the confirm button stays disabled whatever code
  // is typed.
  const email: string = state?.email || pendingSignUp.email();
  const schema = verifyAccountSchema(t);
  const { control, handleSubmit, setError, resetField, formState } = useForm({
    resolver: zodResolver(schema),
    defaultValues: { email, code: "" },
  });
  // Not the form's own verdict: a code that the server did not get to check can be sent again.
  const isComplete = schema.safeParse(useWatch({ control })).success;

  // Both errors go to the code field because it is the form's only visible one; the address has no
  // input here that could show a message.
  function showFailure(error: unknown) {
    const message = failureText(error, t, t("auth.formError.somethingWentWrong"));
    setError("code", { message }, { shouldFocus: true });
  }

  const submit = handleSubmit(async ({ code }) => {
    try {
      const record = await authService.verifyEmail({
        email,
        token: code,
        referralCode: pendingSignUp.referralCode(),
        tracking_data: buildTrackingData(makeEventId()),
      });
      // Cleared only once the server has accepted the code: after a wrong one, the next attempt
      // still needs the referral code, and a reload still needs the address.
      pendingSignUp.forget();
      void analytics.trackAllCompleteRegistration();
      // `getState` reads the store once, outside rendering, so the page does not subscribe to its
      // changes.
      const { setFirstLogin, openUserNameModal } = useUserStore.getState();
      // Set before `setAuth`, so that the flag is already in place when the next page first
      // renders.
      setFirstLogin(true);
      // Being signed in leads away from this page; the question for a username stands above the next one.
      await setAuth({ ...record, user: { email, ...record.user } }, record.access_token);
      // A record without a user counts as one without a username, so the question is asked then
      // too.
      if (!record.user?.username) void openUserNameModal();
    } catch (error) {
      showFailure(error);
    }
  });

  // The reset has to come before the request: it clears the field's error along with its value,
  // and would otherwise wipe out a message from `showFailure`. Without an address the field is
  // emptied but nothing is sent.
  async function resend() {
    resetField("code");
    if (email) await authService.resendOtp({ email }).catch(showFailure);
  }

  return (
    <AuthContainer title={t("auth.accountWasCreated")}>
      <p>{t("auth.youMustVerifyYourEmail")}</p>
      <p className="sign-in__address">
        <bdi>{email}</bdi>
        <IconButton
          label={t("common.back")}
          // Opened by its address, the page has nothing of ours behind it.
          onPress={() => (key === "default" ? navigate(AppRoute.SIGNUP) : navigate(-1))}
        >
          <X className="icon" />
        </IconButton>
      </p>
      <form className="sign-in__form" noValidate onSubmit={submit}>
        <OtpInput control={control} name="code" onResend={resend} />
        <ActionButton type="submit" disabled={!isComplete} pending={formState.isSubmitting}>
          {t("auth.confirm")}
        </ActionButton>
      </form>
    </AuthContainer>
  );
}
