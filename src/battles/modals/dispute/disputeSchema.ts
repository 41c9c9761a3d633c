/*
 * Builds the zod schema of the dispute form and derives the type of its values from it. Name,
 * e-mail and description take their rules from getReportRules. Messages are translated while the
 * schema is built, so it keeps the language of that moment.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";
import { getReportRules } from "../../../core/reportRules";

export const DESCRIPTION_MAX_LENGTH = 200;

export function getDisputeSchema(t: TFunction) {
  const tooLong = t("dispute.formError.descriptionMaxLength");
  const { name, email, description } = getReportRules(t, DESCRIPTION_MAX_LENGTH, tooLong);
  // An empty link stops at its first check: abort keeps z.url from adding a second message.
  return z.object({
    quellorName: name,
    email,
    battleCode: z.string().check(z.minLength(1, t("dispute.formError.battleIdRequired"))),
    battleLink: z
      .string()
      .check(
        z.minLength(1, { error: t("dispute.formError.battleLinkRequired"), abort: true }),
        z.url(t("dispute.formError.invalidUrl")),
      ),
    disputeCategory: z.string().check(z.minLength(1, t("dispute.formError.disputeCategoryRequired"))),
    description,
    // The file area takes no other than fitting ones.
    attachment: z.optional(z.custom<File>()),
  });
}

export type DisputeValues = z.infer<ReturnType<typeof getDisputeSchema>>;
