/**
 * Describes the training data: sessions, videos, level access, scenarios, attempts and the coach's
 * analysis. Ids may be strings or numbers, so code that compares them with === must first bring
 * both to one form. A scenario carries its rules and success criteria, an attempt points back to
 * its scenario through scenario_id, and the progression sums up passes and access by level. Many
 * fields may be null, which is not the same as 0 or an empty text.
 */
export type Id = string | number;

/**
 * These values are sent as they stand in queries, bodies and paths, so renaming one changes the
 * requests too.
 */
export type SkillLevel = "BEGINNER" | "INTERMEDIATE" | "ADVANCED";

export interface TrainingVideo {
  id: Id;
  title: string;
  description?: string | null;
  /**
   * Needed to make sense of video_id, which does not itself say which site it belongs to.
   */
  video_provider: "youtube" | "vimeo";
  video_id: string;
  thumbnail_url?: string | null;
}

/** The running practice; its battle code names the arena in which scenarios are traded. */
export interface TrainingSession {
  battle_code: string;
}

export interface LevelAccess {
  unlocked: boolean;
  unlock_reason: string | null;
  battles_joined: number;
  /** Battles still to join. */
  battles_needed: number;
  /** US dollars. */
  price: number;
}

export interface LevelAccessStatus {
  intermediate: LevelAccess;
  advanced: LevelAccess;
}

/**
 * All goals are optional, so test them against null and undefined rather than for truthiness: a
 * max_violations of 0 is a real limit.
 */
export interface ScenarioSuccessCriteria {
  /** US dollars. */
  target_profit_absolute?: number | null;
  target_profit_percent?: number | null;
  min_trades?: number | null;
  min_win_rate_percent?: number | null;
  min_winning_trades?: number | null;
  min_risk_reward_avg?: number | null;
  min_market_types?: number | null;
  /** 0 allows none. */
  max_violations?: number | null;
  outperform_benchmark_percent?: number | null;
  stay_profitable?: boolean | null;
  survive_volatility_spikes?: number | null;
}

export interface Scenario {
  id: Id;
  name: string;
  description: string;
  /** Its place within the level. */
  sequence_order: number;
  skill_level: SkillLevel;
  is_unlocked: boolean;
  is_passed: boolean;
  best_grade: string | null;
  total_attempts: number;
  /**
   * Read separately from time_limit_minutes, so true here does not guarantee that the minutes are
   * filled in; check both.
   */
  has_time_limit: boolean;
  time_limit_minutes: number | null;
  starting_equity: number;
  success_criteria: ScenarioSuccessCriteria | null;
  require_stop_loss: boolean;
  require_take_profit: boolean;
  max_drawdown_percent: number | null;
  max_concurrent_positions: number | null;
  max_position_size_percent: number | null;
  min_risk_reward_ratio: number | null;
  max_margin_percent: number | null;
  /**
   * Has meaning only together with trades_period_minutes: 5 here and 60 there make five trades in
   * an hour. Each may be null by itself.
   */
  max_trades_per_period: number | null;
  trades_period_minutes: number | null;
  allowed_market_types: string[] | null;
  allowed_symbols: string[] | null;
  ai_hints_enabled: boolean;
}

/**
 * IN_PROGRESS marks an attempt still running; the other values are ways in which one has ended.
 */
export type ScenarioAttemptStatus = "IN_PROGRESS" | "PASS" | "FAIL" | "PARTIAL" | "TIMED_OUT" | "ABANDONED";

export interface ScenarioAttempt {
  id: Id;
  /** Empty where the answer lacks it. */
  scenario_id: Id;
  /** Begins with "BEG", "INT" or "ADV" for the level. */
  scenario_code: string;
  scenario_name: string;
  status: ScenarioAttemptStatus;
  grade: string | null;
  started_at: string;
  ended_at: string | null;
  attempt_number: number;
  duration_seconds: number | null;
  time_remaining_seconds: number | null;
  /**
   * May be null, unlike closed_pnl, so it needs a check before any arithmetic.
   */
  total_pnl: number | null;
  closed_pnl: number;
  total_trades: number;
  winning_trades: number;
  losing_trades: number;
  win_rate_percent: number;
  starting_equity: number;
  current_equity: number;
  max_drawdown_reached: number;
  stop_loss_compliance_rate: number | null;
  take_profit_compliance_rate: number | null;
  total_violations: number;
  high_priority_violations: number;
  avg_risk_reward_ratio: number | null;
  failure_reason: string | null;
  /**
   * Each part can be missing by itself, so a reader of this type checks the feedback first and
   * then the list it wants.
   */
  ai_feedback?: { summary?: string | null; strengths?: string[]; improvements?: string[] } | null;
}

/**
 * Leaves out the price, the reason and the unlocked flag of LevelAccess; in ScenarioProgression
 * that flag stands beside the counts, as intermediate_unlocked and advanced_unlocked.
 */
type BattlesToUnlock = Pick<LevelAccess, "battles_joined" | "battles_needed">;

/**
 * Passes and totals are kept per level. A total can be 0, so a share worked out from the two must
 * guard the division.
 */
export interface ScenarioProgression {
  beginner_scenarios_passed: number;
  beginner_scenarios_total: number;
  beginner_unlocked: boolean;
  intermediate_scenarios_passed: number;
  intermediate_scenarios_total: number;
  intermediate_unlocked: boolean;
  intermediate_access?: BattlesToUnlock | null;
  advanced_scenarios_passed: number;
  advanced_scenarios_total: number;
  advanced_unlocked: boolean;
  advanced_access?: BattlesToUnlock | null;
  avg_grade_letter: string | null;
  total_training_time_minutes: number;
  total_violations: number;
}

/** The coach's view of all scenarios that the user has tried. */
export interface ScenarioJourneyAnalysis {
  scenarios_completed: number;
  total_attempts: number;
  /** "expert", "proficient", "competent", "developing" or "novice", in any case. */
  current_skill_rating: string;
  overall_assessment: string;
  pass_rate_percent: number;
  avg_grade_letter: string | null;
  /** "improving", "declining", or any other word for steady. */
  progress_trends: { grade_trend: string; pass_rate_trend: string; risk_management_trend: string } | null;
  /**
   * By its type a list in every case: it can be empty, but needs no null check, unlike the
   * recommendation below.
   */
  key_strengths: string[];
  focus_areas: string[];
  next_scenario_recommendation: string | null;
  personalized_tips: string[];
  encouragement: string | null;
}
