/*
 * Describes, field by field, how answers become the types of this folder. A field gets a marker
 * such as `required`, a plain fallback value, or a reader of its own, so that small readers nest
 * in larger ones. A reader passed on as a value must be declared above its user, or loading the
 * module throws.
 */
import { listOf, maybeText, optional, recordOf, required, text, textOrFigure } from "../answer";
import type { Market } from "../enums";
import type {
  ApiNotification,
  Battle,
  BattleCover,
  BattleHistoryItem,
  BattleInvitation,
  BattleOrder,
  BattleParticipant,
  BattleResults,
  InviteCandidate,
  OverallPerformance,
  ParticipantMetrics,
  PlayedChartItem,
  PrizeDistributionEntry,
  ProfitChartItem,
} from "./types";

/**
 * `place_number` and `fixed_amount` have no rule here; the grand prize sums count a missing
 * `fixed_amount` as 0.
 */
const prizeEntry = recordOf<PrizeDistributionEntry>({ recipient_type: required, percentage: 0 });

/**
 * Numbers and flags such as `prize_amount` and `is_free_battle` aren't listed, so whoever reads
 * them must allow for their absence, as the grand prize functions do with `?? 0`.
 */
export const battle = recordOf<Battle>({
  id: required,
  battle_code: maybeText,
  name: "",
  description: maybeText,
  type: "PUBLIC",
  battle_status: required,
  battle_state: maybeText,
  join_status: maybeText,
  start_date: maybeText,
  end_date: maybeText,
  duration: maybeText,
  late_join_ends_at: maybeText,
  prize_distribution: optional(listOf(prizeEntry)),
  participants: optional(listOf(recordOf<{ user_id: string }>({ user_id: "" }))),
  created_by: maybeText,
  battle_cover: maybeText,
  market_type: optional(listOf<Market>(text)),
});

/**
 * `userId` is required because `pzqUserId` in the metrics refers to it.
 */
export const participant = recordOf<BattleParticipant>({
  userId: required,
  email: "",
  username: maybeText,
  avatarUrl: maybeText,
  country: maybeText,
});

/**
 * `rank` falls back to 1, not 0, because reward tiers count from 1.
 */
const userInfo = recordOf<ParticipantMetrics["userInfo"]>({
  online: false,
  username: "",
  country: "",
  countryCode: "",
  avatarUrl: maybeText,
  rank: 1,
  expPoints: 0,
  rewPoints: 0,
  battleReward: 0,
  profit: 0,
});

/**
 * Null and undefined `userInfo` are both replaced by an empty object, from which the nested reader
 * builds its fallbacks.
 */
export const participantMetrics = recordOf<ParticipantMetrics>({
  pzqUserId: required,
  isCreator: false,
  closedPnl: 0,
  openPnl: 0,
  equity: 0,
  // Somebody of whom nothing is told still has a place in the ranking.
  userInfo: (value) => userInfo(value ?? {}),
});

/**
 * `place` isn't listed: it may be absent, and a 0 would look like a place.
 */
export const battleResults = recordOf<BattleResults>({
  totalWining: 0,
  equity: 0,
  closedPnl: 0,
  expPoints: 0,
  rewPoints: 0,
});

/**
 * Absence is allowed at two levels: an order may lack its settings, and settings may lack pictures
 * or a name. `NonNullable` strips null from the type so that the inner reader describes only the
 * object.
 */
export const battleOrder = recordOf<BattleOrder>({
  id: textOrFigure,
  symbol: "",
  instrument_settings: optional(
    recordOf<NonNullable<BattleOrder["instrument_settings"]>>({
      image_urls: optional(listOf(text)),
      display_name: maybeText,
    }),
  ),
  direction: "",
  amount: 0,
  entry_price: 0,
  exit_price: 0,
  realized_pnl: 0,
});

export const battleCover = recordOf<BattleCover>({ url: required });

/**
 * Serves both the search and the random user; `user_id` is what an invitation is sent with.
 */
export const inviteCandidate = recordOf<InviteCandidate>({
  user_id: required,
  username: maybeText,
  email: "",
  avatar_url: maybeText,
});

/**
 * Uses `battleId` and `battleName` where `battle` has `id` and `name`, so the two readers can't
 * stand in for each other.
 */
export const historyItem = recordOf<BattleHistoryItem>({
  battleId: required,
  battleCode: maybeText,
  battleName: "",
  battleCover: maybeText,
  type: "PUBLIC",
  startDate: maybeText,
  endDate: maybeText,
  pnl: 0,
});

export const overallPerformance = recordOf<OverallPerformance>({
  dailyRealizedPrize: 0,
  lastThirtyDaysPrize: 0,
  totalBattlesParticipated: 0,
  winRate: 0,
  profitableBattles: 0,
  losingBattles: 0,
  totalPrize: 0,
  prize: 0,
  loss: 0,
});

export const playedChartItem = recordOf<PlayedChartItem>({
  period: required,
  winRate: 0,
  lossRate: 0,
  battlesWon: 0,
  battlesLoss: 0,
});

/**
 * `trend` has no fallback, unlike the two amounts: a missing direction isn't replaced by an
 * assumed one.
 */
export const profitChartItem = recordOf<ProfitChartItem>({
  period: required,
  netProfit: 0,
  netProfitPercent: 0,
  trend: required,
});

/**
 * Reads the answer to a declined invitation as well as the invitation inside a notification.
 */
export const invitation = recordOf<BattleInvitation>({ id: textOrFigure, status: "", updated_at: "" });

/**
 * A notification without `is_read` counts as unread.
 */
export const notification = recordOf<ApiNotification>({
  id: required,
  title: "",
  message: "",
  battle_id: maybeText,
  battle_invitation_id: maybeText,
  battle_cover: maybeText,
  created_at: "",
  is_read: false,
  concern_type: maybeText,
  concern_trigger: maybeText,
  battle_invitation: optional(invitation),
});
