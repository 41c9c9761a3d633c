/*
 * Builds a filter panel from a configuration, one section for each entry. Applied values are laid
 * over the defaults and given to `FilterPanel`, which keeps the working copy. Each section reads
 * its keys from that copy and reports only the keys it changes, which the panel merges in. The
 * owner hears of edits on "Apply" alone, and of clearing at once.
 */
import { useTranslation } from "react-i18next";
import { Pill } from "../Pill/Pill";
import { FilterPanel } from "./FilterPanel";
import { ChoiceFilter, DateFilter, FilterSection, RangeFilter } from "./FilterSection";
import type { FilterConfig, FilterSectionConfig, FilterValues } from "./filterConfig";
import "./FilterPanel.css";

export interface FilterSidebarProps {
  isOpen: boolean;
  onClose: () => void;
  /** The applied values. */
  filters: FilterValues;
  onFiltersChange: (filters: FilterValues) => void;
  onApplyFilters: () => void;
  /**
   * The panel resets its own working copy; emptying the applied filters is left to the owner.
   */
  onClearFilters: () => void;
  config: FilterConfig;
}

/** Filters whose sections come from a configuration. */
export function FilterSidebar({
  isOpen,
  onClose,
  filters,
  onFiltersChange,
  onApplyFilters,
  onClearFilters,
  config,
}: FilterSidebarProps) {
  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      filters={{ ...config.defaultValues, ...filters }}
      defaults={config.defaultValues}
      onClear={onClearFilters}
      onApply={(next) => {
        // The values go first and the signal second, so an owner that closes the panel on the
        // signal has already been given them. `next` is the whole record, defaults included, and
        // not just the changes.
        onFiltersChange(next);
        onApplyFilters();
      }}
    >
      {(draft, change) =>
        config.sections.map((section) => (
          <Section key={section.id} section={section} values={draft} onChange={change} />
        ))
      }
    </FilterPanel>
  );
}

interface SectionProps {
  section: FilterSectionConfig;
  values: FilterValues;
  onChange: (changes: FilterValues) => void;
}

/**
 * Chooses the control by the section's type and ties it to the section's keys in the flat record.
 */
function Section({ section, values, onChange }: SectionProps) {
  const { t } = useTranslation();
  const title = t(`common.${section.title}`);
  // A section with the id "entryFee" keeps its bounds under "entryFeeFrom" and "entryFeeTo"; the
  // checkbox types do not use these two keys.
  const fromKey = `${section.id}From`;
  const toKey = `${section.id}To`;

  switch (section.type) {
    case "checkbox-grid":
    case "checkbox-list":
      return (
        <ChoiceFilter
          title={title}
          options={section.options}
          chosen={asList(values[section.id])}
          onChange={(chosen) => onChange({ [section.id]: chosen })}
          isList={section.type === "checkbox-list"}
        />
      );
    // The value lies under the checkbox's own key, not under the section's id. A missing value
    // shows as not selected.
    case "single-checkbox": {
      const { key, label } = section.singleCheckbox;
      return (
        <FilterSection title={title}>
          <div className="filter-panel__pills">
            <Pill
              isSelected={values[key] === true}
              onChange={(isSelected) => onChange({ [key]: isSelected })}
            >
              {label}
            </Pill>
          </div>
        </FilterSection>
      );
    }
    case "date-range":
      return (
        <DateFilter
          title={title}
          startDate={asText(values[fromKey])}
          endDate={asText(values[toKey])}
          onDateRangeChange={(start, end) => onChange({ [fromKey]: start, [toKey]: end })}
        />
      );
    case "range":
      return (
        <RangeFilter
          title={title}
          range={section.range}
          from={asNumber(values[fromKey])}
          to={asNumber(values[toKey])}
          onChange={(from, to) => onChange({ [fromKey]: from, [toKey]: to })}
        />
      );
  }
}

/**
 * A record's entry may be of several types, so these three narrow it for the control; an entry of
 * another type counts as absent.
 */
const asList = (value: FilterValues[string]) => (Array.isArray(value) ? value : undefined);
const asText = (value: FilterValues[string]) => (typeof value === "string" ? value : undefined);
const asNumber = (value: FilterValues[string]) => (typeof value === "number" ? value : undefined);
