import { listOf, optional, recordOf, required, text } from "../answer";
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
  id: required,
  title: "",
  video_provider: required,
  video_id: required,
});

export const trainingSession = recordOf<TrainingSession>({ battle_code: required });

const levelAccess = recordOf<LevelAccess>({
  unlocked: false,
  battles_joined: 0,
  battles_needed: 0,
  price: 0,
});

export const levelAccessStatus = recordOf<LevelAccessStatus>({
  intermediate: levelAccess,
  advanced: levelAccess,
});

export const scenario = recordOf<Scenario>({
  id: required,
  name: "",
  description: "",
  sequence_order: 0,
  skill_level: required,
  is_unlocked: false,
  is_passed: false,
  total_attempts: 0,
  has_time_limit: false,
  starting_equity: 0,
  success_criteria: optional(recordOf<ScenarioSuccessCriteria>({})),
  require_stop_loss: false,
  require_take_profit: false,
  allowed_market_types: optional(listOf(text)),
  allowed_symbols: optional(listOf(text)),
  ai_hints_enabled: false,
});

type Feedback = NonNullable<ScenarioAttempt["ai_feedback"]>;

export const scenarioAttempt = recordOf<ScenarioAttempt>({
  id: required,
  scenario_id: required,
  scenario_code: "",
  scenario_name: "",
  status: required,
  started_at: "",
  attempt_number: 1,
  closed_pnl: 0,
  total_trades: 0,
  winning_trades: 0,
  losing_trades: 0,
  win_rate_percent: 0,
  starting_equity: 0,
  current_equity: 0,
  max_drawdown_reached: 0,
  total_violations: 0,
  high_priority_violations: 0,
  ai_feedback: optional(recordOf<Feedback>({ strengths: listOf(text), improvements: listOf(text) })),
});

type BattlesToUnlock = NonNullable<ScenarioProgression["advanced_access"]>;
const battlesToUnlock = optional(recordOf<BattlesToUnlock>({ battles_joined: 0, battles_needed: 0 }));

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
  total_training_time_minutes: 0,
  total_violations: 0,
});

type Trends = NonNullable<ScenarioJourneyAnalysis["progress_trends"]>;

export const journeyAnalysis = recordOf<ScenarioJourneyAnalysis>({
  scenarios_completed: 0,
  total_attempts: 0,
  current_skill_rating: "",
  overall_assessment: "",
  pass_rate_percent: 0,
  progress_trends: optional(
    recordOf<Trends>({ grade_trend: "", pass_rate_trend: "", risk_management_trend: "" }),
  ),
  key_strengths: listOf(text),
  focus_areas: listOf(text),
  personalized_tips: listOf(text),
});
