import type { ReactNode } from "react";
import { FieldMessage } from "./FieldMessage";
import "./Field.css";

/** A form library's error, as far as a field shows it. */
export interface FieldProblem {
  message?: string;
}

interface FieldProps {
  /** The id of the control inside. */
  id: string;
  label?: ReactNode;
  required?: boolean;
  error?: FieldProblem;
  className?: string;
  children: ReactNode;
}

/** Label above, message below. Spread `describeControl` on the control to tie it to both. */
export function Field({ id, label, required, error, className = "", children }: FieldProps) {
  return (
    <div className={`field ${className}`} data-invalid={error ? true : undefined}>
      {label && (
        <label id={`${id}-label`} className="field__label" htmlFor={id} data-required={required || undefined}>
          {label}
        </label>
      )}
      {children}
      {error?.message && <FieldMessage id={`${id}-message`}>{error.message}</FieldMessage>}
    </div>
  );
}

export function describeControl(id: string, required?: boolean, error?: FieldProblem) {
  return {
    id,
    "aria-required": required || undefined,
    "aria-invalid": error ? true : undefined,
    "aria-describedby": error?.message ? `${id}-message` : undefined,
  };
}
