import type englishCatalogue from "../../i18n/catalogues/en.json";
import type { NumericRange } from "../RangeField/rangeRules";

/** One flat record; a section's keys follow from its type and id. */
export type FilterValues = Record<string, string | number | boolean | string[] | undefined>;

interface SectionBase {
  id: string;
  /** Last part of a key under "common". */
  title: keyof (typeof englishCatalogue)["common"];
}

export interface ChoiceSection extends SectionBase {
  /** Values under `id`. The option "all" stands for no choice. */
  type: "checkbox-grid" | "checkbox-list";
  options: readonly { value: string; label: string }[];
}

export type FilterSectionConfig =
  | ChoiceSection
  | (SectionBase & { type: "single-checkbox"; singleCheckbox: { key: string; label: string } })
  /** Days under `<id>From` and `<id>To`. */
  | (SectionBase & { type: "date-range" })
  /** Numbers under `<id>From` and `<id>To`. */
  | (SectionBase & { type: "range"; range: NumericRange });

export interface FilterConfig {
  sections: readonly FilterSectionConfig[];
  defaultValues: FilterValues;
}

/** The chosen values after a press on one of them; absent when none is left. */
export function toggleChoice<Value extends string>(
  chosen: readonly Value[],
  value: Value,
): Value[] | undefined {
  if (value === "all") return undefined;
  const next = chosen.includes(value) ? chosen.filter((entry) => entry !== value) : [...chosen, value];
  return next.length > 0 ? next : undefined;
}
