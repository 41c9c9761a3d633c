import { useState } from "react";
import { useTranslation } from "react-i18next";
import { DateRangePicker } from "../DateRangePicker/DateRangePicker";
import { Pill } from "../Pill/Pill";
import { RangeField } from "../RangeField/RangeField";
import { FilterPanel, FilterSection } from "./FilterPanel";
import {
  type ChoiceSection,
  type FilterConfig,
  type FilterSectionConfig,
  type FilterValues,
  toggleChoice,
} from "./filterConfig";

interface FilterSidebarProps {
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

interface SectionProps<Config> {
  section: Config;
  values: FilterValues;
  onChange: (changes: FilterValues) => void;
}

function Section({ section, values, onChange }: SectionProps<FilterSectionConfig>) {
  const { t } = useTranslation();
  const title = t(`common.${section.title}`);
  const fromKey = `${section.id}From`;
  const toKey = `${section.id}To`;

  function control() {
    switch (section.type) {
      case "checkbox-grid":
      case "checkbox-list":
        return <Choices section={section} values={values} onChange={onChange} />;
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

function Choices({ section, values, onChange }: SectionProps<ChoiceSection>) {
  const value = values[section.id];
  const chosen = Array.isArray(value) ? value : [];
  const layout = section.type === "checkbox-list" ? "filter-panel__pills--list" : "";
  return (
    <div className={`filter-panel__pills ${layout}`}>
      {section.options.map((option) => (
        <Pill
          key={option.value}
          isSelected={option.value === "all" ? chosen.length === 0 : chosen.includes(option.value)}
          onChange={() => onChange({ [section.id]: toggleChoice(chosen, option.value) })}
        >
          {option.label}
        </Pill>
      ))}
    </div>
  );
}

const asText = (value: FilterValues[string]) => (typeof value === "string" ? value : undefined);
const asNumber = (value: FilterValues[string]) => (typeof value === "number" ? value : undefined);
