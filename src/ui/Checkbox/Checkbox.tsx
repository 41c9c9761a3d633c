/*
 * Adapts the react-aria checkbox to this app's prop names: `disabled` becomes `isDisabled`,
 * `className` is a plain string added after `checkbox`, and the tick box is drawn ahead of the
 * children.
 */
import { Check } from "lucide-react";
import type { ReactNode } from "react";
import {
  Checkbox as AriaCheckbox,
  type CheckboxProps as AriaCheckboxProps,
} from "react-aria-components/Checkbox";
import "./Checkbox.css";

interface CheckboxProps extends Omit<AriaCheckboxProps, "children" | "className" | "isDisabled"> {
  disabled?: boolean;
  className?: string;
  children?: ReactNode;
}

/** A box to tick with its text, controlled through `isSelected` and `onChange`. */
export function Checkbox({ disabled = false, className = "", children, ...rest }: CheckboxProps) {
  // `rest` is spread first, so the props set after it win.
  return (
    <AriaCheckbox {...rest} isDisabled={disabled} className={`checkbox ${className}`}>
      <span className="checkbox__box">
        <Check className="icon" />
      </span>
      {children}
    </AriaCheckbox>
  );
}
