/*
 * Pins down by example the small functions behind the practice screens: which level the browser
 * opens, the classes for grades, ratings and trends, the formats for time and money, and the terms
 * of a scenario. Progressions and scenarios are partial objects cast to their types. Labels are
 * compared in English, as the real translator gives them.
 */
import { expect, test } from "vitest";
import type { Scenario, ScenarioProgression } from "../../core/api/training/types";
import { translator } from "../../i18n/translator";
import { attemptGradeClassName, attemptStatusClassName, attemptStatusLabel } from "./history/attemptTexts";
import { passRateClassName, skillRatingClassName, trendClassName } from "./progress/coachClasses";
import { formatRemainingTime, initialLevel, scenarioGradeClassName } from "./scenarios/scenarioRules";
import { scenarioObjectives, scenarioRules } from "./scenarios/scenarioTerms";
import { formatAttemptDuration, formatSignedUsd, formatTrainingTime } from "./trainingFigures";

const { t } = translator;

/** Each level as "passed/total", with "locked" for the upper ones that are. */
test.each([
  ["0/0", "0/3", "0/2", "BEGINNER"],
  ["4/5", "0/3", "0/2", "BEGINNER"],
  ["5/5", "1/3", "0/2", "INTERMEDIATE"],
  ["5/5", "3/3", "0/2", "ADVANCED"],
  ["5/5", "0/3 locked", "0/2", "ADVANCED"],
  ["5/5", "3/3", "0/2 locked", "BEGINNER"],
])("with %s, %s and %s the browser opens %s", (beginner, intermediate, advanced, level) => {
  // Spreads a row into flat fields: "0/3 locked" for intermediate becomes
  // intermediate_scenarios_passed 0, intermediate_scenarios_total 3 and intermediate_unlocked
  // false.
  const standing = Object.entries({ beginner, intermediate, advanced }).flatMap(([name, text]) => {
    // parseInt stops at the first character that is no digit, so "3 locked" gives 3 where Number
    // would give NaN.
    const [passed, total] = text.split("/").map((figure) => Number.parseInt(figure, 10));
    return [
      [`${name}_scenarios_passed`, passed],
      [`${name}_scenarios_total`, total],
      [`${name}_unlocked`, !text.includes("locked")],
    ];
  });
  expect(initialLevel(Object.fromEntries(standing) as ScenarioProgression)).toBe(level);
});

test.each([
  [null, "", "grade--none"],
  ["a+", "scenario-card__grade--a", "grade--a"],
  ["A-", "scenario-card__grade--d", "grade--a"],
  ["B-", "scenario-card__grade--d", "grade--b"],
  ["C", "scenario-card__grade--c", "grade--c"],
  ["F", "scenario-card__grade--d", "grade--f"],
  ["AB", "scenario-card__grade--d", "grade--f"],
])("the grade %s looks like %j on a card and %j in the history", (grade, onCard, inHistory) => {
  expect(scenarioGradeClassName(grade)).toBe(onCard);
  expect(attemptGradeClassName(grade)).toBe(inHistory);
});

// The units differ: remaining time and attempt duration take seconds, training time takes minutes.
// Thus 3725 is 62 minutes and 5 seconds, 135 is 2 hours and 15 minutes, and 5400 is 1 hour and 30
// minutes. The 69.6 shows that a pass rate is not rounded before its class is chosen.
test.each([
  [formatRemainingTime, { 59: "0:59", 3725: "62:05" }],
  [formatTrainingTime, { 0: "0m", 45: "45m", 60: "1h", 135: "2h 15m" }],
  [formatAttemptDuration, { 0: "-", 59: "0m", 3600: "1h 0m", 5400: "1h 30m" }],
  [formatSignedUsd, { 1234.5: "+$1234.50", "-20": "-$20.00", 0: "$0.00" }],
  [passRateClassName, { 70: "stat__value--success", 69.6: "", 50: "", 49.9: "stat__value--warning" }],
])("%o", (format, examples) => {
  // Object keys are strings, hence the conversion. The second argument of expect names the example
  // that failed.
  for (const [value, text] of Object.entries(examples)) expect(format(Number(value)), value).toBe(text);
});

test("words that nobody expected still have a look", () => {
  expect(attemptStatusLabel("PAUSED" as never, t)).toBe("PAUSED");
  expect(attemptStatusClassName("constructor" as never)).toBe("");
  expect(trendClassName("Improving")).toBe("ai-coach-feedback__trend--stable");
  expect(skillRatingClassName("EXPERT")).toBe("skill-rating--expert");
  expect(skillRatingClassName("Master")).toBe("skill-rating--novice");
});

/**
 * Joins label and value so that one string checks both, whatever else a term may hold.
 */
const texts = (terms: { label: string; value: string }[]) =>
  terms.map(({ label, value }) => `${label}: ${value}`);

test("a scenario names its objectives and rules; what is not set is left out", () => {
  // A time limit of 0 counts as not set, while the stop-loss and take-profit rules are listed
  // whether required or not.
  const bare = { time_limit_minutes: 0, require_stop_loss: true, require_take_profit: false } as Scenario;
  expect(scenarioObjectives(bare, t)).toEqual([]);
  expect(texts(scenarioRules(bare, t))).toEqual([
    "Stop-Loss Required: On every trade",
    "Take-Profit Required: Optional",
  ]);

  // Zero has two meanings here: min_trades of 0 is left out, but max_violations of 0 is a real
  // limit and reads "Zero allowed". The target of 2500.4 loses its fraction.
  const full = {
    ...bare,
    time_limit_minutes: 90,
    success_criteria: { target_profit_absolute: 2500.4, min_trades: 0, max_violations: 0 },
    max_drawdown_percent: 5,
    max_trades_per_period: 3,
  } as Scenario;
  expect(texts(scenarioObjectives(full, t))).toEqual([
    "Profit Target: $2,500",
    "Max Violations: Zero allowed",
    "Time Limit: 90 min",
  ]);
  // Skips the stop-loss and take-profit rules, which were checked above.
  expect(texts(scenarioRules(full, t)).slice(2)).toEqual([
    "Max Drawdown: 5% of equity",
    "Trade Limit: 3 per period",
  ]);
  expect(texts(scenarioRules({ ...full, trades_period_minutes: 60 }, t))).toContain(
    "Trade Limit: 3 per 60 min",
  );
});
