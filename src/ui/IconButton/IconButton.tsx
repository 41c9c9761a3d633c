/*
 * Wraps the react-aria button for content that is only an icon, and makes the spoken name a
 * required prop.
 */
import type { ReactNode, Ref } from "react";
import { Button as AriaButton, type ButtonProps as AriaButtonProps } from "react-aria-components/Button";
import "../Button/BaseButton.css";
import "./IconButton.css";

interface IconButtonProps extends Omit<AriaButtonProps, "children" | "className" | "isDisabled" | "onClick"> {
  ref?: Ref<HTMLButtonElement>;
  /** What the button does, for those who cannot see the icon. */
  label: string;
  disabled?: boolean;
  className?: string;
  children: ReactNode;
}

/**
 * `children`, `ref` and the press handlers travel in `rest`. It is spread first, so the name, the
 * disabled state and the base class set here win.
 */
export function IconButton({ label, disabled = false, className = "", ...rest }: IconButtonProps) {
  return (
    <AriaButton {...rest} aria-label={label} isDisabled={disabled} className={`icon-button ${className}`} />
  );
}
