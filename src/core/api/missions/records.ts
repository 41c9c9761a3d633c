import { optional, recordOf, required } from "../answer";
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
  success_criteria: successCriteria,
});

export const missionProgress = recordOf<MissionProgress>({});

export const missionFeedback = recordOf<MissionFeedback>({ id: required, feedback: "" });
