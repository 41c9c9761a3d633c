/*
 * Checks the texts and figures that missions show, through the public functions of three
 * neighbouring modules. Each table pairs an input with the exact result expected, and the inputs
 * lean towards borders and incomplete data. Because whole sentences are compared, a change of
 * wording in the translations fails here just as a change of logic does.
 */
import { expect, test } from "vitest";
import type { MissionConditions } from "../../core/api/missions/types";
import { translator } from "../../i18n/translator";
import { failureReasonText } from "./failureReason";
import {
  countdownUrgency,
  equityFill,
  formatCountdown,
  formatEndedAt,
  formatSignedAmount,
} from "./missionFigures";
import { missionObjectives, missionRules, missionTimeLimit } from "./missionTerms";

/**
 * The real translator rather than a stub, so a missing key or a misnamed placeholder shows up in
 * the results.
 */
const { t } = translator;

// The first case lists its criteria in another order than the result, which shows that the order
// comes from the function. It also has "1" as a string, which must still choose the singular. The
// second holds one unusable value of each kind: zero, negative, text and null.
test.each<[MissionConditions["success_criteria"], string[]]>([
  [
    { min_win_rate: 0, min_win_rate_percent: 55, min_winning_trades: 3, min_trades: "1" },
    ["Complete 1 trade", "Win 3 trades", "55% win rate"],
  ],
  [
    {
      target_profit_percent: 0,
      target_profit_absolute: -5,
      min_total_volume: "a lot",
      min_consecutive_wins: null,
    },
    [],
  ],
  [
    { min_consecutive_profitable_days: 1, min_take_profit_hits: 2, target_profit_absolute: "2.50" },
    ["Reach +$2.5 profit", "Close 2 trades by take-profit", "1 green days in a row"],
  ],
  [null, []],
])("the objectives of %j", (success_criteria, expected) => {
  expect(missionObjectives({ success_criteria }, t)).toEqual(expected);
});

// A count per period without its minutes gives no rule. The last case proves that limits come
// before demands and that a demand set to false is left out.
test.each<[MissionConditions, string[]]>([
  [{ max_drawdown_percent: 0, cooldown_after_loss_minutes: 0 }, ["Max 0% drawdown"]],
  [{ max_trades_per_period: 3, max_margin_percent: null }, []],
  [
    {
      fail_on_stop_loss: true,
      require_take_profit: false,
      min_consecutive_profitable_days: 2,
      max_trades_per_period: 3,
      trades_period_minutes: 30,
      max_trades_per_day: 9,
    },
    [
      "Max 9 trades per day",
      "Max 3 trades/30min",
      "2 consecutive green days",
      "No stop-loss triggers allowed",
    ],
  ],
])("the rules of %j", (conditions, expected) => {
  expect(missionRules(conditions, t)).toEqual(expected);
});

// 2159 and 2160 minutes lie on either side of a day and a half, where rounding moves from 1 day to
// 2.
test.each<[MissionConditions, string | undefined]>([
  [{ duration_days: 1, time_limit_minutes: 30 }, "1 days"],
  [{ time_limit_minutes: 2159 }, "1 days"],
  [{ time_limit_minutes: 2160 }, "2 days"],
  [{ time_limit_minutes: 90 }, "2h"],
  [{ time_limit_minutes: 59 }, "59m"],
  [{ duration_days: 0, time_limit_minutes: 0 }, undefined],
])("the time limit of %j", (conditions, expected) => {
  expect(missionTimeLimit(conditions, t)).toBe(expected);
});

// Besides well-formed reasons, these cover a "?" for a value, a missing and an empty value, an
// unknown criterion, an unknown code, the name of an inherited object member, and a reason with no
// code at all.
test.each([
  [
    "MISSION_FAILED_DRAWDOWN:12.5:10",
    "Your drawdown of 12.5% has exceeded the maximum allowed 10%. The mission has ended.",
  ],
  [
    "MISSION_FAILED_DRAWDOWN:?:10",
    "Your drawdown has exceeded the maximum allowed limit. The mission has ended.",
  ],
  [
    "MISSION_FAILED_DAILY_DRAWDOWN:6::5",
    "Your daily drawdown of 6% on day  has exceeded the daily limit of 5%. The mission has ended.",
  ],
  [
    "MISSION_FAILED_DAILY_DRAWDOWN:6:2",
    "Your daily drawdown has exceeded the daily limit for this mission. The mission has ended.",
  ],
  [
    "MISSION_FAILED_MANUAL_CLOSE",
    "This mission only accepts trades closed by take-profit. Manually closing the trade ended the mission.",
  ],
  ["TRADE_NOT_PROFITABLE:GOLD", "All trades must be profitable in this mission. A trade resulted in a loss."],
  [
    "CRITERIA_NOT_MET:min_trades, avg_hold_time,,target_profit_percent",
    "Mission ended: the objective 'Minimum Trades, Avg Hold Time, Profit Target (%)' was not achieved.",
  ],
  ["CRITERIA_NOT_MET", "Mission ended: the objective '' was not achieved."],
  ["RISK_LIMIT_HIT:4", "Risk limit hit"],
  ["constructor", "Constructor"],
  [":", ":"],
  ["", ""],
  [null, ""],
])("the reason %s", (reason, expected) => {
  expect(failureReasonText(reason, t)).toBe(expected);
});

// 3601 and 3600, then 301 and 300, show that each border belongs to the more urgent side. 187,620
// seconds are 2 days, 4 hours and 7 minutes; from one day upwards the seconds are not shown.
test.each([
  [187_620, "2d 04h 07m", undefined],
  [86_400, "1d 00h 00m", undefined],
  [3601, "01:00:01", undefined],
  [3600, "01:00:00", "soon"],
  [301, "00:05:01", "soon"],
  [300, "00:05:00", "now"],
  [0, "Over", "now"],
])("%i seconds left", (seconds, text, urgency) => {
  expect([formatCountdown(seconds, "Over"), countdownUrgency(seconds)]).toEqual([text, urgency]);
});

test("amounts, ends and the equity bar", () => {
  // The sign is chosen before rounding, so -0.004 keeps its minus although its digits read 0.00.
  expect([1234.5, -0.004, 0].map(formatSignedAmount)).toEqual(["+1,234.50", "-0.00", "0.00"]);
  // No date and an unreadable one both end as a dash.
  expect(["2026-03-05T14:30:00", null, "soon"].map(formatEndedAt)).toEqual(["Mar 5, 02:30 PM", "-", "-"]);
  // At 5 points per percent, 4 gives 20, while 12 would give 60 and is held at 50. A loss of 3 has
  // the length of a gain of 3.
  expect([4, 12, -3, null].map(equityFill)).toEqual([20, 50, 15, 0]);
});
