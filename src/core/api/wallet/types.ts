/*
 * Shapes of what the wallet service sends and receives: query parameters, history filters, an
 * export request and the entries that the readers in records produce. They hold no logic.
 */
import type {
  ExportFileType,
  PaymentMethod,
  PaymentStatus,
  SortOrder,
  StatsPeriod,
  TransactionType,
} from "../enums";

export interface WalletStats {
  balance: number;
}

export interface WalletStatsQuery {
  lastMonth?: boolean;
}

export interface TransactionHistoryQuery {
  transactionType?: string;
  from?: string;
  to?: string;
  size?: number;
  sort?: string;
}

/** An entry of GET `transactions/history`. */
export interface HistoryTransaction {
  /**
   * Number or text, so both this and balance_before go through Number before anything is
   * calculated with them, as sumProfitLoss does.
   */
  amount: number | string;
  balance_before: number | string;
}

export type WalletPeriod = "7d" | "1m" | "3m";
export type WalletSortField = "created_at" | "amount";

export interface WalletHistoryFilters {
  period?: WalletPeriod;
  startDateFrom?: string;
  startDateTo?: string;
  amountFrom?: number;
  amountTo?: number;
  paymentMethod?: PaymentMethod[];
  status?: PaymentStatus[];
  transactionType?: TransactionType[];
  sortField: WalletSortField;
  sortOrder: SortOrder;
}

/**
 * The two parts travel separately: data is the body of the request, while fileType becomes the
 * last part of its address.
 */
export interface WalletExport {
  data: WalletHistoryFilters;
  fileType: ExportFileType;
}

/** An entry of POST `transactions/wallet`. */
export interface WalletTransaction {
  historyId: string | number;
  createdAt: string;
  transactionType: string;
  amount: number;
  updatedBalance: number;
  paymentMethod: string;
  status: string;
}

export interface PeriodProfit {
  period: StatsPeriod;
  profit: number;
  profitPercent: number;
  loss: number;
  lossPercent: number;
}
