import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { BattleHistoryFilter } from "../../core/api/battles/types";
import { DateRangePicker } from "../../ui/DateRangePicker/DateRangePicker";
import { ChoicePills } from "../../ui/FilterSidebar/ChoicePills";
import { FilterPanel, FilterSection } from "../../ui/FilterSidebar/FilterPanel";
import { DEFAULT_HISTORY_FILTERS, HISTORY_DURATION_OPTIONS } from "./historyOptions";

interface HistoryFilterSidebarProps {
  isOpen: boolean;
  /** The applied filters. */
  filters: BattleHistoryFilter;
  onClose: () => void;
  onFiltersChange: (filters: BattleHistoryFilter) => void;
}

/** Edits a copy of the filters. Closing without "Apply" discards it. */
export default function HistoryFilterSidebar({
  isOpen,
  filters,
  onClose,
  onFiltersChange,
}: HistoryFilterSidebarProps) {
  const { t } = useTranslation();
  const [wasOpen, setWasOpen] = useState(isOpen);
  const [draft, setDraft] = useState(filters);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setDraft(filters);
  }

  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      onClear={() => setDraft(DEFAULT_HISTORY_FILTERS)}
      onApply={() => {
        onFiltersChange(draft);
        onClose();
      }}
    >
      <FilterSection title={t("battlesHistory.startingDate")}>
        <DateRangePicker
          label={t("battlesHistory.startingDate")}
          startDate={draft.startDateFrom}
          endDate={draft.startDateTo}
          onDateRangeChange={(startDateFrom, startDateTo) => {
            if (startDateFrom) setDraft({ ...draft, startDateFrom, startDateTo, period: undefined });
          }}
        />
      </FilterSection>
      <FilterSection title={t("common.duration")}>
        <ChoicePills
          options={HISTORY_DURATION_OPTIONS.map((value) => ({
            value,
            label: t(`battles.duration.${value}`),
          }))}
          chosen={draft.durations}
          onChange={(durations) => setDraft({ ...draft, durations })}
        />
      </FilterSection>
    </FilterPanel>
  );
}
