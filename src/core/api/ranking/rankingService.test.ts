import { expect, test } from "vitest";
import { requestsOf } from "../sentRequests";
import { RankingService } from "./rankingService";

const page = { page: 0, size: 10, sortOrder: "desc", sortField: "createdAt", pointsType: "REWARD" } as const;

test.each<[string, (service: RankingService) => Promise<unknown>]>([
  ["GET /ranking/user", (s) => s.getRankingProfile()],
  ["GET /ranking/levels", (s) => s.getRankingLevels()],
  ["GET /ranking/user/transactions", (s) => s.getRankingUserTransactions()],
  [
    "GET /ranking/user/transactions/paged?pointsType=REWARD&sortField=createdAt&sortOrder=desc&page=0&size=10",
    (s) => s.getRankingUserTransactionsPaged(page),
  ],
  ["GET /ranking/unrevealed-rewards/count", (s) => s.getUnrevealedRewardsCount()],
  ["POST /ranking/unrevealed-rewards/7/reveal {}", (s) => s.revealReward(7)],
  [
    'POST /ranking/reward_events {"sortField":"gold","sortOrder":"asc"}',
    (s) => s.getRewardEvents({ sortField: "gold", sortOrder: "asc" }),
  ],
  [
    'POST /ranking/tier_events {"sortField":"gold","sortOrder":"asc"}',
    (s) => s.getTierEvents({ sortField: "gold", sortOrder: "asc" }),
  ],
  [
    'POST /admin/reward_transaction?accountId=7&page=0&size=9999 {"pointsType":"TIER"}',
    (s) => s.pointsTransactions({ accountId: 7, filters: { pointsType: "TIER" } }),
  ],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new RankingService(http)))).toEqual([expected]);
});
