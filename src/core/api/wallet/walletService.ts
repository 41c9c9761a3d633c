/*
 * Maps each wallet operation to one back-end request. Answers for statistics, both histories and
 * profit and loss pass through a reader from records; those for export, withdrawal and balance
 * account are returned without one. The hooks share the instance created at the end.
 */
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { listOf } from "../answer";
import { pageOf } from "../page";
import { historyTransaction, periodProfit, walletStats, walletTransaction } from "./records";
import type { TransactionHistoryQuery, WalletExport, WalletHistoryFilters, WalletStatsQuery } from "./types";

/** The user's balance and money transactions. */
export class WalletService {
  /**
   * The http object can be handed in, which is how the tests record requests without a server.
   */
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getStatistics(query: WalletStatsQuery = {}) {
    return this.http.get(createQueryLink("transactions/stat", query)).then(walletStats);
  }

  getHistory(query: TransactionHistoryQuery = {}) {
    return this.http.get(createQueryLink("transactions/history", query)).then(pageOf(historyTransaction));
  }

  walletHistory(filters: WalletHistoryFilters) {
    return this.http.post("transactions/wallet", filters).then(listOf(walletTransaction));
  }

  exportWalletHistory({ data, fileType }: WalletExport) {
    return this.http.post<Blob>(`transactions/export/${fileType}`, data, { responseType: "blob" });
  }

  getUserProfitLoss() {
    // This figure fills a part of a page, so with staysOnPage a failure is left to the caller
    // instead of opening the error page.
    return this.http.get("transactions/profit_and_loss", { staysOnPage: true }).then(listOf(periodProfit));
  }

  withdrawalRequest(request: object) {
    return this.http.post<unknown>("transactions/withdrawal", request);
  }

  getBalanceAccount() {
    return this.http.get<unknown>("balance-account");
  }
}

export const walletService = new WalletService();
