import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import type { PageResponse } from "../page";
import type {
  HistoryTransaction,
  PeriodProfit,
  TransactionHistoryQuery,
  WalletExport,
  WalletHistoryFilters,
  WalletStats,
  WalletStatsQuery,
  WalletTransaction,
} from "./types";

/** The user's balance and money transactions. */
export class WalletService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getStatistics(query: WalletStatsQuery = {}) {
    return this.http.get<WalletStats>(createQueryLink("transactions/stat", query));
  }

  getHistory(query: TransactionHistoryQuery = {}) {
    return this.http.get<PageResponse<HistoryTransaction>>(createQueryLink("transactions/history", query));
  }

  walletHistory(filters: WalletHistoryFilters) {
    return this.http.post<WalletTransaction[]>("transactions/wallet", filters);
  }

  exportWalletHistory({ data, fileType }: WalletExport) {
    return this.http.post<Blob>(`transactions/export/${fileType}`, data, { responseType: "blob" });
  }

  getUserProfitLoss() {
    return this.http.get<PeriodProfit[]>("transactions/profit_and_loss");
  }

  withdrawalRequest(request: object) {
    return this.http.post<unknown>("transactions/withdrawal", request);
  }

  getBalanceAccount() {
    return this.http.get<unknown>("balance-account");
  }
}

export const walletService = new WalletService();
