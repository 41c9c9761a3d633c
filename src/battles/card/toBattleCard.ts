import { BATTLE_COVER_4 } from "../../assets/battleCovers";
import { lobbyGrandPrize } from "../../core/api/battles/grandPrize";
import type { Battle } from "../../core/api/battles/types";
import { BattleStatus, type BattleType, type JoinStatus } from "../../core/api/enums";
import { parseMoment } from "../../core/format/date";

/** A battle as cards, carousels and the table show it. */
interface BattleCardModel {
  id: string;
  battle_code?: string | null;
  title: string;
  type: BattleType;
  grandPrize: number;
  duration?: string | null;
  entryFee: number;
  profitLoss: number;
  tradersCount: number;
  /** Absent when the server gave no readable date. */
  startDate?: Date;
  endDate?: Date;
  joinStatus?: JoinStatus | null;
  backgroundImage: string;
  maxParticipants: number;
  lateJoin?: boolean | null;
  isActive: boolean;
  lateJoinFee: number;
  lateJoinEndsAt: Date | null;
  isFreeBattle: boolean;
}

type LivePnl = Readonly<Record<string, { totalPnl: number } | undefined>>;

/** A live result counts more than the one stored with the battle. */
export function toBattleCard(battle: Battle, livePnl: LivePnl = {}): BattleCardModel {
  return {
    id: battle.id,
    battle_code: battle.battle_code,
    title: battle.name,
    type: battle.type,
    grandPrize: lobbyGrandPrize(battle),
    duration: battle.duration,
    entryFee: battle.entry_fee ?? 0,
    profitLoss: livePnl[battle.id]?.totalPnl ?? battle.profit_loss ?? 0,
    tradersCount: battle.participants?.length ?? 0,
    startDate: parseMoment(battle.start_date),
    endDate: parseMoment(battle.end_date),
    joinStatus: battle.join_status,
    backgroundImage: battle.battle_cover || BATTLE_COVER_4,
    maxParticipants: battle.max_participants ?? 0,
    lateJoin: battle.late_join,
    isActive: battle.battle_status === BattleStatus.ACTIVE,
    lateJoinFee: battle.late_join_fee ?? 0,
    lateJoinEndsAt: parseMoment(battle.late_join_ends_at) ?? null,
    isFreeBattle: battle.is_free_battle ?? false,
  };
}
