/*
 * Holds the choices and starting filters of the battle history. The `as const` lists are also the
 * source of their types, so a new entry widens the type by itself.
 */
import type { BattleHistoryFilter, ChartFilter, ChartPeriod } from "../../core/api/battles/types";
import type { BattleDurationClass } from "../../core/api/enums";

/** What the history offers to choose from, in order. The values end their texts' keys in `battlesHistory`. */
export const HISTORY_TABS = ["historyTab", "overallTab", "chartsTab"] as const;
export type HistoryPageTab = (typeof HISTORY_TABS)[number];

export const HISTORY_DURATION_OPTIONS: readonly BattleDurationClass[] = ["MID", "SLOW", "LONG_TERM"];

export const CHART_TYPES = ["net_profit", "battles_played"] as const;
export type ChartMetric = (typeof CHART_TYPES)[number];

export const CHART_PERIODS: readonly ChartPeriod[] = ["day", "month", "year"];

export const CHART_VALUE_TYPES = ["percentage", "numbers"] as const;
export type ChartValueType = (typeof CHART_VALUE_TYPES)[number];

/**
 * The full shape is needed here, since the request is built by spreading these filters.
 */
export const DEFAULT_HISTORY_FILTERS: BattleHistoryFilter = {
  period: "7d",
  prizeFrom: 0,
  prizeTo: 1_000_000,
  entryFeeFrom: 0,
  entryFeeTo: 10_000,
};

/**
 * The year is read once, when the module loads, in the browser's own time zone.
 */
export const DEFAULT_CHART_FILTERS: ChartFilter = { period: "year", year: new Date().getFullYear() };
