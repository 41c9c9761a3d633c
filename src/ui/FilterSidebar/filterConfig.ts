import type englishCatalogue from "../../i18n/catalogues/en.json";
import type { NumericRange } from "../RangeField/rangeRules";

/** One flat record; a section's keys follow from its type and id. */
export type FilterValues = Record<string, string | number | boolean | string[] | undefined>;

interface SectionBase {
  id: string;
  /** Last part of a key under "common". */
  title: keyof (typeof englishCatalogue)["common"];
}

export type FilterSectionConfig =
  /** Values under `id`. The option "all" stands for no choice. */
  | (SectionBase & {
      type: "checkbox-grid" | "checkbox-list";
      options: readonly { value: string; label: string }[];
    })
  | (SectionBase & { type: "single-checkbox"; singleCheckbox: { key: string; label: string } })
  /** Days under `<id>From` and `<id>To`. */
  | (SectionBase & { type: "date-range" })
  /** Numbers under `<id>From` and `<id>To`. */
  | (SectionBase & { type: "range"; range: NumericRange });

export interface FilterConfig {
  sections: readonly FilterSectionConfig[];
  defaultValues: FilterValues;
}
