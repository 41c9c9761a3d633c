import { CircleAlert } from "lucide-react";
import type { ReactNode } from "react";
import "./Field.css";

/** What is wrong with a field. Its `id` goes into the control's `aria-describedby`. */
export function FieldMessage({ id, children }: { id?: string; children: ReactNode }) {
  return (
    <p id={id} role="alert" className="field__message">
      <CircleAlert className="icon" />
      {children}
    </p>
  );
}
