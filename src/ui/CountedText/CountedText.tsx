import { type KeyboardEventHandler, type ReactNode, type RefCallback, useId } from "react";
import { describeControl, Field, type FieldProblem } from "../Field/Field";
import { useRuledText } from "../Field/useRuledText";
import "../Field/Field.css";
import "../FormInput/FormInput.css";
import "./CountedText.css";

interface CountedTextProps {
  value: string;
  onChange: (text: string) => void;
  /** In characters. */
  limit: number;
  /** What becomes of an edit beyond the limit: it is cut, refused whole, or left to the form's rules. */
  beyond?: "cut" | "refuse" | "allow";
  label?: ReactNode;
  placeholder: string;
  required?: boolean;
  error?: FieldProblem;
  className?: string;
  /** At first; the field grows with its text. Without it there is one line. */
  rows?: number;
  /** The counter where it says something else than length and limit, and its look. */
  count?: string;
  countClassName?: string;
  /** Beside the counter. */
  hint?: ReactNode;
  disabled?: boolean;
  readOnly?: boolean;
  onBlur?: () => void;
  onKeyDown?: KeyboardEventHandler;
  ref?: RefCallback<Box>;
}

type Box = HTMLInputElement | HTMLTextAreaElement;

/** A text with a limit, and a counter that says how near it is. */
export function CountedText({
  value,
  onChange,
  limit,
  beyond = "cut",
  label,
  placeholder,
  required,
  error,
  className = "",
  rows,
  count = `${value.length}/${limit}`,
  countClassName = "",
  hint,
  ...rest
}: CountedTextProps) {
  const id = useId();
  const isOver = value.length > limit;
  const typed = useRuledText<Box>(value, (text) => {
    if (beyond !== "refuse" || text.length <= limit) onChange(text);
  });
  const control = {
    ...rest,
    ...describeControl(id, required, error),
    "aria-describedby": error?.message ? `${id}-count ${id}-message` : `${id}-count`,
    "aria-label": label ? undefined : placeholder,
    className: `field__input ${isOver ? "over-limit" : ""}`,
    placeholder,
    ...typed,
    maxLength: beyond === "cut" ? limit : undefined,
  };
  return (
    <Field
      id={id}
      label={label}
      required={required}
      error={error}
      className={`counted-text ${value.length >= limit ? "field-limit" : ""} ${className}`}
    >
      <div className="field__frame" data-invalid={isOver || undefined}>
        {rows ? (
          <div className="field__grow" data-text={typed.value}>
            <textarea {...control} rows={rows} />
          </div>
        ) : (
          <input {...control} />
        )}
      </div>
      <p id={`${id}-count`} className={`counted-text__count ${isOver ? "over-limit" : ""} ${countClassName}`}>
        {hint}
        <span className="figure">{count}</span>
      </p>
    </Field>
  );
}
