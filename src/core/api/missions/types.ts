import type { News } from "../answer";

export type Id = string | number;

export type MissionTier = "CONTROLLED" | "PRESSURE" | "HARD" | "ELITE" | "EXCLUSIVE";

/** "PURCHASED" is joined and not yet started; the last four are over. */
export type MissionAttemptStatus = "PURCHASED" | "IN_PROGRESS" | "PASS" | "FAIL" | "TIMED_OUT" | "ABANDONED";

type NumberField = number | string | null;

export interface MissionSuccessCriteria {
  target_profit_percent?: NumberField;
  /** US dollars. */
  target_profit_absolute?: NumberField;
  min_trades?: NumberField;
  min_winning_trades?: NumberField;
  min_win_rate?: NumberField;
  /** Read where `min_win_rate` is not set. */
  min_win_rate_percent?: NumberField;
  min_consecutive_wins?: NumberField;
  min_unique_symbols?: NumberField;
  min_total_volume?: NumberField;
  min_stop_loss_hits?: NumberField;
  min_take_profit_hits?: NumberField;
  min_consecutive_profitable_days?: NumberField;
}

/** What an attempt has to reach and to respect. */
export interface MissionConditions {
  success_criteria?: MissionSuccessCriteria | null;
  duration_days?: number | null;
  /** Read where `duration_days` is not above 0. */
  time_limit_minutes?: number | null;
  max_drawdown_percent?: number | null;
  max_daily_loss_percent?: number | null;
  max_trades_per_day?: number | null;
  max_trades_per_period?: number | null;
  trades_period_minutes?: number | null;
  max_concurrent_positions?: number | null;
  max_position_size_percent?: number | null;
  max_margin_percent?: number | null;
  min_risk_reward_ratio?: number | null;
  cooldown_after_loss_minutes?: number | null;
  min_consecutive_profitable_days?: number | null;
  require_stop_loss?: boolean | null;
  require_take_profit?: boolean | null;
  all_trades_must_profit?: boolean | null;
  fail_on_manual_close?: boolean | null;
  fail_on_stop_loss?: boolean | null;
  no_lot_size_increase_after_loss?: boolean | null;
}

interface MissionCover {
  mission_cover?: string | null;
  /** The part of the cover that must stay in view, such as "center". */
  cover_position?: string | null;
  exp_points?: number | null;
  reward_points?: number | null;
}

export interface Mission extends MissionConditions, MissionCover {
  id: Id;
  name: string;
  description?: string | null;
  tier?: MissionTier | null;
  entry_fee: number | string;
  is_available: boolean;
  user_attempts_count?: number | null;
}

/** The figures of an attempt that change while it runs. */
interface MissionFigures {
  time_remaining_seconds: number | null;
  /** When that time is up, by the device's clock; noted as the figure arrives. */
  endsAt?: number;
  /** US dollars. */
  total_pnl: number;
  total_trades: number;
  /** Percent. */
  max_drawdown_reached: number;
  win_rate_percent: number;
}

export interface MissionAttempt extends MissionConditions, MissionCover, MissionFigures {
  id: Id;
  /** Empty where the answer lacks it. */
  mission_id: Id;
  status: MissionAttemptStatus;
  mission_name?: string | null;
  mission_description?: string | null;
  mission_tier?: MissionTier | null;
  attempt_number: number;
  /** Where the attempt is traded, once it has started. */
  battle_code?: string | null;
  ended_at?: string | null;
  winning_trades?: number;
  losing_trades?: number;
  /** A code with its values, such as "MISSION_FAILED_DRAWDOWN:12.5:10". */
  failure_reason?: string | null;
}

/** What it lacks is read from the attempt. */
export type MissionProgress = News<MissionFigures & { pnl_percent: number }>;

export interface MissionFeedback {
  id: Id;
  feedback: string;
}
