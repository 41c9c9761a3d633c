/*
 * Turns battle calls into authenticated HTTP requests and the answers into typed objects. A method
 * builds its path, sends it through the one HTTP service that the instance holds, and usually
 * passes the answer to a reader from `records`; answers left as `unknown` are handed on unread.
 * Paging and sorting travel in the query even when the filters travel in the body. The class keeps
 * nothing between calls, so callers carry ids and pages themselves.
 */
import { type Moment, parseMoment } from "../../format/date";
import { createQueryLink, HttpServiceFactory, type RequestConfig } from "../../http/httpService";
import { listOf, optional, recordOf, required } from "../answer";
import { jsonPart } from "../formParts";
import { type PageQuery, pageOf } from "../page";
import {
  battle,
  battleCover,
  battleOrder,
  battleResults,
  historyItem,
  invitation,
  inviteCandidate,
  notification,
  overallPerformance,
  participant,
  participantMetrics,
  playedChartItem,
  profitChartItem,
} from "./records";
import type {
  BattleHistoryFilter,
  BattleListQuery,
  ChartRequest,
  CreateBattlePayload,
  DisputePayload,
  PinRequest,
  ReminderRequest,
} from "./types";

/**
 * Battle ids are texts while account ids are numbers; both end up as text in the path or query.
 */
type Id = string | number;

/** Battles: lists, one battle, taking part, history, disputes and battle notifications. */
export class BattleService {
  /**
   * The default is evaluated for each instance made without an argument; passing a service
   * replaces it for all requests of that instance.
   */
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  /**
   * Splits the query in two: `page`, `size` and `sort` go into the address, everything else into
   * the body. Without arguments neither page nor size is sent.
   */
  getBattles({ page, size, sort, ...filters }: BattleListQuery = {}, config: RequestConfig = {}) {
    // The two dates stand after the spread so that they replace the raw values. An unreadable one
    // becomes undefined, a key that JSON leaves out.
    const body = {
      ...filters,
      startDateFrom: isoText(filters.startDateFrom),
      startDateTo: isoText(filters.startDateTo),
    };
    // `config` is spread last, so a caller's own `staysOnPage` wins over the one given here.
    return this.http
      .post(pagedPath("battles", { page, size, sort }), body, { staysOnPage: "unlessAwaited", ...config })
      .then(pageOf(battle));
  }

  getBattleById(id: Id, config?: RequestConfig) {
    return this.http.get(`battles/${segment(id)}`, config).then(battle);
  }

  getBattleParticipants(id: Id) {
    return this.http
      .get(`battles/${segment(id)}/participants`, { staysOnPage: true })
      .then(listOf(participant));
  }

  getBattleResults(id: Id) {
    return this.http.get(`battles/${segment(id)}/results`, { staysOnPage: true }).then(battleResults);
  }

  getParticipantMetrics(id: Id) {
    return this.http
      .get(`battles/${segment(id)}/participant-metrics`, { staysOnPage: true })
      .then(listOf(participantMetrics));
  }

  getParticipantOrders(battleId: Id, accountId: Id, status?: string) {
    const path = `battles/${segment(battleId)}/orders`;
    // `||` makes an empty status count as no status, just like an absent one.
    return this.http
      .get(createQueryLink(path, { accountId, status: status || undefined }), { staysOnPage: true })
      .then(listOf(battleOrder));
  }

  getDefaultBattleCovers() {
    return this.http.get("covers/defaults", { staysOnPage: true }).then(listOf(battleCover));
  }

  createBattle(payload: CreateBattlePayload) {
    return this.http.post("battles/battle", payload).then(battle);
  }

  /**
   * The battle's id is part of the path, so a new battle has to be created first and its picture
   * sent afterwards with the id from that answer.
   */
  uploadBattleCover(formData: FormData, battleId: Id) {
    return this.http.post<unknown>(`covers/upload/${segment(battleId)}`, formData);
  }

  getBattleUsers(text: string) {
    const path = createQueryLink("profiles/search", { query: text });
    return this.http.get(path, { staysOnPage: true }).then(listOf(inviteCandidate));
  }

  getRandomUser() {
    return this.http.get("profiles/random", { staysOnPage: true }).then(inviteCandidate);
  }

  inviteUsersToBattle(id: Id, userIds: string[]) {
    return this.http.post<unknown>(`battles/invitation/${segment(id)}/send-batch`, { userIds });
  }

  /**
   * A promo code changes both the body and the error handling option: with "ABC" the body is `{
   * promo_code: "ABC" }` and `staysOnPage` is true; with an empty or absent code they are `{}` and
   * false.
   */
  joinBattle(id: Id, promoCode?: string) {
    const body = promoCode ? { promo_code: promoCode } : {};
    return this.http.post<unknown>(`battles/invitation/${segment(id)}/request`, body, {
      staysOnPage: Boolean(promoCode),
    });
  }

  declineBattleInvitation(id: Id) {
    return this.http.post(`battles/invitation/${segment(id)}/decline`, {}).then(optional(invitation));
  }

