/*
 * Offers the wallet's data to components as React Query hooks on top of walletService. Reads are
 * queries cached under walletKeys, while searching and exporting the history are mutations that
 * run when a component triggers them. useWalletStats joins the general statistics with month, week
 * and day figures, each worked out from two history requests. The queries tied to IS_MONEY_SHOWN
 * fetch nothing by themselves while it is false.
 */
import { useMutation, useQuery } from "@tanstack/react-query";
import { StatsPeriod } from "../enums";
import { formatIsoDate, periodRange, sumProfitLoss } from "./periodStatistics";
import type { WalletExport, WalletHistoryFilters } from "./types";
import { walletService } from "./walletService";

const FIVE_MINUTES = 300_000;

/** The client moves no money for now: what only the money screens show is not fetched. */
const IS_MONEY_SHOWN = false;

export const walletKeys = {
  stats: ["walletStats"],
  periodStats: ["walletPeriodStats"],
  history: ["wallet-history"],
  profitLoss: ["wallet-profit-loss"],
  userProfitLoss: ["user-profit-loss"],
  balance: ["balance-account"],
};

export function useWalletStats() {
  const { data, isLoading } = useQuery({
    queryKey: walletKeys.stats,
    queryFn: () => walletService.getStatistics({ lastMonth: true }),
    enabled: IS_MONEY_SHOWN,
  });
  // A new Date on every render does no harm here, since usePeriodStats reduces it to day texts
  // before it reaches a query key.
  const today = new Date();
  const month = usePeriodStats(StatsPeriod.MONTH, today);
  const week = usePeriodStats(StatsPeriod.WEEK, today);
  const day = usePeriodStats(StatsPeriod.DAY, today);
  return {
    stats: data,
    loading: isLoading || month.loading || week.loading || day.loading,
    periods: { month, week, day },
  };
}

function usePeriodStats(period: StatsPeriod, date: Date) {
  // As "yyyy-MM-dd" texts the two ends stay equal from render to render, so the key changes only
  // when the period itself does, for instance at midnight for the day.
  const [from, to] = periodRange(period, date).map(formatIsoDate);
  const { data, isLoading } = useQuery({
    queryKey: [...walletKeys.periodStats, period, from, to],
    queryFn: async () => {
      // The first request brings up to 1000 "pnl" entries to add up. The second asks for the
      // single oldest entry of any type, whose balance_before is the balance the period started
      // with, or 0 when the period has no entries.
      const [results, first] = await Promise.all([
        walletService.getHistory({ transactionType: "pnl", from, to, size: 1000 }),
        walletService.getHistory({ from, to, size: 1, sort: "createdAt,asc" }),
      ]);
      return {
        profitLoss: sumProfitLoss(results.content),
        startingBalance: Number(first.content[0]?.balance_before ?? 0),
      };
    },
    enabled: IS_MONEY_SHOWN,
  });
  // The zeros come before the spread so that fetched data replaces them. While data is undefined
  // the spread adds nothing, and callers can still read profitLoss.profit without a check.
  return { profitLoss: { profit: 0, loss: 0 }, startingBalance: 0, ...data, loading: isLoading };
}

/**
 * Not tied to IS_MONEY_SHOWN, so it fetches as soon as it is mounted. useUserProfitLoss makes the
 * same call under another key, and the two answers are cached separately.
 */
export function useWalletProfitLoss() {
  return useQuery({
    queryKey: walletKeys.profitLoss,
    queryFn: () => walletService.getUserProfitLoss(),
    staleTime: FIVE_MINUTES,
  });
}

export function useUserProfitLoss() {
  return useQuery({
    queryKey: walletKeys.userProfitLoss,
    queryFn: () => walletService.getUserProfitLoss(),
    enabled: IS_MONEY_SHOWN,
  });
}

export function useBalanceAccount() {
  return useQuery({
    queryKey: walletKeys.balance,
    queryFn: () => walletService.getBalanceAccount(),
    enabled: IS_MONEY_SHOWN,
    staleTime: FIVE_MINUTES,
  });
}

/** Nobody is asked for a first deposit while the client moves no money. */
export function useFirstDeposit() {
  return { isFirstDeposit: false, hasDeposited: true, isLoading: false };
}

export function useWalletHistory() {
  return useMutation({
    mutationFn: (filters: WalletHistoryFilters) => walletService.walletHistory(filters),
  });
}

export function useExportWalletHistory() {
  return useMutation({ mutationFn: (request: WalletExport) => walletService.exportWalletHistory(request) });
}
