import type {
  BattleDurationClass,
  BattleState,
  BattleStatus,
  BattleType,
  JoinStatus,
  Market,
  PrizeRecipientType,
  SortOrder,
  TrendDirection,
} from "../enums";
import type { PageQuery, PageResponse } from "../page";

/** Amounts are US dollars, dates ISO 8601 texts, and `| null` fields may also be absent. */
export interface Battle {
  id: string;
  /** Takes the place of the id in links and arena addresses. */
  battle_code?: string | null;
  name: string;
  description?: string | null;
  type: BattleType;
  battle_status: BattleStatus;
  battle_state?: BattleState | null;
  join_status?: JoinStatus | null;
  start_date?: string | null;
  end_date?: string | null;
  /** "6 hours", another preset, "custom", or the English text of a chosen end. */
  duration?: string | null;
  late_join?: boolean | null;
  late_join_ends_at?: string | null;
  late_join_fee?: number | null;
  entry_fee?: number | null;
  is_free_battle?: boolean | null;
  prize_amount?: number | null;
  prize_distribution?: PrizeDistributionEntry[] | null;
  participants?: { user_id: string }[] | null;
  max_participants?: number | null;
  created_by?: string | null;
  battle_cover?: string | null;
  has_chat?: boolean | null;
  market_type?: Market[] | null;
  /** The signed-in user's result so far. */
  profit_loss?: number | null;
  /** What every participant starts with; `equity` where it is absent. */
  stating_equity?: number | null;
  equity?: number | null;
}

export interface PrizeDistributionEntry {
  recipient_type: PrizeRecipientType;
  /** Only for a place; 1 is the first. */
  place_number?: number | null;
  percentage: number;
  /** The prize of a place in a free battle. */
  fixed_amount?: number | null;
}

export type BattlePage = PageResponse<Battle>;

export interface BattleListQuery extends PageQuery {
  upcoming?: boolean;
  active?: boolean;
  joined?: boolean;
  name?: string;
  startDateFrom?: string | Date;
  startDateTo?: string | Date;
  /** Whatever else the filter panel offers. */
  [filter: string]: unknown;
}

export interface BattleParticipant {
  userId: string;
  /** 0 or absent: none. */
  accountId?: number | null;
  email: string;
  username?: string | null;
  avatarUrl?: string | null;
  country?: string | null;
  rank?: number | null;
}

export interface ParticipantMetrics {
  /** The `userId` of the participant. */
  pzqUserId: string;
  isCreator: boolean;
  closedPnl: number;
  openPnl: number;
  equity: number;
  userInfo: {
    online: boolean;
    username: string;
    /** The English name. */
    country: string;
    countryCode: string;
    avatarUrl: string | null;
    /** The reward tier, from 1. */
    rank: number;
    expPoints: number;
    rewPoints: number;
    battleReward: number;
    profit: number;
  };
}

/** The signed-in user's result. */
export interface BattleResults {
  place?: number | null;
  totalWining: number;
  equity: number;
  closedPnl: number;
  expPoints: number;
  rewPoints: number;
}

export interface BattleOrder {
  id: string | number;
  symbol: string;
  instrument_settings?: { image_urls?: string[] | null; display_name?: string | null } | null;
  /** Anything but "buy" is a sell. */
  direction: string;
  amount: number;
  entry_price: number;
  exit_price: number;
  realized_pnl: number;
}

export interface BattleCover {
  url: string;
}

/** A user who can be invited, or named as the opponent. */
export interface InviteCandidate {
  user_id: string;
  username?: string | null;
  email: string;
  avatar_url?: string | null;
}

/** Numbers travel as they were typed. */
export interface CreateBattlePayload {
  battle_type: BattleType;
  battle_name: string;
  /** The opponent of a dual battle. */
  quellors_name?: InviteCandidate;
  entry_fee: string;
  description: string;
  start_date: string;
  duration: string;
  end_date: string;
  max_participants?: string;
  late_join: boolean;
  late_entry_fee?: string;
  market_type: Market[];
  /** The address of a default cover; empty when a picture is uploaded afterwards. */
  battle_cover: string;
  terms: boolean;
  prize_distribution: PrizeDistributionEntry[];
}

export type HistoryRange = "7d" | "1m" | "3m";

export type HistorySortField =
  "sortName" | "sortType" | "sortDate" | "sortPnl" | "sortEntryFee" | "sortPrize";

/** Sorted by the one sort field that it holds. */
export interface BattleHistoryFilter extends Partial<Record<HistorySortField, SortOrder>> {
  period?: HistoryRange;
  startDateFrom?: string;
  startDateTo?: string;
  prizeFrom: number;
  prizeTo: number;
  entryFeeFrom: number;
  entryFeeTo: number;
  tradersFrom?: number;
  tradersTo?: number;
  durations?: BattleDurationClass[];
  battleName?: string;
}

export interface BattleHistoryItem {
  battleId: string;
  battleCode?: string | null;
  battleName: string;
  battleCover?: string | null;
  type: BattleType;
  startDate?: string | null;
  endDate?: string | null;
  pnl: number;
  placeNumber?: number | null;
  participantCount?: number | null;
  expPoints?: number | null;
  rewPoints?: number | null;
}

export interface OverallPerformance {
  dailyRealizedPrize: number;
  lastThirtyDaysPrize: number;
  totalBattlesParticipated: number;
  winRate: number;
  profitableBattles: number;
  losingBattles: number;
  totalPrize: number;
  prize: number;
  loss: number;
}

export type ChartPeriod = "day" | "month" | "year";

export interface ChartFilter {
  period: ChartPeriod;
  year: number;
  /** 1 to 12. */
  month?: number;
  day?: number;
}

/** Without an e-mail address: the charts of the signed-in user. */
export type ChartRequest = ChartFilter & { email?: string };

export interface PlayedChartItem {
  /** The month, day or hour of the bar. */
  period: string;
  winRate: number;
  lossRate: number;
  battlesWon: number;
  battlesLoss: number;
}

export interface ProfitChartItem {
  period: string;
  netProfit: number;
  netProfitPercent: number;
  trend: TrendDirection;
}

export type DisputeCategory =
  | "ORDER_EXECUTION_SLIPPAGE"
  | "STOP_LOSS_TAKE_PROFIT_FAILURES"
  | "PNL_CALCULATION_ERROR"
  | "PRIZE_DISTRIBUTION_ERROR"
  | "OVERCHARGED_PARTICIPATION_FEE"
  | "ABUSE_FROM_OTHER_TRADERS"
  | "ABUSE_FROM_FAMILIA_MEMBER";

export interface DisputePayload {
  battleId: string;
  quelorName: string;
  emailAddress: string;
  battleLink: string;
  disputeCategory: DisputeCategory;
  description: string;
  attachment?: File;
}

export type ReminderChannel = "PUSH" | "EMAIL" | "PLATFORM" | "TELEGRAM";

export interface ReminderRequest {
  battle_id: string;
  minutes_before_start: number[];
  notification_types: ReminderChannel[];
}

export interface BattleInvitation {
  id: string | number;
  status: string;
  updated_at: string;
}

export interface ApiNotification {
  id: string;
  title: string;
  message: string;
  battle_id?: string | null;
  battle_invitation_id?: string | null;
  battle_cover?: string | null;
  created_at: string;
  is_read: boolean;
  concern_type?: string | null;
  /** What happened, such as "BATTLE_INVITE". */
  concern_trigger?: string | null;
  battle_invitation?: BattleInvitation | null;
}

export interface PinRequest {
  battleId: string;
  messageId: string;
  pin: boolean;
}
