/*
 * Draws battle results as stacked bars, won above the zero line and lost below it for negative
 * values, with a legend, a tooltip and a scrolling plot. The parent supplies the bars, labels,
 * axis range and query state; this component handles formatting, the first scroll position and the
 * failure message. The plot is hidden from assistive technology, and a visually hidden table
 * repeats the same bars as text. Both take their series from SERIES and their numbers from
 * valueText, so a change to either reaches the plot and the table alike.
 */
import { type CSSProperties, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import {
  Bar,
  BarChart,
  CartesianGrid,
  ReferenceLine,
  Tooltip,
  type TooltipContentProps,
  XAxis,
  YAxis,
} from "recharts";
import type { ChartFilter, ChartPeriod } from "../../../core/api/battles/types";
import { formatCurrency } from "../../../core/format/money";
import { dateLocale } from "../../../i18n/dateLocales";
import { useLanguage } from "../../../i18n/language";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import type { ChartValueType } from "../historyOptions";
import { barLabel, barTitle } from "./barTexts";
import type { ValueRange } from "./valueRange";
import "./BattleBars.css";

export interface ChartProps {
  filter: ChartFilter;
  valueType: ChartValueType;
}

/**
 * An undefined side means there is no value and is left out or shown as a dash; zero is a value
 * and is printed.
 */
interface BattleBar {
  moment: string;
  won?: number;
  lost?: number;
}

interface BattleBarsProps {
  title: string;
  wonLabel: string;
  lostLabel: string;
  /** None while they are on their way. */
  bars?: BattleBar[];
  /** The chart finds its own when there is none. */
  range?: ValueRange;
  period: ChartPeriod;
  isPercentage: boolean;
  answer: { isError: boolean; isFetching: boolean; refetch: () => unknown };
}

const TICKS = { fontSize: 11, fill: "var(--text-muted)" };
const AXIS = { tick: TICKS, tickLine: false, axisLine: false };
const COLOURS = { won: "var(--profit)", lost: "var(--loss)" };
/**
 * The names are at once the keys of BattleBar, of the colours and labels, and the endings of CSS
 * classes.
 */
const SERIES = ["won", "lost"] as const;

export function BattleBars({
  title,
  wonLabel,
  lostLabel,
  bars = [],
  range,
  period,
  isPercentage,
  answer,
}: BattleBarsProps) {
  const { t } = useTranslation();
  const locale = dateLocale(useLanguage().language);
  const unit = isPercentage ? "%" : "";
  // Whole numbers get no decimals and others get two: 12 is formatted with 0 digits, 12.5 with 2.
  // The axis, tooltip and hidden table all use it.
  const valueText = (value: number) =>
    `${formatCurrency({ value, digits: Number.isInteger(value) ? 0 : 2, showCurrency: false })}${unit}`;
  const labels = { won: wonLabel, lost: lostLabel };

  // A narrow window shows a few bars at a time: first the latest that there are.
  const scroll = useRef<HTMLDivElement>(null);
  // The part of the plot's width up to and including the last bar with a value other than zero.
  // With 30 bars and the last such bar at index 14 it is 15 / 30 = 0.5. If no bar has a value it
  // is 0, and with no bars it is 0 / 0, NaN; the effect skips both.
  const share = (bars.findLastIndex(({ won, lost }) => won || lost) + 1) / bars.length;
  useEffect(() => {
    const area = scroll.current;
    // Puts the right edge of that bar at the right edge of the window: 0.5 of a 1000 pixel plot in
    // a 300 pixel window scrolls to 200. A negative result is clamped to 0 by the browser. The
    // effect runs again only when share changes, so other redraws leave the user's scrolling
    // alone.
    if (area && share) area.scrollLeft = share * area.scrollWidth - area.clientWidth;
  }, [share]);

  // During a retry isFetching is true, so the chart's frame returns in place of the message. This
  // return has to stay below the hooks, which React needs called in the same order on every
  // render.
  if (answer.isError && !answer.isFetching) {
    return <LoadFailure message={t("battles.error")} onRetry={answer.refetch} />;
  }

  // Defined inside the component to reach period, t and valueText. Recharts puts the original bar
  // under payload of each entry, so the first entry is enough to read both series.
  function BarValues({ active, payload }: TooltipContentProps) {
    const bar: BattleBar | undefined = payload?.[0]?.payload;
    const shown = SERIES.filter((series) => bar?.[series] !== undefined);
    if (!active || !bar || shown.length === 0) return null;
    return (
      <div className="tooltip">
        <b>{barTitle(bar.moment, period, t)}</b>
        {shown.map((series) => (
          <div key={series} className="battle-bars__value">
            <span className={`battle-bars__key battle-bars__key--${series}`} />
            <span className="figure">{valueText(bar[series] ?? 0)}</span>
          </div>
        ))}
      </div>
    );
  }

  // Both series share a stackId, and stackOffset "sign" stacks negative values downward from zero;
  // the default would add them to the positive ones.
  return (
    <figure className="battle-bars" aria-label={title}>
      <p className="battle-bars__legend" aria-hidden="true">
        {SERIES.map((series) => (
          <span key={series}>
            <span className={`battle-bars__key battle-bars__key--${series}`} />
            {labels[series]}
          </span>
        ))}
      </p>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: not every browser lets the keyboard scroll it otherwise */}
      <div ref={scroll} className="battle-bars__scroll" tabIndex={0}>
        <div aria-hidden="true">
          <BarChart
            responsive
            className="battle-bars__plot"
            style={{ "--bars": bars.length } as CSSProperties}
            data={bars}
            barCategoryGap="30%"
            stackOffset="sign"
            accessibilityLayer={false}
          >
            <CartesianGrid syncWithTicks vertical={false} stroke="var(--line)" strokeDasharray="5 5" />
            <XAxis
              {...AXIS}
              dataKey={(bar: BattleBar) => barLabel(bar.moment, period, locale)}
              interval="preserveStartEnd"
            />
            <YAxis
              {...AXIS}
              domain={range && [range.lowest, range.highest]}
              ticks={range?.ticks}
              allowDecimals={isPercentage}
              tickFormatter={valueText}
            />
            <ReferenceLine y={0} stroke="var(--text-muted)" strokeDasharray="3 3" />
            <Tooltip cursor={false} isAnimationActive={false} content={BarValues} />
            {SERIES.map((series) => (
              <Bar
                key={series}
                dataKey={series}
                stackId="bars"
                fill={COLOURS[series]}
                isAnimationActive={false}
              />
            ))}
          </BarChart>
        </div>
      </div>
      {/* biome-ignore lint/correctness/noRestrictedElements: nobody sees it. */}
      <table className="visually-hidden" aria-label={title}>
        <thead>
          <tr>
            <td />
            <th>{wonLabel}</th>
            <th>{lostLabel}</th>
          </tr>
        </thead>
        <tbody>
          {bars.map((bar) => (
            <tr key={bar.moment}>
              <th>{barTitle(bar.moment, period, t)}</th>
              {SERIES.map((series) => (
                <td key={series}>{bar[series] === undefined ? "-" : valueText(bar[series])}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </figure>
  );
}
