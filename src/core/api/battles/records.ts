import { listOf, optional, recordOf, required, text } from "../answer";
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

const prizeEntry = recordOf<PrizeDistributionEntry>({ recipient_type: required, percentage: 0 });

export const battle = recordOf<Battle>({
  id: required,
  name: "",
  type: "PUBLIC",
  battle_status: required,
  prize_distribution: optional(listOf(prizeEntry)),
  participants: optional(listOf(recordOf<{ user_id: string }>({ user_id: "" }))),
  market_type: optional(listOf<Market>(text)),
});

export const participant = recordOf<BattleParticipant>({ userId: required, email: "" });

const userInfo = recordOf<ParticipantMetrics["userInfo"]>({
  online: false,
  username: "",
  country: "",
  countryCode: "",
  rank: 1,
  expPoints: 0,
  rewPoints: 0,
  battleReward: 0,
  profit: 0,
});

export const participantMetrics = recordOf<ParticipantMetrics>({
  pzqUserId: required,
  isCreator: false,
  closedPnl: 0,
  openPnl: 0,
  equity: 0,
  // Somebody of whom nothing is told still has a place in the ranking.
  userInfo: (value) => userInfo(value ?? {}),
});

export const battleResults = recordOf<BattleResults>({
  totalWining: 0,
  equity: 0,
  closedPnl: 0,
  expPoints: 0,
  rewPoints: 0,
});

export const battleOrder = recordOf<BattleOrder>({
  id: required,
  symbol: "",
  instrument_settings: optional(
    recordOf<NonNullable<BattleOrder["instrument_settings"]>>({ image_urls: optional(listOf(text)) }),
  ),
  direction: "",
  amount: 0,
  entry_price: 0,
  exit_price: 0,
  realized_pnl: 0,
});

export const battleCover = recordOf<BattleCover>({ url: required });

export const inviteCandidate = recordOf<InviteCandidate>({ user_id: required, email: "" });

export const historyItem = recordOf<BattleHistoryItem>({
  battleId: required,
  battleName: "",
  type: "PUBLIC",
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

export const profitChartItem = recordOf<ProfitChartItem>({
  period: required,
  netProfit: 0,
  netProfitPercent: 0,
  trend: required,
});

export const invitation = recordOf<BattleInvitation>({ id: required, status: "", updated_at: "" });

export const notification = recordOf<ApiNotification>({
  id: required,
  title: "",
  message: "",
  created_at: "",
  is_read: false,
  battle_invitation: optional(invitation),
});
