import type { CreateBattlePayload } from "../../core/api/battles/types";
import { computeEndDate, formatDurationBetween } from "../duration";
import type { BattleForm } from "./battleForm";

/** The request that creates the battle. A picture of the user's own follows once the battle exists. */
export function createBattlePayload(form: BattleForm): CreateBattlePayload {
  const { start_date, end_date, duration, battle_cover } = form;
  const isCustom = duration === "custom";
  return {
    ...(form as CreateBattlePayload),
    duration: isCustom ? formatDurationBetween(start_date, end_date) : duration,
    end_date: (isCustom ? end_date : computeEndDate(start_date, duration)?.toISOString()) ?? "",
    battle_cover: typeof battle_cover === "string" ? battle_cover : "",
  };
}
