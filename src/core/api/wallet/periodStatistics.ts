import { endOfMonth } from "date-fns/endOfMonth";
import { endOfWeek } from "date-fns/endOfWeek";
import { startOfMonth } from "date-fns/startOfMonth";
import { startOfWeek } from "date-fns/startOfWeek";
import { formatDate } from "../../format/date";
import { StatsPeriod } from "../enums";
import type { HistoryTransaction } from "./types";

export function formatIsoDate(date: Date): string {
  return formatDate(date, "yyyy-MM-dd");
}

/** The first and the last day of the month or week around a date, or the day itself. */
export function periodRange(period: StatsPeriod, date: Date): [first: Date, last: Date] {
  if (period === StatsPeriod.MONTH) return [startOfMonth(date), endOfMonth(date)];
  if (period === StatsPeriod.WEEK) {
    return [startOfWeek(date, { weekStartsOn: 1 }), endOfWeek(date, { weekStartsOn: 1 })];
  }
  return [date, date];
}

/** Gains and losses apart; the loss is negative or 0. */
export function sumProfitLoss(transactions: Pick<HistoryTransaction, "amount">[]) {
  const amounts = transactions.map(({ amount }) => Number(amount) || 0);
  return {
    profit: amounts.reduce((sum, amount) => sum + Math.max(amount, 0), 0),
    loss: amounts.reduce((sum, amount) => sum + Math.min(amount, 0), 0),
  };
}
