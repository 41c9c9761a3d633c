/*
 * Draws a switch on top of a real checkbox, which is hidden from sight but still gives it focus,
 * the space key and clicks on the label.
 */
import type { ReactNode } from "react";
import "./Switch.css";

interface SwitchProps {
  isSelected?: boolean;
  onChange?: (isSelected: boolean) => void;
  disabled?: boolean;
  className?: string;
  children?: ReactNode;
}

/** A label with a switch at its end, controlled through `isSelected` and `onChange`. */
export function Switch({
  isSelected = false,
  onChange,
  disabled = false,
  className = "",
  children,
}: SwitchProps) {
  // The data attributes are `undefined` rather than `false` when off, since a selector like
  // `[data-selected]` would match "false" too.
  return (
    <label
      className={`switch ${className}`}
      data-selected={isSelected || undefined}
      data-disabled={disabled || undefined}
    >
      <input
        type="checkbox"
        role="switch"
        className="visually-hidden"
        checked={isSelected}
        aria-checked={isSelected}
        disabled={disabled}
        onChange={({ target }) => onChange?.(target.checked)}
      />
      {children}
      <span className="switch__track" />
    </label>
  );
}
