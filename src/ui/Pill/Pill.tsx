/*
 * Wraps a toggle button whose state belongs to the owner: a press only reports the opposite state,
 * and the pill changes when isSelected does.
 */
import { Check } from "lucide-react";
import type { ReactNode } from "react";
import { ToggleButton } from "react-aria-components/ToggleButton";
import "./Pill.css";

interface PillProps {
  isSelected: boolean;
  onChange: (isSelected: boolean) => void;
  children: ReactNode;
}

/** A choice that is on or off. */
export function Pill({ isSelected, onChange, children }: PillProps) {
  return (
    <ToggleButton className="pill" isSelected={isSelected} onChange={onChange}>
      <Check className="icon" />
      {children}
    </ToggleButton>
  );
}
