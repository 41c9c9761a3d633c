import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import type { PageResponse } from "../page";
import type {
  PointsEventRow,
  PointsEventSort,
  PointsTransaction,
  PointsTransactionsQuery,
  RankingLevel,
  RankingProfile,
  RevealResult,
} from "./types";

/** The user's tier, points and rewards. */
export class RankingService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getRankingProfile() {
    return this.http.get<RankingProfile>("ranking/user");
  }

  getRankingLevels() {
    return this.http.get<RankingLevel[]>("ranking/levels");
  }

  getRankingUserTransactions() {
    return this.http.get<PointsTransaction[]>("ranking/user/transactions");
  }

  getRankingUserTransactionsPaged({ pointsType, sortField, sortOrder, page, size }: PointsTransactionsQuery) {
    return this.http.get<PageResponse<PointsTransaction>>(
      createQueryLink("ranking/user/transactions/paged", { pointsType, sortField, sortOrder, page, size }),
    );
  }

  getUnrevealedRewardsCount() {
    return this.http.get<{ count: number }>("ranking/unrevealed-rewards/count");
  }

  getNextUnrevealedReward() {
    return this.http.get<PointsTransaction | null>("ranking/unrevealed-rewards/next");
  }

  revealReward(id: number) {
    return this.http.post<RevealResult>(`ranking/unrevealed-rewards/${id}/reveal`, {});
  }

  getRewardEvents(sort: PointsEventSort) {
    return this.http.post<PointsEventRow[]>("ranking/reward_events", sort);
  }

  getTierEvents(sort: PointsEventSort) {
    return this.http.post<PointsEventRow[]>("ranking/tier_events", sort);
  }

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
