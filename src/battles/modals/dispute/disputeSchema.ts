import type { TFunction } from "i18next";
import * as z from "zod/mini";

export const DESCRIPTION_MAX_LENGTH = 200;

export function getDisputeSchema(t: TFunction) {
  return z.object({
    quellorName: z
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
    battleCode: z.string().check(z.minLength(1, t("dispute.formError.battleIdRequired"))),
    battleLink: z.string().check(
      z.minLength(1, { error: t("dispute.formError.battleLinkRequired"), abort: true }),
      z.refine((text) => URL.canParse(text), t("dispute.formError.invalidUrl")),
    ),
    disputeCategory: z.string().check(z.minLength(1, t("dispute.formError.disputeCategoryRequired"))),
    description: z
      .string()
      .check(
        z.minLength(1, { error: t("dispute.formError.descriptionRequired"), abort: true }),
        z.minLength(10, t("dispute.formError.descriptionMinLength")),
        z.maxLength(DESCRIPTION_MAX_LENGTH, t("dispute.formError.descriptionMaxLength")),
      ),
  });
}
