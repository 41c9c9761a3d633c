import { type Moment, parseMoment } from "../../format/date";
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { jsonPart } from "../formParts";
import type { PageQuery, PageResponse } from "../page";
import type {
  ApiNotification,
  Battle,
  BattleCover,
  BattleHistoryFilter,
  BattleHistoryItem,
  BattleInvitation,
  BattleListQuery,
  BattleOrder,
  BattlePage,
  BattleParticipant,
  BattleResults,
  ChartRequest,
  CreateBattlePayload,
  DisputePayload,
  InviteCandidate,
  OverallPerformance,
  ParticipantMetrics,
  PinRequest,
  PlayedChartItem,
  ProfitChartItem,
  ReminderRequest,
} from "./types";

type Id = string | number;

/** Battles: lists, one battle, taking part, history, disputes and battle notifications. */
export class BattleService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getBattles({ page, size, sort, ...filters }: BattleListQuery = {}) {
    const body = {
      ...filters,
      startDateFrom: isoText(filters.startDateFrom),
      startDateTo: isoText(filters.startDateTo),
    };
    return this.http.post<BattlePage>(pagedPath("battles", { page, size, sort }), body);
  }

  getBattleById(id: Id) {
    return this.http.get<Battle>(`battles/${segment(id)}`);
  }

  getBattleParticipants(id: Id) {
    return this.http.get<BattleParticipant[]>(`battles/${segment(id)}/participants`);
  }

  getBattleResults(id: Id) {
    return this.http.get<BattleResults>(`battles/${segment(id)}/results`);
  }

  getParticipantMetrics(id: Id) {
    return this.http.get<ParticipantMetrics[]>(`battles/${segment(id)}/participant-metrics`);
  }

  getParticipantOrders(battleId: Id, accountId: Id, status?: string) {
    const path = `battles/${segment(battleId)}/orders`;
    return this.http.get<BattleOrder[]>(createQueryLink(path, { accountId, status: status || undefined }));
  }

  getDefaultBattleCovers() {
    return this.http.get<BattleCover[]>("covers/defaults");
  }

  createBattle(payload: CreateBattlePayload) {
    return this.http.post<Battle>("battles/battle", payload);
  }

  uploadBattleCover(formData: FormData, battleId: Id) {
    return this.http.post<unknown>(`covers/upload/${segment(battleId)}`, formData);
  }

  getBattleUsers(text: string) {
    return this.http.get<InviteCandidate[]>(createQueryLink("profiles/search", { query: text }));
  }

  getRandomUser() {
    return this.http.get<InviteCandidate>("profiles/random");
  }

  inviteUsersToBattle(id: Id, userIds: string[]) {
    return this.http.post<unknown>(`battles/invitation/${segment(id)}/send-batch`, { userIds });
  }

  joinBattle(id: Id, promoCode?: string) {
    const body = promoCode ? { promo_code: promoCode } : {};
    return this.http.post<unknown>(`battles/invitation/${segment(id)}/request`, body);
  }

  declineBattleInvitation(id: Id) {
    return this.http.post<BattleInvitation>(`battles/invitation/${segment(id)}/decline`, {});
  }

  battlesHistory({ accountId, ...filter }: BattleHistoryFilter & { accountId?: Id }) {
    return this.http.post<BattleHistoryItem[]>(ofAccount("battles/history/filter", accountId), filter);
  }

  getOverallPerformance(accountId?: Id) {
    return this.http.get<OverallPerformance>(ofAccount("battles/performance", accountId));
  }

  /** Each market's share in percent, by the market's name. */
  getOverallMarkets(accountId?: Id) {
    return this.http.get<Record<string, number>>(ofAccount("battles/markets", accountId));
  }

  getTopActiveBattlesByPrize(limit = 3) {
    return this.http.get<Battle[]>(createQueryLink("battles/top-active-by-prize", { limit }));
  }

  battlesChart({ email, ...filter }: ChartRequest) {
    const path = createQueryLink("battles/played/chart", { email: email || undefined });
    return this.http.post<PlayedChartItem[]>(path, filter);
  }

  profitBattlesChart({ email, ...filter }: ChartRequest) {
    const path = createQueryLink("battles/profit/chart", { email: email || undefined });
    return this.http.post<ProfitChartItem[]>(path, filter);
  }

  submitDispute({ attachment, ...dispute }: DisputePayload) {
    const form = new FormData();
    form.append("form", jsonPart({ ...dispute, fileUrl: null }));
    if (attachment) form.append("files", attachment);
    return this.http.post<unknown>("battles/disputes", form);
  }

  saveNotification(reminder: ReminderRequest) {
    return this.http.post<unknown>("battles/notifications", reminder);
  }

  getNotifications({ page = 0, size = 10, sort }: PageQuery = {}) {
    const path = pagedPath("battles/notifications", { page, size, sort });
    return this.http.get<PageResponse<ApiNotification>>(path);
  }

  markNotificationsAsRead(ids: string[]) {
    return this.http.put<unknown>("battles/notifications/mark-as-read", { ids });
  }

  deleteNotification(id: Id) {
    return this.http.delete<unknown>(`battles/notifications/notification/${segment(id)}`);
  }

  deleteAllNotifications() {
    return this.http.delete<unknown>("battles/notifications/all");
  }

  pinMessage({ battleId, messageId, pin }: PinRequest) {
    return this.http.patch<unknown>(
      createQueryLink("chat/pin_message", { pined: pin, battleId, messageId }),
      {},
    );
  }

  checkIsUserCreator(id: Id) {
    return this.http.get<unknown>(`battles/is_user_creator/${segment(id)}`);
  }

  translateMessage(text: string, targetLang: string) {
    return this.http.post<{ translatedText: string }>("chat/translate", { text, targetLang });
  }
}

const segment = encodeURIComponent;

function ofAccount(path: string, accountId?: Id): string {
  return createQueryLink(path, { accountId: accountId || undefined });
}

function pagedPath(path: string, { page, size, sort = [] }: PageQuery): string {
  const query = new URLSearchParams();
  if (page !== undefined) query.append("page", String(page));
  if (size !== undefined) query.append("size", String(size));
  for (const entry of sort) query.append("sort", entry);
  const text = query.toString();
  return text ? `${path}?${text}` : path;
}

/** A date in the one form in which requests carry it; unreadable ones are left out. */
function isoText(date: Moment): string | undefined {
  return parseMoment(date)?.toISOString();
}

export const battleService = new BattleService();
