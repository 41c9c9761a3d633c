/*
 * Defines the rules and translated messages of the authentication forms as zod schemas. Small
 * builders for the address and the password are shared, and the schemas add what one form alone
 * needs. Each builder takes `t` and fixes its messages when called, so another language needs a
 * newly built schema.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";
import { REFUSED_EMAIL_DOMAINS } from "../settings";
import { AUTH_PATTERNS } from "./authPatterns";

export const FORGOT_PASSWORD_DEFAULTS = { email: "" };
export const NEW_PASSWORD_DEFAULTS = { password: "", confirmPassword: "" };
export const SIGN_UP_DEFAULTS = { email: "", password: "", country: "" };

/** The first rule that fails gives the field's message. */
function emailField(t: TFunction) {
  return z
    .string()
    .check(
      z.trim(),
      z.minLength(1, t("auth.formError.fieldRequired")),
      z.maxLength(255, t("auth.formError.emailMax")),
      z.regex(AUTH_PATTERNS.email, t("auth.formError.invalidEmail")),
    );
}

/** A password that exists may be older than today's rules. */
function passwordField(t: TFunction) {
  // There is no trimming here, unlike for the address: blanks at either end belong to the
  // password.
  return z
    .string()
    .check(
      z.minLength(1, t("auth.formError.fieldRequired")),
      z.maxLength(255, t("auth.formError.passwordMax")),
    );
}

function newPasswordField(t: TFunction) {
  // The strength rule is added after the inherited ones, so an empty field still reports first
  // that it is required.
  return passwordField(t).check(z.regex(AUTH_PATTERNS.password, t("auth.formError.invalidPassword")));
}

function isRefusedProvider(email: string): boolean {
  // The domain is lowered before the lookup, so "ann@Refused-1.example" is found as
  // "refused-1.example" and the list has to be in lower case. Text without an "@" has no second
  // part, hence the fallback.
  return REFUSED_EMAIL_DOMAINS.includes(email.split("@")[1]?.toLowerCase() ?? "");
}

export function loginSchema(t: TFunction) {
  return z.object({ email: emailField(t), password: passwordField(t), captchaToken: z.string() });
}

export function forgotPasswordSchema(t: TFunction) {
  return z.object({ email: emailField(t) });
}

export function signUpSchema(t: TFunction) {
  return z.object({
    email: emailField(t).check(
      z.refine((email) => !isRefusedProvider(email), t("auth.formError.protonMailNotSupported")),
    ),
    password: newPasswordField(t),
    country: z.string().check(z.trim(), z.minLength(1, t("auth.formError.fieldRequired"))),
  });
}

export function verifyAccountSchema(t: TFunction) {
  // The pattern wants exactly six digits, which agrees with the default `length` of `OtpInput`;
  // change both together.
  return z.object({
    email: emailField(t),
    code: z
      .string()
      .check(
        z.trim(),
        z.minLength(1, t("auth.formError.fieldRequired")),
        z.regex(/^[0-9]{6}$/, t("auth.formError.invalidCode")),
      ),
  });
}

export function newPasswordSchema(t: TFunction) {
  // An empty confirmation passes the comparison, so only its own rule reports it. `path` puts a
  // mismatch at the second field instead of on the form as a whole.
  return z
    .object({
      password: newPasswordField(t),
      confirmPassword: z.string().check(z.minLength(1, t("auth.formError.fieldRequired"))),
    })
    .check(
      z.refine(({ password, confirmPassword }) => !confirmPassword || password === confirmPassword, {
        path: ["confirmPassword"],
        error: t("auth.formError.passwordsDoNotMatch"),
      }),
    );
}
