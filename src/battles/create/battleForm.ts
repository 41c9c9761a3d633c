import type { CreateBattlePayload, InviteCandidate } from "../../core/api/battles/types";
import { BattleType } from "../../core/api/enums";

/** What the user has still to give when the form opens. */
type Unset = "entry_fee" | "start_date" | "end_date" | "market_type" | "prize_distribution";

/** What is filled in over all steps. Numbers stay the texts that were typed. */
export interface BattleForm
  extends Omit<CreateBattlePayload, Unset | "quellors_name" | "battle_cover">,
    Partial<Pick<CreateBattlePayload, Unset>> {
  /** The opponent of a dual battle or, while somebody is searched for, the typed text. */
  quellors_name?: InviteCandidate | string;
  /** The address of a default cover, or a picture of the user's own. */
  battle_cover?: string | File;
}

export const CREATE_BATTLE_DEFAULTS: BattleForm = {
  battle_type: BattleType.PUBLIC,
  battle_name: "",
  description: "",
  duration: "1 hour",
  late_join: false,
  terms: false,
};

/** Another type of battle has other participants, prizes and fees. */
export function withBattleType(form: BattleForm, battle_type: BattleType): BattleForm {
  return {
    ...form,
    battle_type,
    late_join: false,
    late_entry_fee: undefined,
    max_participants: undefined,
    quellors_name: undefined,
    prize_distribution: undefined,
  };
}
