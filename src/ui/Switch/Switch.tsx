import type { ReactNode } from "react";
import { Switch as AriaSwitch, type SwitchProps as AriaSwitchProps } from "react-aria-components/Switch";
import "./Switch.css";

interface SwitchProps extends Omit<AriaSwitchProps, "children" | "className" | "isDisabled"> {
  disabled?: boolean;
  className?: string;
  children?: ReactNode;
}

/** A label with a switch at its end, controlled through `isSelected` and `onChange`. */
export function Switch({ disabled = false, className = "", children, ...rest }: SwitchProps) {
  return (
    <AriaSwitch {...rest} isDisabled={disabled} className={`switch ${className}`}>
      {children}
      <span className="switch__track" />
    </AriaSwitch>
  );
}
