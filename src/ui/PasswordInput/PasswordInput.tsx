/*
 * Binds one text box to a react-hook-form field and frames it with label and error. Typing goes to
 * the form first and then to the owner's onEdit; the value shown comes back from the form. Whether
 * a password is readable is the only state kept here.
 */
import { Eye, EyeOff } from "lucide-react";
import { useId, useState } from "react";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { describeControl, Field } from "../Field/Field";
import { IconButton } from "../IconButton/IconButton";
import "../Field/Field.css";

interface PasswordInputProps<Values extends FieldValues> {
  control: Control<Values>;
  name: FieldPath<Values>;
  label: string;
  placeholder?: string;
  type: "email" | "password";
  /** What a password manager may fill in; the current credentials unless said otherwise. */
  autoComplete?: string;
  /** What is known against the value beyond the form's own rules. */
  problem?: string;
  /** The id of an explanation under the field. */
  describedBy?: string;
  /**
   * Runs after each change the user makes in the box, not when the form sets the value itself.
   */
  onEdit?: () => void;
}

/** A field for credentials: an e-mail address, or a password, which it can show. */
export function PasswordInput<Values extends FieldValues>({
  control,
  name,
  label,
  placeholder,
  type,
  autoComplete = type === "email" ? "username" : "current-password",
  problem,
  describedBy,
  onEdit,
}: PasswordInputProps<Values>) {
  const { t } = useTranslation();
  // Shared by the frame and the input's attributes, so that label, box and error belong together.
  const id = useId();
  // Changes only the type of the input, never its value. For an e-mail address there is no button
  // to switch it, so it stays false.
  const [isShown, setIsShown] = useState(false);
  const { field, fieldState } = useController({ control, name });
  // The form's own error goes before the problem handed in; an empty problem counts as none.
  const error = fieldState.error ?? (problem ? { message: problem } : undefined);
  // These attributes are spread first on the input; the aria-describedby after them must join both
  // ids, or the outer explanation would displace the error's.
  const described = describeControl(id, true, error);

  function change(text: string) {
    field.onChange(text);
    onEdit?.();
  }

  return (
    <Field id={id} label={label} error={error}>
      <div className="field__frame" data-invalid={error ? true : undefined}>
        <input
          {...described}
          aria-describedby={
            [described["aria-describedby"], describedBy].filter(Boolean).join(" ") || undefined
          }
          className="field__input"
          ref={field.ref}
          name={name}
          type={isShown ? "text" : type}
          inputMode={type === "email" ? "email" : undefined}
          autoComplete={autoComplete}
          autoCapitalize="none"
          spellCheck={false}
          placeholder={placeholder}
          value={field.value}
          onChange={(event) => change(event.target.value)}
          onBlur={field.onBlur}
        />
        {type === "password" && (
          <IconButton
            label={
              isShown ? t("auth.hidePassword", "Hide password") : t("auth.showPassword", "Show password")
            }
            onPress={() => setIsShown(!isShown)}
          >
            {isShown ? <EyeOff className="icon" /> : <Eye className="icon" />}
          </IconButton>
        )}
      </div>
    </Field>
  );
}
