/*
 * Draws the dispute form: read-only facts about the battle, then the category, description and
 * attachment that the user fills in. It keeps no state of its own. Values and errors live in the
 * form object from the caller, and the hooks here subscribe to the parts that this component has
 * to redraw for. On submit the form object checks the values first and hands them to the caller,
 * which does the sending and reports back through isSubmitting.
 */
import { Controller, type UseFormReturn, useFormState, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import type { DisputeCategory } from "../../../core/api/battles/types";
import { showToast } from "../../../core/stores/toastStore";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { AttachmentField } from "../../../ui/AttachmentField/AttachmentField";
import { CopyButton } from "../../../ui/CopyButton/CopyButton";
import { CountedText } from "../../../ui/CountedText/CountedText";
import { FormInput } from "../../../ui/FormInput/FormInput";
import { FormSelect } from "../../../ui/FormSelect/FormSelect";
import { DESCRIPTION_MAX_LENGTH, type DisputeValues } from "./disputeSchema";
import "../../../ui/ModalWrapper/ModalWrapper.css";
import "./DisputeForm.css";

interface DisputeFormProps {
  form: UseFormReturn<DisputeValues>;
  /**
   * Comes from the caller's request, not from the form's own submit state.
   */
  isSubmitting: boolean;
  /**
   * Called only with values that have passed the form's resolver.
   */
  onSubmit: (values: DisputeValues) => void;
}

/**
 * Each pair holds the value to send and the last part of its translation key, in the order of the
 * options. The satisfies clause rejects a value that is not a DisputeCategory, but it does not
 * notice when a category has no row here.
 */
const CATEGORIES = [
  ["ORDER_EXECUTION_SLIPPAGE", "orderExecutionSlippage"],
  ["STOP_LOSS_TAKE_PROFIT_FAILURES", "stopLossTakeProfitFailures"],
  ["PNL_CALCULATION_ERROR", "pnlWronglyCalculated"],
  ["PRIZE_DISTRIBUTION_ERROR", "prizeWronglyDistributed"],
  ["OVERCHARGED_PARTICIPATION_FEE", "overchargedParticipationFee"],
  ["ABUSE_FROM_OTHER_TRADERS", "abuseUnfairActionsTraders"],
  ["ABUSE_FROM_FAMILIA_MEMBER", "familiaMemberAbuse"],
] as const satisfies [DisputeCategory, string][];

export function DisputeForm({ form, isSubmitting, onSubmit }: DisputeFormProps) {
  const { t } = useTranslation();
  const { control, handleSubmit, setValue } = form;
  // Subscribes this component to the errors, so that messages appear although the form was created
  // in the parent.
  const { errors } = useFormState({ control });
  // Watched because the copy button depends on it: a link of blanks gets no button, and the copied
  // text is trimmed.
  const battleLink = useWatch({ control, name: "battleLink" });
  // The attachment is not bound through control like the other fields. Its field writes with
  // setValue, and this watch brings the chosen file back for display.
  const attachment = useWatch({ control, name: "attachment" });

  // Shared by the four facts and spread first, so that a prop given on a single field would win
  // over these.
  const fact = { control, readonly: true, className: "dispute__fact" };
  // With noValidate the browser's own checks stay off, for example on the email field, and
  // messages come from the form's errors alone. In the description, data-typed turns false into
  // undefined because React would otherwise write the attribute out as "false", and a selector
  // that tests only for its presence would still match.
  return (
    <form className="modal__form" noValidate onSubmit={handleSubmit(onSubmit)}>
      <div className="dispute__facts">
        <FormInput
          {...fact}
          name="quellorName"
          label={t("dispute.form.quellorName")}
          error={errors.quellorName}
        />
        <FormInput {...fact} name="email" type="email" label={t("dispute.form.email")} error={errors.email} />
        <FormInput {...fact} name="battleCode" label={t("dispute.form.battleId")} error={errors.battleCode} />
        <FormInput
          {...fact}
          name="battleLink"
          label={t("dispute.form.battleLink")}
          error={errors.battleLink}
          iconEnd={
            battleLink.trim() && (
              <CopyButton
                text={battleLink.trim()}
                onCopied={() =>
                  showToast({ header: t("dispute.copy.title"), message: t("dispute.copy.successMessage") })
                }
              />
            )
          }
        />
      </div>
      <FormSelect
        control={control}
        name="disputeCategory"
        className="dispute__category"
        label={t("dispute.form.disputeCategory")}
        placeholder={t("common.select")}
        options={CATEGORIES.map(([value, key]) => ({ value, label: t(`dispute.categories.${key}`) }))}
        error={errors.disputeCategory}
        forceTheme="dark"
        subClass="dispute__categories"
      />
      <Controller
        control={control}
        name="description"
        render={({ field, fieldState }) => (
          <CountedText
            {...field}
            data-typed={fieldState.isDirty || undefined}
            label={t("dispute.form.description")}
            placeholder={t("dispute.form.descriptionPlaceholder")}
            error={errors.description}
            rows={4}
            limit={DESCRIPTION_MAX_LENGTH}
            beyond="allow"
          />
        )}
      />
      <AttachmentField file={attachment} onChange={(file) => setValue("attachment", file)} />
      <div className="modal__actions">
        <ActionButton type="submit" pending={isSubmitting}>
          {t(isSubmitting ? "common.submitting" : "common.submit")}
        </ActionButton>
      </div>
    </form>
  );
}
