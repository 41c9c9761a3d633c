import type { ReactNode, Ref } from "react";
import { Button as AriaButton, type ButtonProps as AriaButtonProps } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { Spinner } from "../Spinner/Spinner";
import "./BaseButton.css";

export interface BaseButtonProps
  extends Omit<AriaButtonProps, "children" | "className" | "isDisabled" | "isPending" | "onClick"> {
  ref?: Ref<HTMLButtonElement>;
  disabled?: boolean;
  /** Busy with its own action: keeps the focus, ignores presses and shows a spinner. */
  pending?: boolean;
  className?: string;
  icon?: ReactNode;
  children?: ReactNode;
}

/** What `Button` and `ActionButton` have in common: everything but the look. */
export function BaseButton({
  type = "button",
  disabled = false,
  pending = false,
  icon,
  children,
  ...rest
}: BaseButtonProps) {
  const { t } = useTranslation();
  return (
    <>
      <AriaButton {...rest} type={type} isDisabled={disabled} isPending={pending}>
        {pending ? <Spinner label={t("common.loading")} /> : icon}
        {children}
      </AriaButton>
      {/* A pending button submits nothing, but Enter in a lone field would: this one stops it. */}
      {pending && type === "submit" && <button type="submit" disabled hidden />}
    </>
  );
}
