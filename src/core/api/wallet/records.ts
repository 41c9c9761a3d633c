/*
 * Describes, field by field, what the wallet endpoints answer with and builds one typed reader for
 * each kind of entry. WalletService passes the raw answers through these readers, so the field
 * names here must match what the server sends.
 */
import { figure, recordOf, required, textOrFigure } from "../answer";
import type { HistoryTransaction, PeriodProfit, WalletStats, WalletTransaction } from "./types";

export const walletStats = recordOf<WalletStats>({ balance: figure });

export const historyTransaction = recordOf<HistoryTransaction>({ amount: 0, balance_before: 0 });

export const walletTransaction = recordOf<WalletTransaction>({
  historyId: textOrFigure,
  createdAt: "",
  transactionType: "",
  amount: 0,
  updatedBalance: 0,
  paymentMethod: "",
  status: "",
});

export const periodProfit = recordOf<PeriodProfit>({
  period: required,
  profit: 0,
  profitPercent: 0,
  loss: 0,
  lossPercent: 0,
});
