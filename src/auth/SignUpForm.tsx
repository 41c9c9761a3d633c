/*
 * Collects the address, password and country of a new account and sends them to `signup`. The
 * address is judged by the schema and also by `useEmailCheck`, whose verdict stays outside the
 * form's state and is joined to it only when the field and the button are drawn. The country comes
 * from a lookup, or from the visitor if that lookup fails. Success leads to the page that verifies
 * the address; a refusal that concerns the address stays at its field, and other failures go to
 * `onFailure`.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { Suspense, useEffect } from "react";
import { useForm, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { useGeoCountry } from "../core/geoCountry";
import { failureMessage } from "../core/http/serverMessage";
import { lazyPart } from "../core/lazyPart";
import { AppRoute } from "../core/routes";
import { useAuth } from "../core/session/AuthProvider";
import { failureText } from "../i18n/serverMessages";
import { ActionButton } from "../ui/ActionButton/ActionButton";
import { NewPasswordInput } from "../ui/PasswordInput/NewPasswordInput";
import { PasswordInput } from "../ui/PasswordInput/PasswordInput";
import { SIGN_UP_DEFAULTS, signUpSchema } from "./authSchemas";
import { useEmailCheck } from "./emailCheck";
import { pendingSignUp } from "./pendingSignUp";
import "./signIn.css";

// Only visitors whose country is not known by their address see it.
const CountrySelect = lazyPart(async () => ({
  select: (await import("../ui/CountrySelect/CountrySelect")).CountrySelect<typeof SIGN_UP_DEFAULTS>,
}));

/** Refusals that another address mends. */
const ADDRESS_REFUSED = /proton email is not allowed|email_address_invalid|email already exists/i;

export function SignUpForm({ onFailure }: { onFailure: () => void }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const { signup } = useAuth();
  const { control, handleSubmit, setError, setValue, formState } = useForm({
    resolver: zodResolver(signUpSchema(t)),
    mode: "onChange",
    // Nobody is told of a half-typed address that it is wrong.
    delayError: 700,
    defaultValues: SIGN_UP_DEFAULTS,
  });
  const { isValid, isSubmitting, errors } = formState;
  // `isValid` knows nothing of this result, so the submit button has to test `emailProblem` as
  // well.
  const emailProblem = useEmailCheck(useWatch({ control, name: "email" }));
  // While the lookup is still running there is neither a country nor an error. The select stays
  // hidden, and the empty country keeps the form invalid and the button disabled.
  const { data: country, isError: isCountryUnknown } = useGeoCountry();

  // The value is set by code and not by typing, so `shouldValidate` is what runs the schema again
  // and lets `isValid` turn true without another keystroke.
  useEffect(() => {
    if (country) setValue("country", country, { shouldValidate: true });
  }, [country, setValue]);

  const submit = handleSubmit(async (values) => {
    try {
      // The form asks for the password once, so the confirmation is simply a copy. `values` is the
      // schema's output, which means the address is already trimmed.
      await signup({ ...values, confirmPassword: values.password });
      // Kept only after `signup` has succeeded. The verification page prefers the address in the
      // navigation state and falls back on this one.
      pendingSignUp.keepEmail(values.email);
      void navigate(AppRoute.VERIFY_ACCOUNT, { state: { email: values.email } });
    } catch (error) {
      // The pattern is tried on the server's own message, not on the translated text. A failure
      // without a message becomes an empty text, matches nothing and goes to `onFailure`.
      if (!ADDRESS_REFUSED.test(failureMessage(error) ?? "")) return onFailure();
      // This error also disables the button through `errors.email`, until a change of the address
      // has the field validated again.
      setError("email", { message: failureText(error, t) }, { shouldFocus: true });
    }
  });

  return (
    <form className="sign-in__form" noValidate onSubmit={submit}>
      <PasswordInput
        control={control}
        name="email"
        type="email"
        label={t("auth.form.label.email")}
        placeholder={t("auth.form.placeholder.email")}
        problem={emailProblem ? t(emailProblem) : undefined}
      />
      <NewPasswordInput
        control={control}
        name="password"
        label={t("auth.form.label.password")}
        placeholder={t("auth.form.placeholder.password")}
      />
      {isCountryUnknown && (
        <Suspense>
          <CountrySelect
            control={control}
            name="country"
            label={t("auth.form.label.country")}
            placeholder={t("auth.form.placeholder.country")}
          />
        </Suspense>
      )}
      <ActionButton
        type="submit"
        disabled={!isValid || Boolean(errors.email ?? emailProblem)}
        pending={isSubmitting}
      >
        {t("auth.signup")}
      </ActionButton>
    </form>
  );
}
