/*
 * Checks the requests that WalletService sends and the calculations behind the period statistics.
 * Each service case runs one call against a recording http object and compares what was sent, as
 * method, path and body, with a single expected line.
 */
import { expect, test } from "vitest";
import { requestsOf } from "../../../testing/sentRequests";
import { formatIsoDate, periodRange, sumProfitLoss } from "./periodStatistics";
import { WalletService } from "./walletService";

const filters = { period: "7d", sortField: "amount", sortOrder: "asc" } as const;

test.each<[string, (service: WalletService) => Promise<unknown>]>([
  [
    "GET /transactions/history?from=2026-01-01&size=1&sort=createdAt%2Casc",
    (s) => s.getHistory({ from: "2026-01-01", size: 1, sort: "createdAt,asc" }),
  ],
  [
    `POST /transactions/export/excel ${JSON.stringify(filters)}`,
    (s) => s.exportWalletHistory({ data: filters, fileType: "excel" }),
  ],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new WalletService(http)))).toEqual([expected]);
});

test.each([
  ["week", "2026-03-01", "2026-02-23", "2026-03-01"],
  ["week", "2026-03-02", "2026-03-02", "2026-03-08"],
  ["month", "2026-01-31", "2026-01-01", "2026-01-31"],
  ["month", "2028-02-10", "2028-02-01", "2028-02-29"],
  ["day", "2026-03-01", "2026-03-01", "2026-03-01"],
] as const)("the %s around %s goes from %s to %s", (period, day, first, last) => {
  // A text with a time but no zone is read as device time, so noon stays on the named day.
  // 2026-03-01 is a Sunday and therefore closes the week that began on Monday, 2026-02-23.
  expect(periodRange(period, new Date(`${day}T12:00`)).map(formatIsoDate)).toEqual([first, last]);
});

test("gains and losses are summed apart", () => {
  expect(sumProfitLoss([{ amount: "10" }, { amount: -4 }, { amount: 0 }])).toEqual({ profit: 10, loss: -4 });
});
