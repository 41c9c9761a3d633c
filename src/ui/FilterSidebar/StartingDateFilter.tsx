import { useTranslation } from "react-i18next";
import type { HistoryPeriod } from "../Pill/PeriodPills";
import { DateFilter } from "./FilterSection";

interface HistorySpan {
  period?: HistoryPeriod;
  startDateFrom?: string;
  startDateTo?: string;
}

interface StartingDateFilterProps {
  filters: HistorySpan;
  defaults: HistorySpan;
  onChange: (span: HistorySpan) => void;
}

/** A range of days takes the place of a history's period, and gives it back when it is emptied. */
export function StartingDateFilter({ filters, defaults, onChange }: StartingDateFilterProps) {
  const { t } = useTranslation();
  return (
    <DateFilter
      title={t("battlesHistory.startingDate")}
      startDate={filters.startDateFrom}
      endDate={filters.startDateTo}
      onDateRangeChange={(startDateFrom, startDateTo) => {
        const period = startDateFrom ? undefined : (filters.period ?? defaults.period);
        onChange({ startDateFrom, startDateTo, period });
      }}
    />
  );
}
