/*
 * Lays out the fields of a support request over a form object that the caller owns. A submit runs
 * the form's resolver first, and only values that pass it reach onSubmit; otherwise the errors
 * appear at their fields. While a request is being sent the fields are inert and the button shows
 * that it is pending.
 */
import { Controller, type UseFormReturn, useFormState, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { ActionButton } from "../../../ui/ActionButton/ActionButton";
import { AttachmentField } from "../../../ui/AttachmentField/AttachmentField";
import { CountedText } from "../../../ui/CountedText/CountedText";
import { FormInput } from "../../../ui/FormInput/FormInput";
import { FormSelect } from "../../../ui/FormSelect/FormSelect";
import { supportCategoryOptions } from "../supportCategories";
import { DESCRIPTION_MAX_LENGTH, type SupportRequestForm } from "./supportRequestSchema";
import "../../../ui/ModalWrapper/ModalWrapper.css";

interface RequestFormProps {
  /**
   * Handed in, not created here: this component is unmounted while an outcome is shown, and the
   * values have to outlive that.
   */
  form: UseFormReturn<SupportRequestForm>;
  isSubmitting: boolean;
  onSubmit: (values: SupportRequestForm) => void;
}

export function RequestForm({ form, isSubmitting, onSubmit }: RequestFormProps) {
  const { t } = useTranslation();
  const { control, handleSubmit, setValue } = form;
  // Subscribes this component to the errors, so it renders again when a check fails or is put
  // right.
  const { errors } = useFormState({ control });
  // The file has no Controller. Watching the value is what brings it back to the attachment field
  // after setValue has stored it.
  const attachment = useWatch({ control, name: "attachment" });
  // With noValidate the browser doesn't hold back the submit with its own message on the email
  // field, so the resolver runs and its texts are the ones shown.
  return (
    <form className="modal__form" noValidate onSubmit={handleSubmit(onSubmit)}>
      {/* What is typed while the request is on its way would go with its outcome. */}
      <div className="modal__form" inert={isSubmitting}>
        <FormSelect
          control={control}
          name="category"
          label={t("customerSupport.requestCategory")}
          placeholder={t("common.select")}
          options={supportCategoryOptions(t)}
          error={errors.category}
          forceTheme="dark"
        />
        <FormInput control={control} name="name" label={t("dispute.form.quellorName")} error={errors.name} />
        <FormInput
          control={control}
          name="email"
          type="email"
          label={t("dispute.form.email")}
          error={errors.email}
        />
        <Controller
          control={control}
          name="description"
          render={({ field, fieldState }) => (
            <CountedText
              {...field}
              data-typed={fieldState.isDirty || undefined}
              label={t("dispute.form.description")}
              placeholder={t("dispute.form.description")}
              error={errors.description}
              rows={4}
              limit={DESCRIPTION_MAX_LENGTH}
              beyond="allow"
            />
          )}
        />
        <AttachmentField file={attachment} onChange={(file) => setValue("attachment", file)} />
      </div>
      <div className="modal__actions">
        <ActionButton type="submit" pending={isSubmitting}>
          {t(isSubmitting ? "common.submitting" : "common.submit")}
        </ActionButton>
      </div>
    </form>
  );
}
