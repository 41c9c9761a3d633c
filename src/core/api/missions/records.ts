import { figure, optional, recordOf, required, text } from "../answer";
import type {
  Mission,
  MissionAttempt,
  MissionFeedback,
  MissionProgress,
  MissionSuccessCriteria,
} from "./types";

const successCriteria = optional(recordOf<MissionSuccessCriteria>({}));

export const mission = recordOf<Mission>({
  id: required,
  name: "",
  entry_fee: required,
  is_available: false,
  user_attempts_count: optional(figure),
  exp_points: optional(figure),
  reward_points: optional(figure),
  success_criteria: successCriteria,
});

export const missionAttempt = recordOf<MissionAttempt>({
  id: required,
  mission_id: required,
  status: required,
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
  failure_reason: optional(text),
  success_criteria: successCriteria,
});

/** All that is read of the attempt that was started. */
export const startedAttempt = recordOf<Pick<MissionAttempt, "id" | "battle_code">>({ id: required });

export const missionProgress = recordOf<MissionProgress>({
  time_remaining_seconds: optional(figure),
  total_pnl: optional(figure),
  total_trades: optional(figure),
  max_drawdown_reached: optional(figure),
  win_rate_percent: optional(figure),
  pnl_percent: optional(figure),
});

export const missionFeedback = recordOf<MissionFeedback>({ id: required, feedback: "" });
