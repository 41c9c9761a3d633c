/*
 * Lists, field by field, how answers about missions are read into the types of this folder. Each
 * field is paired with a reader or a plain value, and MissionService applies the resulting checks
 * to what the server sends.
 */
import { figure, idOrNone, maybeText, optional, recordOf, required, textOrFigure } from "../answer";
import type {
  Mission,
  MissionAttempt,
  MissionFeedback,
  MissionProgress,
  MissionSuccessCriteria,
} from "./types";

const successCriteria = optional(recordOf<MissionSuccessCriteria>({}));

/**
 * Ids may be text or numbers, which is why the queries compare them through String: 7 and "7" are
 * the same mission.
 */
export const mission = recordOf<Mission>({
  id: textOrFigure,
  name: "",
  description: maybeText,
  tier: maybeText,
  mission_cover: maybeText,
  cover_position: maybeText,
  entry_fee: textOrFigure,
  is_available: false,
  user_attempts_count: optional(figure),
  exp_points: optional(figure),
  reward_points: optional(figure),
  success_criteria: successCriteria,
});

/**
 * The status is marked required because the active list depends on it: an attempt keeps its
 * running clock only while its status is the same as before.
 */
export const missionAttempt = recordOf<MissionAttempt>({
  id: textOrFigure,
  mission_id: idOrNone,
  status: required,
  mission_name: maybeText,
  mission_description: maybeText,
  mission_tier: maybeText,
  mission_cover: maybeText,
  cover_position: maybeText,
  attempt_number: 1,
  total_pnl: 0,
  total_trades: 0,
  max_drawdown_reached: 0,
  win_rate_percent: 0,
  time_remaining_seconds: optional(figure),
  exp_points: optional(figure),
  reward_points: optional(figure),
  winning_trades: 0,
  losing_trades: 0,
  battle_code: maybeText,
  ended_at: maybeText,
  failure_reason: maybeText,
  success_criteria: successCriteria,
});

/** All that is read of the attempt that was started. */
export const startedAttempt = recordOf<Pick<MissionAttempt, "id" | "battle_code">>({
  id: textOrFigure,
  battle_code: maybeText,
});

/**
 * The totals are optional here, while missionAttempt gives them 0: a figure that is absent must
 * not pass for a real zero. Without a remaining time, withEnd falls back on the one held before.
 */
export const missionProgress = recordOf<MissionProgress>({
  time_remaining_seconds: optional(figure),
  total_pnl: optional(figure),
  total_trades: optional(figure),
  max_drawdown_reached: optional(figure),
  win_rate_percent: optional(figure),
  pnl_percent: optional(figure),
});

export const missionFeedback = recordOf<MissionFeedback>({ id: textOrFigure, feedback: "" });
