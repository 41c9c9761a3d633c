/*
 * Puts a heading above the controls of a filter panel. The wrappers take a `title` in place of the
 * control's own `label` and pass all other props through unchanged, so the typing follows the
 * wrapped control.
 */
import type { ComponentProps, ReactNode } from "react";
import { DateRangePicker } from "../DateRangePicker/DateRangePicker";
import { RangeField } from "../RangeField/RangeField";
import { ChoicePills } from "./ChoicePills";
import "./FilterPanel.css";

/** A part of a filter panel under its heading; below, those that most lists need. */
export function FilterSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="filter-panel__section">
      <h3>{title}</h3>
      {children}
    </section>
  );
}

/**
 * Leaves `label` out so that a caller cannot set it apart from the heading.
 */
type Titled<Props> = Omit<Props, "label"> & { title: string };

export function ChoiceFilter<Value extends string>({
  title,
  ...pills
}: Titled<ComponentProps<typeof ChoicePills<Value>>>) {
  return (
    <FilterSection title={title}>
      <ChoicePills {...pills} />
    </FilterSection>
  );
}

export function DateFilter({ title, ...picker }: Titled<ComponentProps<typeof DateRangePicker>>) {
  // The title serves twice: as the visible heading and as the picker's label.
  return (
    <FilterSection title={title}>
      <DateRangePicker {...picker} label={title} />
    </FilterSection>
  );
}

export function RangeFilter({ title, ...field }: Titled<ComponentProps<typeof RangeField>>) {
  return (
    <FilterSection title={title}>
      <RangeField {...field} label={title} />
    </FilterSection>
  );
}
