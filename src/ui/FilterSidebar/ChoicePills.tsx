import { Pill } from "../Pill/Pill";
import "./FilterPanel.css";

interface ChoicePillsProps<Value extends string> {
  /** The value "all" stands for no choice. */
  options: readonly { value: Value; label: string }[];
  chosen?: readonly Value[];
  onChange: (chosen: Value[] | undefined) => void;
  /** One below the other. */
  isList?: boolean;
}

/** Options of which any number may be chosen. */
export function ChoicePills<Value extends string>({
  options,
  chosen = [],
  onChange,
  isList,
}: ChoicePillsProps<Value>) {
  return (
    <div className={`filter-panel__pills ${isList ? "filter-panel__pills--list" : ""}`}>
      {options.map(({ value, label }) => (
        <Pill
          key={value}
          isSelected={value === "all" ? chosen.length === 0 : chosen.includes(value)}
          onChange={() => onChange(toggleChoice(chosen, value))}
        >
          {label}
        </Pill>
      ))}
    </div>
  );
}

/** The chosen values after a press on one of them; absent when none is left. */
function toggleChoice<Value extends string>(chosen: readonly Value[], value: Value): Value[] | undefined {
  if (value === "all") return undefined;
  const next = chosen.includes(value) ? chosen.filter((entry) => entry !== value) : [...chosen, value];
  return next.length > 0 ? next : undefined;
}
