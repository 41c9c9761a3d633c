/*
 * Checks the exact request that two ranking calls send: verb, path, query and JSON body are
 * compared as one text, and each call must send one request and no more.
 */
import { expect, test } from "vitest";
import { requestsOf } from "../../../testing/sentRequests";
import { RankingService } from "./rankingService";

test.each<[string, (service: RankingService) => Promise<unknown>]>([
  ["POST /ranking/unrevealed-rewards/7/reveal {}", (s) => s.revealReward(7)],
  [
    'POST /admin/reward_transaction?accountId=7&page=0&size=9999 {"pointsType":"TIER"}',
    (s) => s.pointsTransactions({ accountId: 7, filters: { pointsType: "TIER" } }),
  ],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new RankingService(http)))).toEqual([expected]);
});
