/*
 * Turns a training scenario into labelled lines for display: the objectives that pass it, and the
 * rules to keep meanwhile. Both exported functions write their lines in a fixed order, most of
 * them through a helper that gives an array of one entry or an empty one. The closing flat() joins
 * these, so an unset figure leaves no gap. Labels come from the translator, while units such as
 * "trades" or "min" are written into the values in English.
 */
import type { TFunction } from "i18next";
import type { Scenario } from "../../../core/api/training/types";
import { formatWholeUsd } from "./scenarioRules";

interface Objective {
  label: string;
  value: string;
}

interface Rule extends Objective {
  /**
   * False just for a stop loss or take profit that is not required; the numeric limits are listed
   * when set and are then enabled.
   */
  isEnabled: boolean;
}

/** What passes a scenario. */
export function scenarioObjectives(scenario: Scenario, t: TFunction): Objective[] {
  // A scenario without criteria still works: each criterion reads as undefined, and the time limit
  // is the one objective that can remain.
  const criteria = scenario.success_criteria ?? {};
  const most = criteria.max_violations;
  // The value is built before isSet is looked at, so an unset figure makes a text like "undefined
  // trades" that is dropped with its entry. A figure of 0 counts as unset. That is why
  // max_violations passes a typeof check instead: 0 there is a real demand and gives the "no
  // violations" text, while 3 gives "3 max".
  const objective = (isSet: unknown, key: ObjectiveKey, value: string) =>
    isSet ? [{ label: t(`provingGrounds.scenarios.objectives.${key}`), value }] : [];
  return [
    objective(
      criteria.target_profit_absolute,
      "profitTarget",
      formatWholeUsd(criteria.target_profit_absolute),
    ),
    objective(
      criteria.target_profit_percent,
      "profitPercent",
      `+${criteria.target_profit_percent}% of equity`,
    ),
    objective(criteria.min_trades, "minTrades", `${criteria.min_trades} trades`),
    objective(criteria.min_win_rate_percent, "winRate", `${criteria.min_win_rate_percent}%+`),
    objective(criteria.min_winning_trades, "winningTrades", `${criteria.min_winning_trades}+ winning`),
    objective(criteria.min_risk_reward_avg, "riskReward", `${criteria.min_risk_reward_avg}:1+`),
    objective(criteria.min_market_types, "marketTypes", `${criteria.min_market_types}+ markets`),
    objective(
      typeof most === "number",
      "maxViolations",
      most === 0 ? t("provingGrounds.scenarios.objectives.noViolations") : `${most} max`,
    ),
    objective(
      criteria.outperform_benchmark_percent,
      "benchmark",
      `+${criteria.outperform_benchmark_percent}%`,
    ),
    objective(
      criteria.stay_profitable,
      "stayProfitable",
      t("provingGrounds.scenarios.objectives.alwaysAboveZero"),
    ),
    objective(
      criteria.survive_volatility_spikes,
      "volatilitySpikes",
      `${criteria.survive_volatility_spikes} spikes`,
    ),
    objective(scenario.time_limit_minutes, "timeLimit", `${scenario.time_limit_minutes} min`),
  ].flat();
}

/**
 * Last parts of the label keys under provingGrounds.scenarios.objectives; a new objective needs
 * its key here and a text there.
 */
type ObjectiveKey =
  | "profitTarget"
  | "profitPercent"
  | "minTrades"
  | "winRate"
  | "winningTrades"
  | "riskReward"
  | "marketTypes"
  | "maxViolations"
  | "benchmark"
  | "stayProfitable"
  | "volatilitySpikes"
  | "timeLimit";

/** What has to be kept on the way. */
export function scenarioRules(scenario: Scenario, t: TFunction): Rule[] {
  // Unlike a limit, a switched-off rule keeps its line and reads as optional.
  const onOrOff = (isEnabled: boolean) => ({
    value: t(`provingGrounds.scenarios.constraints.${isEnabled ? "onEveryTrade" : "optional"}`),
    isEnabled,
  });
  // Null, undefined and 0 all mean "no limit" and leave the line out.
  const limit = (figure: number | null | undefined, key: LimitKey, value: string) =>
    figure ? [{ label: t(`provingGrounds.scenarios.constraints.${key}`), value, isEnabled: true }] : [];
  // Completes the trade limit: 5 trades with a period of 60 read "5 per 60 min". Without a period,
  // or with 0, a translated word takes its place.
  const period = scenario.trades_period_minutes
    ? `${scenario.trades_period_minutes} min`
    : t("provingGrounds.scenarios.constraints.period");
  return [
    {
      label: t("provingGrounds.scenarios.constraints.stopLoss"),
      ...onOrOff(scenario.require_stop_loss),
    },
    {
      label: t("provingGrounds.scenarios.constraints.takeProfit"),
      ...onOrOff(scenario.require_take_profit),
    },
    limit(scenario.max_drawdown_percent, "maxDrawdown", `${scenario.max_drawdown_percent}% of equity`),
    limit(
      scenario.max_concurrent_positions,
      "maxPositions",
      `${scenario.max_concurrent_positions} at a time`,
    ),
    limit(
      scenario.max_position_size_percent,
      "positionSize",
      `${scenario.max_position_size_percent}% of equity`,
    ),
    limit(scenario.min_risk_reward_ratio, "minRiskReward", `${scenario.min_risk_reward_ratio}:1`),
    limit(scenario.max_margin_percent, "maxMargin", `${scenario.max_margin_percent}%`),
    limit(scenario.max_trades_per_period, "tradeLimit", `${scenario.max_trades_per_period} per ${period}`),
  ].flat();
}

/**
 * Stop loss and take profit are not among these, as their labels are written out in the list
 * above.
 */
type LimitKey =
  "maxDrawdown" | "maxPositions" | "positionSize" | "minRiskReward" | "maxMargin" | "tradeLimit";
