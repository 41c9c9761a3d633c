import type { ReactNode, Ref } from "react";
import { Button as AriaButton, type ButtonProps as AriaButtonProps } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { Spinner } from "../Spinner/Spinner";

interface ActionButtonProps
  extends Omit<AriaButtonProps, "children" | "className" | "isDisabled" | "isPending"> {
  ref?: Ref<HTMLButtonElement>;
  variant?: "primary" | "secondary" | "transparent" | "social";
  disabled?: boolean;
  /** Busy with its own action: keeps the focus, ignores presses and shows a spinner. */
  pending?: boolean;
  className?: string;
  icon?: ReactNode;
  children?: ReactNode;
}

/** The wide call to action of sign-in screens, forms and modals. */
export function ActionButton({
  variant = "primary",
  type = "button",
  disabled = false,
  pending = false,
  className = "",
  icon,
  children,
  ...rest
}: ActionButtonProps) {
  const { t } = useTranslation();
  return (
    <>
      <AriaButton
        {...rest}
        type={type}
        isDisabled={disabled}
        isPending={pending}
        className={`action-button action-button--${variant} ${className}`}
      >
        {pending ? <Spinner label={t("common.loading")} /> : icon}
        {children}
      </AriaButton>
      {/* A pending button submits nothing, but Enter in a lone field would: this one stops it. */}
      {pending && type === "submit" && <button type="submit" disabled hidden />}
    </>
  );
}
