/*
 * Offers selects for the day, month and year of a chart filter, showing only those its period
 * uses. Each choice sends a complete new filter to onChange, and nothing is stored here. The day
 * must always exist in the chosen month, so changes of month or year adjust it in the same step.
 */
import { getDaysInMonth } from "date-fns/getDaysInMonth";
import { useTranslation } from "react-i18next";
import type { ChartFilter } from "../../../core/api/battles/types";
import { FormSelect } from "../../../ui/FormSelect/FormSelect";
import "./ChartsTab.css";

/**
 * Together with the current year this offers ten years, newest first.
 */
const YEARS_BACK = 9;
const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

interface PeriodPickersProps {
  filter: ChartFilter;
  onChange: (filter: ChartFilter) => void;
}

/** Which year, month and day the chart shows, as far as its period needs them. */
export function PeriodPickers({ filter, onChange }: PeriodPickersProps) {
  const { t } = useTranslation();
  const { period, year, month = 1, day = 1 } = filter;
  const thisYear = new Date().getFullYear();
  // Date counts months from 0, hence the minus one: month 2 of 2024 gives 29 days, of 2023 gives
  // 28.
  const daysOf = (ofYear: number) => getDaysInMonth(new Date(ofYear, month - 1));
  // A new month sets the day back to 1, which exists in every month. A new year keeps the day but
  // caps it: 29 February 2024 becomes 28 when 2023 is chosen. An undefined day stays undefined.
  return (
    <div className="charts__pickers">
      {period === "day" && (
        <NumberSelect
          label={t("battlesHistory.day")}
          numbers={range(1, daysOf(year))}
          value={day}
          onChange={(chosen) => onChange({ ...filter, day: chosen })}
        />
      )}
      {period !== "year" && (
        <FormSelect
          ariaLabel={t("battlesHistory.month")}
          options={MONTHS.map((each) => ({ value: String(each), label: t(`month.${each}`) }))}
          value={String(month)}
          onChange={(chosen) =>
            onChange({ ...filter, month: Number(chosen), day: period === "day" ? 1 : undefined })
          }
        />
      )}
      <NumberSelect
        label={t("battlesHistory.year")}
        numbers={range(thisYear - YEARS_BACK, thisYear).reverse()}
        value={year}
        onChange={(chosen) =>
          onChange({ ...filter, year: chosen, day: filter.day && Math.min(filter.day, daysOf(chosen)) })
        }
      />
    </div>
  );
}

/**
 * Both ends are included: range(1, 3) gives 1, 2, 3.
 */
function range(from: number, to: number): number[] {
  return Array.from({ length: to - from + 1 }, (_, index) => from + index);
}

interface NumberSelectProps {
  label: string;
  numbers: number[];
  value: number;
  onChange: (value: number) => void;
}

/**
 * FormSelect works with strings, so numbers are converted on the way in and back on the way out.
 */
function NumberSelect({ label, numbers, value, onChange }: NumberSelectProps) {
  return (
    <FormSelect
      ariaLabel={label}
      options={numbers.map((number) => ({ value: String(number), label: String(number) }))}
      value={String(value)}
      onChange={(chosen) => onChange(Number(chosen))}
    />
  );
}
