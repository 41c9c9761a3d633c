import { type ReactNode, type Ref, useRef, useState } from "react";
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
  /** In place of `onPress`: the button is pending until it is done, and a second press meanwhile does nothing. */
  action?: () => Promise<unknown>;
  className?: string;
  icon?: ReactNode;
  children?: ReactNode;
}

/** What `Button` and `ActionButton` have in common: everything but the look. */
export function BaseButton({
  type = "button",
  disabled = false,
  pending = false,
  action,
  onPress,
  icon,
  children,
  ...rest
}: BaseButtonProps) {
  const { t } = useTranslation();
  const [isRunning, setRunning] = useState(false);
  const isLocked = useRef(false);
  const isPending = pending || isRunning;

  /** A second press may come before the first one shows: the state alone would let it through. */
  function run(action: () => Promise<unknown>) {
    if (isLocked.current) return;
    const done = action();
    isLocked.current = true;
    setRunning(true);
    // Only watched: what the action does not catch is reported as from any other press.
    void done.finally(() => {
      isLocked.current = false;
      setRunning(false);
    });
  }

  return (
    <>
      <AriaButton
        {...rest}
        type={type}
        isDisabled={disabled}
        isPending={isPending}
        onPress={action ? () => run(action) : onPress}
      >
        {isPending ? <Spinner label={t("common.loading")} /> : icon}
        {children}
      </AriaButton>
      {/* A pending button submits nothing, but Enter in a lone field would: this one stops it. */}
      {isPending && type === "submit" && <button type="submit" disabled hidden />}
    </>
  );
}
