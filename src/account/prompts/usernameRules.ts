/*
 * Holds the limits for usernames and the schema that reports a breach of them.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";

export const USERNAME_MIN_LENGTH = 3;
export const USERNAME_MAX_LENGTH = 14;
/**
 * Admits ASCII letters only, so in a matching name the length in code units equals the number of
 * characters. The "+" makes it refuse an empty text too.
 */
export const USERNAME_PATTERN = /^[a-zA-Z0-9_]+$/;

export const USERNAME_DEFAULTS = { userName: "" };

/** The first rule that fails gives the message. */
export function usernameSchema(t: TFunction) {
  return z.object({
    userName: z
      .string()
      .check(
        z.minLength(1, t("profile.formError.userNameRequired")),
        z.minLength(USERNAME_MIN_LENGTH, t("profile.formError.userNameMinLength")),
        z.maxLength(USERNAME_MAX_LENGTH, t("profile.formError.userNameMaxLength")),
        z.regex(USERNAME_PATTERN, t("profile.formError.userNameInvalidFormat")),
      ),
  });
}
