import type { ReactNode, Ref } from "react";
import { Button as AriaButton, type ButtonProps as AriaButtonProps } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { Spinner } from "../Spinner/Spinner";

export type ButtonVariant = "primary" | "secondary" | "transparent" | "tertiary" | "quiet";
export type ButtonSize = "sm" | "md" | "lg";
export type ButtonType = "button" | "submit" | "reset";

export interface ButtonProps
  extends Omit<AriaButtonProps, "children" | "className" | "type" | "isDisabled" | "isPending"> {
  ref?: Ref<HTMLButtonElement>;
  variant?: ButtonVariant;
  size?: ButtonSize;
  type?: ButtonType;
  disabled?: boolean;
  /** Busy with its own action: keeps the focus, ignores presses and shows a spinner. */
  pending?: boolean;
  className?: string;
  icon?: ReactNode;
  children?: ReactNode;
}

export function Button({
  variant = "primary",
  size = "sm",
  type = "button",
  disabled = false,
  pending = false,
  className = "",
  icon,
  children,
  ...rest
}: ButtonProps) {
  const { t } = useTranslation();
  const classes = ["button", `button--${variant}`, `button--${size}`, className];
  // In an icon's place the spinner needs no room of its own.
  if (pending && !icon) classes.push("button--with-spinner");
  return (
    <AriaButton {...rest} type={type} isDisabled={disabled} isPending={pending} className={classes.join(" ")}>
      {pending ? <Spinner label={t("common.loading")} /> : icon}
      {children}
    </AriaButton>
  );
}
