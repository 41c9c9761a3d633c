/*
 * Builds the zod fields for name, email and description, with messages translated at the moment of
 * the call, so a change of language needs a new call.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";

/** What every form that reports a problem to us asks for: who writes, and what happened. */
export function getReportRules(t: TFunction, descriptionLimit: number, descriptionTooLong: string) {
  // An aborting first check keeps an empty field to one message: "" as a description would
  // otherwise also fail the minimum of 10. The name needs no abort, since "" cannot exceed 255.
  return {
    name: z
      .string()
      .check(
        z.minLength(1, t("dispute.formError.quellorNameRequired")),
        z.maxLength(255, t("dispute.formError.quellorNameMaxLength")),
      ),
    email: z
      .string()
      .check(
        z.minLength(1, { error: t("dispute.formError.emailRequired"), abort: true }),
        z.regex(z.regexes.unicodeEmail, t("dispute.formError.invalidEmail")),
      ),
    description: z
      .string()
      .check(
        z.minLength(1, { error: t("dispute.formError.descriptionRequired"), abort: true }),
        z.minLength(10, t("dispute.formError.descriptionMinLength")),
        z.maxLength(descriptionLimit, descriptionTooLong),
      ),
  };
}
