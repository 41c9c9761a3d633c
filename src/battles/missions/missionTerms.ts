/*
 * Puts the conditions of a mission into words: what to reach, what to respect and how long it may
 * take. Objectives and rules are both built from ordered tables that pair a value with its text,
 * so the order of rows is the order on screen and a row without a usable value yields no line.
 * Where zero means "not set", values first pass through one shared number check. The time limit
 * comes as rounded words for reading and as exact seconds for calculating.
 */
import type { TFunction } from "i18next";
import type { MissionConditions } from "../../core/api/missions/types";

/**
 * Accepts numeric strings as well: "2.50" gives 2.5. Null, undefined, 0, negative numbers and
 * words like "a lot" all give null.
 */
function positiveNumberOrNull(value: unknown): number | null {
  const number = Number(value);
  return Number.isFinite(number) && number > 0 ? number : null;
}

/** What an attempt has to reach, in the order in which users read it. */
export function missionObjectives({ success_criteria }: MissionConditions, t: TFunction): string[] {
  const criteria = success_criteria ?? {};
  // A min_win_rate of 0 counts as not set, so 0 beside a min_win_rate_percent of 55 gives 55. A
  // plain ?? on the raw field would stop at the 0.
  const winRate = positiveNumberOrNull(criteria.min_win_rate) ?? criteria.min_win_rate_percent;

  // Targets are unknown at this point; each describe function receives its value only after the
  // check below has made it a positive number.
  const objectives: [target: unknown, describe: (target: number) => string][] = [
    [criteria.target_profit_percent, (value) => t("missions.objectives.reachProfitPercent", { value })],
    [criteria.target_profit_absolute, (value) => t("missions.objectives.reachProfitAbsolute", { value })],
    [
      criteria.min_trades,
      (count) =>
        t(count === 1 ? "missions.objectives.completeTrades" : "missions.objectives.completeTrades_plural", {
          count,
        }),
    ],
    [
      criteria.min_winning_trades,
      (count) =>
        t(count === 1 ? "missions.objectives.winTrades" : "missions.objectives.winTrades_plural", { count }),
    ],
    [winRate, (value) => t("missions.objectives.winRate", { value })],
    [criteria.min_consecutive_wins, (count) => t("missions.objectives.winningStreak", { count })],
    [criteria.min_unique_symbols, (count) => t("missions.objectives.profitOnInstruments", { count })],
    [
      criteria.min_total_volume,
      (volume) => t("missions.objectives.minTotalVolume", { value: volume.toLocaleString("en-US") }),
    ],
    [criteria.min_stop_loss_hits, (tradeCount) => t("missions.objectives.minStopLossHits", { tradeCount })],
    [
      criteria.min_take_profit_hits,
      (tradeCount) => t("missions.objectives.minTakeProfitHits", { tradeCount }),
    ],
    [
      criteria.min_consecutive_profitable_days,
      (count) => t("missions.objectives.greenDaysInARow", { count }),
    ],
  ];
  return objectives.flatMap(([value, describe]) => {
    const target = positiveNumberOrNull(value);
    return target === null ? [] : [describe(target)];
  });
}

/** What an attempt has to respect. A limit of 0 is a limit; a wait or a streak of 0 is none. */
export function missionRules(mission: MissionConditions, t: TFunction): string[] {
  // Only the last two rows turn 0 into null and so drop out. In the others 0 stays, and a drawdown
  // limit of 0 is shown as a limit.
  const limits = [
    [mission.max_drawdown_percent, "missions.rules.maxDrawdown"],
    [mission.max_daily_loss_percent, "missions.rules.maxDailyLoss"],
    [mission.max_trades_per_day, "missions.rules.maxTradesPerDayFull"],
    [mission.max_trades_per_period, "missions.rules.maxTradesPerPeriod"],
    [mission.max_concurrent_positions, "missions.rules.maxOpenPositions"],
    [mission.max_position_size_percent, "missions.rules.maxPositionSize"],
    [mission.max_margin_percent, "missions.rules.maxMargin"],
    [mission.min_risk_reward_ratio, "missions.rules.minRiskReward"],
    [positiveNumberOrNull(mission.cooldown_after_loss_minutes), "missions.rules.cooldownAfterLoss"],
    [positiveNumberOrNull(mission.min_consecutive_profitable_days), "missions.rules.consecutiveGreenDays"],
  ] as const;
  const demands = [
    [mission.require_stop_loss, "missions.rules.stopLossRequiredEvery"],
    [mission.require_take_profit, "missions.rules.takeProfitRequiredEvery"],
    [mission.all_trades_must_profit, "missions.rules.everyTradeMustProfit"],
    [mission.fail_on_manual_close, "missions.rules.failOnManualClose"],
    [mission.fail_on_stop_loss, "missions.rules.failOnStopLoss"],
    [mission.no_lot_size_increase_after_loss, "missions.rules.noLotSizeIncrease"],
  ] as const;

  // The rule per period needs both the count and the minutes; with either one absent it is left
  // out.
  const minutes = mission.trades_period_minutes;
  return [
    ...limits
      .filter(([value, key]) => isPresent(value) && (key !== PER_PERIOD || isPresent(minutes)))
      .map(([value, key]) => (key === PER_PERIOD ? t(key, { count: value, minutes }) : t(key, { value }))),
    ...demands.filter(([isDemanded]) => isDemanded).map(([, key]) => t(key)),
  ];
}

/**
 * Has to match the key in the limits table, since this comparison is what gives that row its two
 * values. Standing below missionRules is fine, as it is read only when the function runs.
 */
const PER_PERIOD = "missions.rules.maxTradesPerPeriod";

function isPresent(value: unknown): boolean {
  return value !== null && value !== undefined;
}

/** The time that an attempt has, in words; nothing when it has no limit. */
export function missionTimeLimit(mission: MissionConditions, t: TFunction): string | undefined {
  const days = positiveNumberOrNull(mission.duration_days);
  // Days win over minutes when both are set.
  if (days) return t("missions.duration.days", { count: days });
  const minutes = positiveNumberOrNull(mission.time_limit_minutes);
  if (!minutes) return undefined;
  // Rounds to whole units, so these words are not exact: 2000 minutes read as 1 day, and 100
  // minutes as 2 hours.
  if (minutes >= 1440) return t("missions.duration.days", { count: Math.round(minutes / 1440) });
  if (minutes >= 60) return t("missions.duration.hours", { count: Math.round(minutes / 60) });
  return t("missions.duration.minutes", { count: minutes });
}

/**
 * Follows the same precedence as missionTimeLimit but does not round: 100 minutes give 6000, and 2
 * days give 172800.
 */
export function missionTimeLimitSeconds(mission: MissionConditions): number | null {
  const days = positiveNumberOrNull(mission.duration_days);
  const minutes = days ? days * 1440 : positiveNumberOrNull(mission.time_limit_minutes);
  // Here minutes is either null, which is passed through as "no limit", or above 0.
  return minutes && minutes * 60;
}