  /**
   * The account is taken out of the filter because it belongs in the query, while the rest is
   * posted as the body.
   */
  battlesHistory({ accountId, ...filter }: BattleHistoryFilter & { accountId?: Id }) {
    return this.http
      .post(ofAccount("battles/history/filter", accountId), filter, { staysOnPage: "unlessAwaited" })
      .then(listOf(historyItem));
  }

  getOverallPerformance(accountId?: Id) {
    const path = ofAccount("battles/performance", accountId);
    return this.http.get(path, { staysOnPage: true }).then(overallPerformance);
  }

  /** Each market's share in percent, by the market's name. */
  getOverallMarkets(accountId?: Id) {
    const path = ofAccount("battles/markets", accountId);
    return this.http.get(path, { staysOnPage: true }).then(recordOf<Record<string, number>>({}));
  }

  getTopActiveBattlesByPrize(limit = 3) {
    return this.http.get(createQueryLink("battles/top-active-by-prize", { limit })).then(listOf(battle));
  }

  /**
   * `email` goes into the query and only the period fields are posted. An empty address is treated
   * as absent, which means the signed-in user's chart.
   */
  battlesChart({ email, ...filter }: ChartRequest) {
    const path = createQueryLink("battles/played/chart", { email: email || undefined });
    return this.http.post(path, filter).then(listOf(playedChartItem));
  }

  profitBattlesChart({ email, ...filter }: ChartRequest) {
    const path = createQueryLink("battles/profit/chart", { email: email || undefined });
    return this.http.post(path, filter).then(listOf(profitChartItem));
  }

  /**
   * The attachment is taken out first so that the file isn't part of the JSON. The other fields
   * travel together in the one part "form", the file in a part of its own.
   */
  submitDispute({ attachment, ...dispute }: DisputePayload) {
    const form = new FormData();
    form.append("form", jsonPart({ ...dispute, fileUrl: null }));
    // FormData would turn an undefined value into the text "undefined", so the part is added only
    // when there is a file.
    if (attachment) form.append("files", attachment);
    return this.http.post<unknown>("battles/disputes", form);
  }

  saveNotification(reminder: ReminderRequest) {
    return this.http.post<unknown>("battles/notifications", reminder);
  }

  /**
   * Unlike `getBattles`, this one fills in paging: a call without arguments asks for
   * `page=0&size=10`.
   */
  getNotifications({ page = 0, size = 10, sort }: PageQuery = {}) {
    const path = pagedPath("battles/notifications", { page, size, sort });
    return this.http.get(path, { staysOnPage: true }).then(pageOf(notification));
  }

  markNotificationsAsRead(ids: string[]) {
    return this.http.put<unknown>("battles/notifications/mark-as-read", { ids });
  }

  /**
   * The extra `notification/` in the path keeps an id apart from the `all` that
   * `deleteAllNotifications` uses.
   */
  deleteNotification(id: Id) {
    return this.http.delete<unknown>(`battles/notifications/notification/${segment(id)}`);
  }

  deleteAllNotifications() {
    return this.http.delete<unknown>("battles/notifications/all");
  }

  /**
   * All three values travel in the query; the body is an empty object.
   */
  pinMessage({ battleId, messageId, pin }: PinRequest) {
    return this.http.patch<unknown>(
      createQueryLink("chat/pin_message", { pined: pin, battleId, messageId }),
      {},
    );
  }

  /**
   * The answer isn't read into a type, so callers must check its shape before they rely on it.
   */
  checkIsUserCreator(id: Id) {
    return this.http.get<unknown>(`battles/is_user_creator/${segment(id)}`);
  }

  translateMessage(text: string, targetLang: string) {
    return this.http
      .post("chat/translate", { text, targetLang })
      .then(recordOf<{ translatedText: string }>({ translatedText: required }));
  }
}

/**
 * Escapes an id for use as one path segment: "a/b" becomes "a%2Fb" and can't add a level to the
 * path.
 */
const segment = encodeURIComponent;

/**
 * Both 0 and an empty text mean that there is no account, so `||` is used here; `??` would let
 * them through.
 */
function ofAccount(path: string, accountId?: Id): string {
  return createQueryLink(path, { accountId: accountId || undefined });
}

/**
 * Each sort entry gets a `sort` key of its own, in the given order: page 0, size 10 and
 * ["endDate,desc", "name,asc"] give `?page=0&size=10&sort=endDate%2Cdesc&sort=name%2Casc`.
 */
function pagedPath(path: string, { page, size, sort = [] }: PageQuery): string {
  const query = new URLSearchParams();
  // Compared with undefined because page 0 is the first page and must be sent.
  if (page !== undefined) query.append("page", String(page));
  if (size !== undefined) query.append("size", String(size));
  for (const entry of sort) query.append("sort", entry);
  const text = query.toString();
  // Without any values the path stays as it was, with no "?" at its end.
  return text ? `${path}?${text}` : path;
}

/** A date in the one form in which requests carry it; unreadable ones are left out. */
function isoText(date: Moment): string | undefined {
  // `toISOString` writes UTC, so noon at UTC+2 is sent as 10:00 with a "Z".
  return parseMoment(date)?.toISOString();
}

/**
 * The shared instance; its HTTP service is created as soon as this module is first imported.
 */
export const battleService = new BattleService();
