import type { TFunction } from "i18next";
import * as z from "zod/mini";
import type { SettingsProfile } from "../../core/api/account/types";
import { normalizeLanguage } from "../../i18n/languages";
import { countGraphemes, namesSchema, truncateGraphemes } from "../prompts/nameRules";
import { USERNAME_MAX_LENGTH, USERNAME_MIN_LENGTH, USERNAME_PATTERN } from "../prompts/usernameRules";

export function profileSchema(t: TFunction, language: string) {
  const length = (text: string) => countGraphemes(text, language);
  return z.extend(namesSchema(t, language), {
    username: z.string().check(
      z.minLength(1, t("accountSettings.validation.usernameRequired")),
      z.refine(
        (text) => length(text) >= USERNAME_MIN_LENGTH,
        t("accountSettings.validation.usernameMinLength"),
      ),
      z.refine(
        (text) => length(text) <= USERNAME_MAX_LENGTH,
        t("accountSettings.validation.usernameMaxLength"),
      ),
      z.regex(USERNAME_PATTERN, t("accountSettings.validation.usernameInvalidFormat")),
    ),
    country: z.string(),
    language: z.string(),
  });
}

export type ProfileValues = z.infer<ReturnType<typeof profileSchema>>;

/** What the form shows of a saved profile; the country of the user's address stands in for a missing one. */
export function toProfileValues(profile: SettingsProfile, geoCountry = ""): ProfileValues {
  return {
    username: profile.username ?? "",
    firstName: profile.firstName ?? "",
    lastName: profile.lastName ?? "",
    country: profile.country || geoCountry,
    language: normalizeLanguage(profile.notificationLanguage ?? ""),
  };
}

/** What the username field keeps of a typed or pasted text. */
export function toUsername(text: string, language: string): string {
  return truncateGraphemes(text.replace(/\s/g, ""), USERNAME_MAX_LENGTH, language);
}

/** Whether the service is worth asking if the username is free. */
export function isNewUsername(username: string, saved: string | null): boolean {
  return username !== saved && username.length >= USERNAME_MIN_LENGTH && USERNAME_PATTERN.test(username);
}
