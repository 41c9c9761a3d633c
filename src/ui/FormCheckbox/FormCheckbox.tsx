/*
 * Ties a checkbox to a form's field, with an optional link beside it and the error message below.
 * The form holds the value: a press goes to the form first and comes back as the selected state.
 */
import { type ReactNode, useId } from "react";
import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";
import { Checkbox } from "../Checkbox/Checkbox";
import type { FieldProblem } from "../Field/Field";
import { FieldMessage } from "../Field/FieldMessage";
import "../Field/Field.css";
import "./FormCheckbox.css";

interface FormCheckboxProps<Values extends FieldValues> {
  name: FieldPath<Values>;
  control: Control<Values>;
  text?: ReactNode;
  /**
   * The link appears only with this text; `link` alone shows nothing.
   */
  linkText?: string;
  link?: string;
  error?: FieldProblem;
  disabled?: boolean;
  className?: string;
  /**
   * Called after the form has taken the new value, so a listener that reads the form finds it
   * there.
   */
  onValueChange?: (value: boolean) => void;
}

export function FormCheckbox<Values extends FieldValues>({
  name,
  control,
  text,
  linkText,
  link,
  error,
  disabled = false,
  className = "",
  onValueChange,
}: FormCheckboxProps<Values>) {
  // Only a value of exactly `true` ticks the box, so a field without a default starts unticked.
  const { field } = useController({ name, control });
  // Joins the box to its message, and is referred to only while there is a message to read out.
  const messageId = useId();
  return (
    <div className={`field ${className}`}>
      {/* The link stands beside the label: a press on it must not tick the box. */}
      <div className="form-checkbox">
        <Checkbox
          inputRef={field.ref}
          name={name}
          isSelected={field.value === true}
          disabled={disabled}
          isInvalid={!!error}
          aria-describedby={error?.message ? messageId : undefined}
          onBlur={field.onBlur}
          onChange={(value) => {
            field.onChange(value);
            onValueChange?.(value);
          }}
        >
          {text}
        </Checkbox>
        {linkText && (
          <a href={link} target="_blank" rel="noopener noreferrer">
            {linkText}*
          </a>
        )}
      </div>
      {error?.message && <FieldMessage id={messageId}>{error.message}</FieldMessage>}
    </div>
  );
}
