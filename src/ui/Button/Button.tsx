/*
 * Adds the look to BaseButton: variant and size become class names, and all other props, the
 * pending and action behaviour included, pass through.
 */
import { BaseButton, type BaseButtonProps } from "./BaseButton";
import "./Button.css";

export type ButtonVariant = "primary" | "secondary" | "transparent" | "tertiary" | "quiet";
export type ButtonSize = "sm" | "md" | "lg";
type ButtonType = "button" | "submit" | "reset";

export interface ButtonProps extends BaseButtonProps {
  variant?: ButtonVariant;
  size?: ButtonSize;
  type?: ButtonType;
}

export function Button({ variant = "primary", size = "sm", className = "", ...rest }: ButtonProps) {
  const classes = ["button", `button--${variant}`, `button--${size}`, className];
  // The icon is read from rest, not taken out of it, so that BaseButton still receives it.
  if (!rest.icon) classes.push("button--without-icon");
  return <BaseButton {...rest} className={classes.join(" ")} />;
}
