/*
 * Lets the user pick a metric, a period and a kind of value, and draws the matching chart. All
 * three choices are kept here, and the chart and the pickers get them as props. Because the state
 * lives above the charts, switching between them keeps the chosen period and value type. Choosing
 * another kind of period goes through current, which starts afresh from today, while PeriodPickers
 * changes the date within the period.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { ChartFilter, ChartPeriod } from "../../../core/api/battles/types";
import {
  CHART_PERIODS,
  CHART_TYPES,
  CHART_VALUE_TYPES,
  type ChartMetric,
  type ChartValueType,
  DEFAULT_CHART_FILTERS,
} from "../historyOptions";
import { PeriodPickers } from "./PeriodPickers";
import { PlayedChart } from "./PlayedChart";
import { ProfitChart } from "./ProfitChart";
import { Segments } from "./Segments";
import "./ChartsTab.css";

const VALUE_SIGNS = { percentage: "%", numbers: "#" };

/** The signed-in user's battles over a year, a month or a day, bar by bar. */
export default function ChartsTab() {
  const { t } = useTranslation();
  const [metric, setMetric] = useState<ChartMetric>("net_profit");
  const [filter, setFilter] = useState<ChartFilter>(DEFAULT_CHART_FILTERS);
  const [valueType, setValueType] = useState<ChartValueType>("numbers");
  // Both charts take the same props, so one element below serves either. The name needs its
  // capital, as JSX would read a lowercase one as an HTML tag.
  const Chart = metric === "net_profit" ? ProfitChart : PlayedChart;
  return (
    <section className="charts">
      <div className="charts__metrics">
        {CHART_TYPES.map((type) => (
          <button
            key={type}
            type="button"
            className="tabs__tab"
            aria-pressed={type === metric}
            data-selected={type === metric || undefined}
            onClick={() => setMetric(type)}
          >
            {t(`battlesHistory.${type}`)}
          </button>
        ))}
      </div>
      <div className="charts__controls">
        <PeriodPickers filter={filter} onChange={setFilter} />
        <Segments
          options={CHART_VALUE_TYPES.map((value) => ({ value, label: VALUE_SIGNS[value] }))}
          value={valueType}
          onChoose={setValueType}
        />
        <Segments
          options={CHART_PERIODS.map((value) => ({ value, label: t(`battlesHistory.${value}`) }))}
          value={filter.period}
          onChoose={(period) => setFilter(current(period))}
        />
      </div>
      <Chart filter={filter} valueType={valueType} />
    </section>
  );
}

/** The year, month or day that is now. */
function current(period: ChartPeriod): ChartFilter {
  const today = new Date();
  // Fields finer than the period are left undefined. On 14 July a year gives neither month nor
  // day, a month gives month 7, and a day gives month 7 and day 14. One is added because getMonth
  // counts from 0, while the filter counts months from 1. The date is in the browser's local time.
  return {
    period,
    year: today.getFullYear(),
    month: period === "year" ? undefined : today.getMonth() + 1,
    day: period === "day" ? today.getDate() : undefined,
  };
}
