/*
 * Checks how many filters the badge counts when single fields depart from the defaults.
 */
import { expect, test } from "vitest";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import { countWalletFilters, DEFAULT_WALLET_FILTERS } from "./walletFilters";

// Two dates make one filter, and so do two amounts, while list entries count singly: 1 + 1 + 2 = 4
// in the last row.
test.each<[number, Partial<WalletHistoryFilters>]>([
  [0, {}],
  [0, { period: undefined, amountFrom: undefined, amountTo: undefined, status: undefined }],
  [2, { period: "1m", startDateFrom: "2026-03-02", startDateTo: "2026-03-04" }],
  [1, { amountFrom: 0, amountTo: 100 }],
  [4, { paymentMethod: ["PayPal"], status: ["Failed"], transactionType: ["FEE", "PRIZE"] }],
])("%i filters in %o", (count, filters) => {
  expect(countWalletFilters({ ...DEFAULT_WALLET_FILTERS, ...filters })).toBe(count);
});
