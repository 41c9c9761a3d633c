/*
 * Builds the check of the request form from the shared report rules, a category and an optional
 * file, with messages in the language of the given t.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";
import type { SupportCategory } from "../../../core/api/support/types";
import { getReportRules } from "../../../core/reportRules";

/**
 * The form's counter takes the same number, so the limit shown and the limit checked can't drift
 * apart.
 */
export const DESCRIPTION_MAX_LENGTH = 2000;

export function getSupportRequestSchema(t: TFunction) {
  const tooLong = t("customerSupport.formError.descriptionMaxLength");
  // For the category any truthy value passes; its exact type is known to the compiler only.
  return z.object({
    ...getReportRules(t, DESCRIPTION_MAX_LENGTH, tooLong),
    category: z.custom<SupportCategory>(Boolean, t("customerSupport.formError.categoryRequired")),
    // The file area takes no other than fitting ones.
    attachment: z.optional(z.custom<File>()),
  });
}

export type SupportRequestForm = z.infer<ReturnType<typeof getSupportRequestSchema>>;
