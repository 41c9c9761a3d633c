/*
 * Lets the user edit the history's starting date and duration filters in a side panel. FilterPanel
 * hands its children a draft and a change function, so edits stay in the draft and the applied
 * filters are untouched until onApply runs. The same defaults go to the panel and to the date
 * filter, which keeps both agreeing on what counts as unfiltered.
 */
import { useTranslation } from "react-i18next";
import type { BattleHistoryFilter } from "../../core/api/battles/types";
import { FilterPanel } from "../../ui/FilterSidebar/FilterPanel";
import { ChoiceFilter } from "../../ui/FilterSidebar/FilterSection";
import { StartingDateFilter } from "../../ui/FilterSidebar/StartingDateFilter";
import { DEFAULT_HISTORY_FILTERS, HISTORY_DURATION_OPTIONS } from "./historyOptions";

interface HistoryFilterSidebarProps {
  isOpen: boolean;
  /** The applied filters. */
  filters: BattleHistoryFilter;
  onClose: () => void;
  onFiltersChange: (filters: BattleHistoryFilter) => void;
}

export default function HistoryFilterSidebar({
  isOpen,
  filters,
  onClose,
  onFiltersChange,
}: HistoryFilterSidebarProps) {
  const { t } = useTranslation();
  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      filters={filters}
      defaults={DEFAULT_HISTORY_FILTERS}
      onApply={(next) => {
        // Applying hands over the whole filter object and then closes; closing alone never calls
        // onFiltersChange.
        onFiltersChange(next);
        onClose();
      }}
      forgetsEdits
    >
      {(draft, change) => (
        <>
          <StartingDateFilter filters={draft} defaults={DEFAULT_HISTORY_FILTERS} onChange={change} />
          <ChoiceFilter
            title={t("common.duration")}
            options={HISTORY_DURATION_OPTIONS.map((value) => ({
              value,
              label: t(`battles.duration.${value}`),
            }))}
            chosen={draft.durations}
            onChange={(chosen) => change({ durations: chosen })}
          />
        </>
      )}
    </FilterPanel>
  );
}
