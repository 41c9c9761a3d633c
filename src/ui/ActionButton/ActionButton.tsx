import { BaseButton, type BaseButtonProps } from "../Button/BaseButton";
import "../Button/BaseButton.css";
import "./ActionButton.css";

interface ActionButtonProps extends BaseButtonProps {
  variant?: "primary" | "secondary" | "transparent" | "social" | "danger";
}

/** The wide call to action of sign-in screens, forms and modals. */
export function ActionButton({ variant = "primary", className = "", ...rest }: ActionButtonProps) {
  return <BaseButton {...rest} className={`action-button action-button--${variant} ${className}`} />;
}
