import { useState } from "react";
import { useTranslation } from "react-i18next";
import { DateRangePicker } from "../DateRangePicker/DateRangePicker";
import { Pill } from "../Pill/Pill";
import { RangeField } from "../RangeField/RangeField";
import { ChoicePills } from "./ChoicePills";
import { FilterPanel, FilterSection } from "./FilterPanel";
import type { FilterConfig, FilterSectionConfig, FilterValues } from "./filterConfig";
import "./FilterPanel.css";

export interface FilterSidebarProps {
  isOpen: boolean;
  onClose: () => void;
  /** The applied values. */
  filters: FilterValues;
  onFiltersChange: (filters: FilterValues) => void;
  onApplyFilters: () => void;
  onClearFilters: () => void;
  config: FilterConfig;
}

/** Edits a working copy of the filters and hands it over on "Apply". */
export function FilterSidebar({
  isOpen,
  onClose,
  filters,
  onFiltersChange,
  onApplyFilters,
  onClearFilters,
  config,
}: FilterSidebarProps) {
  const applied = { ...config.defaultValues, ...filters };
  const appliedKey = JSON.stringify(applied);
  const [draft, setDraft] = useState(applied);
  const [draftKey, setDraftKey] = useState(appliedKey);
  if (draftKey !== appliedKey) {
    setDraftKey(appliedKey);
    setDraft(applied);
  }

  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      onClear={() => {
        setDraft(config.defaultValues);
        onClearFilters();
      }}
      onApply={() => {
        const next = { ...config.defaultValues, ...draft };
        setDraft(next);
        onFiltersChange(next);
        onApplyFilters();
      }}
    >
      {config.sections.map((section) => (
        <Section
          key={section.id}
          section={section}
          values={draft}
          onChange={(changes) => setDraft((current) => ({ ...current, ...changes }))}
        />
      ))}
    </FilterPanel>
  );
}

interface SectionProps {
  section: FilterSectionConfig;
  values: FilterValues;
  onChange: (changes: FilterValues) => void;
}

function Section({ section, values, onChange }: SectionProps) {
  const { t } = useTranslation();
  const title = t(`common.${section.title}`);
  const fromKey = `${section.id}From`;
  const toKey = `${section.id}To`;

  function control() {
    switch (section.type) {
      case "checkbox-grid":
      case "checkbox-list":
        return (
          <ChoicePills
            options={section.options}
            chosen={asList(values[section.id])}
            onChange={(chosen) => onChange({ [section.id]: chosen })}
            isList={section.type === "checkbox-list"}
          />
        );
      case "single-checkbox": {
        const { key, label } = section.singleCheckbox;
        return (
          <div className="filter-panel__pills">
            <Pill
              isSelected={values[key] === true}
              onChange={(isSelected) => onChange({ [key]: isSelected })}
            >
              {label}
            </Pill>
          </div>
        );
      }
      case "date-range":
        return (
          <DateRangePicker
            label={title}
            startDate={asText(values[fromKey])}
            endDate={asText(values[toKey])}
            onDateRangeChange={(start, end) => onChange({ [fromKey]: start, [toKey]: end })}
          />
        );
      case "range":
        return (
          <RangeField
            label={title}
            range={section.range}
            from={asNumber(values[fromKey])}
            to={asNumber(values[toKey])}
            onChange={(from, to) => onChange({ [fromKey]: from, [toKey]: to })}
          />
        );
    }
  }

  return <FilterSection title={title}>{control()}</FilterSection>;
}

const asList = (value: FilterValues[string]) => (Array.isArray(value) ? value : undefined);
const asText = (value: FilterValues[string]) => (typeof value === "string" ? value : undefined);
const asNumber = (value: FilterValues[string]) => (typeof value === "number" ? value : undefined);
