/*
 * Turns raw training answers into the types of types.ts, from videos and scenarios to attempts and
 * the coach's analysis. Small readers are built first and nested in larger ones: levelAccess
 * serves both upper levels, and successCriteria sits inside scenario. Where optional wraps a
 * nested reader, that whole part may be absent.
 */
import {
  figure,
  idOrNone,
  listOf,
  maybeText,
  optional,
  recordOf,
  required,
  text,
  textOrFigure,
} from "../answer";
import type {
  LevelAccess,
  LevelAccessStatus,
  Scenario,
  ScenarioAttempt,
  ScenarioJourneyAnalysis,
  ScenarioProgression,
  ScenarioSuccessCriteria,
  TrainingSession,
  TrainingVideo,
} from "./types";

export const trainingVideo = recordOf<TrainingVideo>({
  id: textOrFigure,
  title: "",
  description: maybeText,
  video_provider: required,
  video_id: required,
  thumbnail_url: maybeText,
});

/** Amounts and shares that may be missing, or come as texts. */
const maybeFigure = optional(figure);

export const trainingSession = recordOf<TrainingSession>({ battle_code: required });

/**
 * Keep the price in step with LOCKED in the training service, which also says 9.99 for when no
 * answer comes. battles_needed differs on purpose of place: 0 here, 5 and 10 there.
 */
const levelAccess = recordOf<LevelAccess>({
  unlocked: false,
  unlock_reason: maybeText,
  battles_joined: 0,
  battles_needed: 0,
  price: 9.99,
});

export const levelAccessStatus = recordOf<LevelAccessStatus>({
  intermediate: levelAccess,
  advanced: levelAccess,
});

/**
 * Goals go through maybeFigure so that an absent one stays distinct from 0. For max_violations the
 * difference matters, since 0 allows none.
 */
const successCriteria = recordOf<ScenarioSuccessCriteria>({
  target_profit_absolute: maybeFigure,
  target_profit_percent: maybeFigure,
  min_trades: maybeFigure,
  min_win_rate_percent: maybeFigure,
  min_winning_trades: maybeFigure,
  min_risk_reward_avg: maybeFigure,
  min_market_types: maybeFigure,
  max_violations: maybeFigure,
  outperform_benchmark_percent: maybeFigure,
  survive_volatility_spikes: maybeFigure,
});

/**
 * Counts and flags are given plain values, but limits such as max_drawdown_percent use
 * maybeFigure: a missing limit turned into 0 would look like the strictest one.
 */
export const scenario = recordOf<Scenario>({
  // One without an id can be looked at, but not started.
  id: idOrNone,
  name: "",
  description: "",
  sequence_order: 0,
  skill_level: required,
  is_unlocked: false,
  is_passed: false,
  best_grade: maybeText,
  total_attempts: 0,
  has_time_limit: false,
  time_limit_minutes: maybeFigure,
  starting_equity: 0,
  success_criteria: optional(successCriteria),
  require_stop_loss: false,
  require_take_profit: false,
  max_drawdown_percent: maybeFigure,
  max_concurrent_positions: maybeFigure,
  max_position_size_percent: maybeFigure,
  min_risk_reward_ratio: maybeFigure,
  max_margin_percent: maybeFigure,
  max_trades_per_period: maybeFigure,
  trades_period_minutes: maybeFigure,
  allowed_market_types: optional(listOf(text)),
  allowed_symbols: optional(listOf(text)),
  ai_hints_enabled: false,
});

/**
 * NonNullable strips null and undefined from the field's type, so that recordOf describes the
 * object itself and optional adds the absence back.
 */
type Feedback = NonNullable<ScenarioAttempt["ai_feedback"]>;

/**
 * An attempt that does not name its scenario can still be read, because scenario_id goes through
 * idOrNone; its own id and status get no such leeway. total_pnl may be absent while closed_pnl has
 * a plain 0, so whoever shows a result must cope with the first being null.
 */
export const scenarioAttempt = recordOf<ScenarioAttempt>({
  id: textOrFigure,
  scenario_id: idOrNone,
  scenario_code: "",
  scenario_name: "",
  status: required,
  grade: maybeText,
  started_at: "",
  ended_at: maybeText,
  attempt_number: 1,
  duration_seconds: maybeFigure,
  time_remaining_seconds: maybeFigure,
  total_pnl: maybeFigure,
  closed_pnl: 0,
  total_trades: 0,
  winning_trades: 0,
  losing_trades: 0,
  win_rate_percent: 0,
  starting_equity: 0,
  current_equity: 0,
  max_drawdown_reached: 0,
  stop_loss_compliance_rate: maybeFigure,
  take_profit_compliance_rate: maybeFigure,
  total_violations: 0,
  high_priority_violations: 0,
  avg_risk_reward_ratio: maybeFigure,
  failure_reason: maybeText,
  ai_feedback: optional(
    recordOf<Feedback>({ summary: maybeText, strengths: listOf(text), improvements: listOf(text) }),
  ),
});

/**
 * Taken from advanced_access but used for the intermediate level as well, since both fields share
 * one type.
 */
type BattlesToUnlock = NonNullable<ScenarioProgression["advanced_access"]>;
const battlesToUnlock = optional(recordOf<BattlesToUnlock>({ battles_joined: 0, battles_needed: 0 }));

/**
 * Of the three levels, only the beginner one has true as its plain value. This agrees with
 * isLevelUnlocked in the training service, which without an answer counts that level alone as
 * open.
 */
export const scenarioProgression = recordOf<ScenarioProgression>({
  beginner_scenarios_passed: 0,
  beginner_scenarios_total: 0,
  beginner_unlocked: true,
  intermediate_scenarios_passed: 0,
  intermediate_scenarios_total: 0,
  intermediate_unlocked: false,
  intermediate_access: battlesToUnlock,
  advanced_scenarios_passed: 0,
  advanced_scenarios_total: 0,
  advanced_unlocked: false,
  advanced_access: battlesToUnlock,
  avg_grade_letter: maybeText,
  total_training_time_minutes: 0,
  total_violations: 0,
});

type Trends = NonNullable<ScenarioJourneyAnalysis["progress_trends"]>;

/**
 * The lists are read without optional, as their types admit no null, whereas the trends may be
 * absent as a whole.
 */
export const journeyAnalysis = recordOf<ScenarioJourneyAnalysis>({
  scenarios_completed: 0,
  total_attempts: 0,
  current_skill_rating: "",
  overall_assessment: "",
  pass_rate_percent: 0,
  avg_grade_letter: maybeText,
  progress_trends: optional(
    recordOf<Trends>({ grade_trend: "", pass_rate_trend: "", risk_management_trend: "" }),
  ),
  key_strengths: listOf(text),
  focus_areas: listOf(text),
  next_scenario_recommendation: maybeText,
  personalized_tips: listOf(text),
  encouragement: maybeText,
});
