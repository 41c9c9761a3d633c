/*
 * Asks the back end for ranking data over an injected HTTP client and passes most answers through
 * the record readers, so that callers get typed values rather than raw JSON. The admin, conversion
 * and promo code methods return their answer unread, as unknown. Paths with query parameters are
 * built by createQueryLink. The instance at the end is shared and keeps no state besides its
 * client.
 */
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { listOf, optional } from "../answer";
import { pageOf } from "../page";
import {
  pointsEventRow,
  pointsTransaction,
  rankingLevel,
  rankingProfile,
  revealResult,
  unrevealedCount,
} from "./records";
import type { PointsEventSort, PointsTransactionsQuery } from "./types";

/** The user's tier, points and rewards. */
export class RankingService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getRankingProfile() {
    return this.http.get("ranking/user", { staysOnPage: true }).then(rankingProfile);
  }

  getRankingLevels() {
    return this.http.get("ranking/levels").then(listOf(rankingLevel));
  }

  getRankingUserTransactions() {
    return this.http.get("ranking/user/transactions").then(listOf(pointsTransaction));
  }

  getRankingUserTransactionsPaged({ pointsType, sortField, sortOrder, page, size }: PointsTransactionsQuery) {
    return this.http
      .get(
        createQueryLink("ranking/user/transactions/paged", { pointsType, sortField, sortOrder, page, size }),
        { staysOnPage: true },
      )
      .then(pageOf(pointsTransaction));
  }

  getUnrevealedRewardsCount() {
    return this.http.get("ranking/unrevealed-rewards/count", { staysOnPage: true }).then(unrevealedCount);
  }

  /**
   * The optional wrapper allows for an answer that holds no reward, so callers must be ready for
   * an empty result.
   */
  getNextUnrevealedReward() {
    return this.http
      .get("ranking/unrevealed-rewards/next", { staysOnPage: true })
      .then(optional(pointsTransaction));
  }

  /**
   * The id enters the path unescaped, which holds only while it is a number; a text id would need
   * encodeURIComponent.
   */
  revealReward(id: number) {
    return this.http.post(`ranking/unrevealed-rewards/${id}/reveal`, {}).then(revealResult);
  }

  getRewardEvents(sort: PointsEventSort) {
    return this.http.post("ranking/reward_events", sort).then(listOf(pointsEventRow));
  }

  getTierEvents(sort: PointsEventSort) {
    return this.http.post("ranking/tier_events", sort).then(listOf(pointsEventRow));
  }

  /**
   * Account and paging go into the query, while the filters travel as the body. Only page 0 is
   * asked for, so one call covers at most 9999 rows.
   */
  pointsTransactions({ accountId, filters }: { accountId: string | number; filters: object }) {
    const path = createQueryLink("admin/reward_transaction", { accountId, page: 0, size: 9999 });
    return this.http.post<unknown>(path, filters);
  }

  convertReward(conversion: object) {
    return this.http.post<unknown>("admin/reward_conversion", conversion);
  }

  getRewardPromoCodes() {
    return this.http.get<unknown>("reward-promo-codes");
  }

  getRewardPromoCodesPaged(page: number, size: number) {
    return this.http.get<unknown>(createQueryLink("reward-promo-codes/paged", { page, size }));
  }
}

export const rankingService = new RankingService();
