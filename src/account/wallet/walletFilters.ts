/*
 * Holds the choices that the wallet history can be filtered by, the filters it starts with, and
 * the count of those that differ from that start. The count measures period and amounts against
 * the same constants that build the defaults, so changing a default moves both together.
 */
import { PaymentMethod, PaymentStatus, SortOrder, type TransactionType } from "../../core/api/enums";
import type { WalletHistoryFilters } from "../../core/api/wallet/types";
import type { NumericRange } from "../../ui/RangeField/rangeRules";

export const WALLET_TRANSACTION_TYPES: readonly TransactionType[] = [
  "DEPOSIT",
  "WITHDRAWAL",
  "PRIZE",
  "FEE",
  "BONUS",
  "CANCEL_DEPOSIT",
  "CANCEL_WITHDRAWAL",
  "POINTS_CONVERSION",
  "CHARGEBACK",
  "CHARGEBACK_REVERSAL",
  "ADMIN_ADJUSTMENT",
  "PRIZE_CANCELLATION",
];

export const WALLET_STATUSES: readonly PaymentStatus[] = [
  PaymentStatus.Pending,
  PaymentStatus.Completed,
  PaymentStatus.Failed,
  PaymentStatus.Approved,
  PaymentStatus.Canceled,
];

export const WALLET_PAYMENT_METHODS = Object.values(PaymentMethod);

export const WALLET_AMOUNTS: NumericRange = { min: -1_000_000, max: 1_000_000, step: 10, unit: "$ " };

export const DEFAULT_WALLET_FILTERS: WalletHistoryFilters = {
  period: "7d",
  amountFrom: WALLET_AMOUNTS.min,
  amountTo: WALLET_AMOUNTS.max,
  paymentMethod: [],
  status: [],
  transactionType: [],
  sortField: "created_at",
  sortOrder: SortOrder.desc,
};

/** How many choices narrow the list, for the badge on the filter button. */
export function countWalletFilters(filters: WalletHistoryFilters): number {
  const { period, startDateFrom, startDateTo, amountFrom, amountTo } = filters;
  // Each entry counts once at most. An amount left undefined stands for its limit and adds
  // nothing, but 0 is a real bound: 0 to 100 differs from the defaults and counts as one.
  const ranges = [
    period && period !== DEFAULT_WALLET_FILTERS.period,
    startDateFrom || startDateTo,
    (amountFrom ?? WALLET_AMOUNTS.min) !== WALLET_AMOUNTS.min ||
      (amountTo ?? WALLET_AMOUNTS.max) !== WALLET_AMOUNTS.max,
  ];
  const choices = [filters.paymentMethod, filters.status, filters.transactionType];
  // The lists add one per chosen entry, and a missing list adds none.
  return ranges.filter(Boolean).length + choices.reduce((sum, chosen) => sum + (chosen?.length ?? 0), 0);
}
