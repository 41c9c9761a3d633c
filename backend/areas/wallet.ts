/*
 * Reports a user's balance, transactions, and profit and loss, and exports the transactions as
 * files. All rows come from one seeded list, narrowed to the calling user by transactionsOf. The
 * wallet list and both exports share history, so the same filter selects the same rows for each.
 * The current balance is read from the user, and the seed reckons its rows back from that figure.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type {
  HistoryTransaction,
  PeriodProfit,
  WalletStats,
  WalletTransaction,
} from "../../src/core/api/wallet/types";
import { DAY, now, timeFromNow } from "../clock";
import { endpoint, isWithin, pageOf, sortBy, wholeNumber } from "../endpoint";
import { DEMO_EMAIL, findUser, type User } from "../users";
import { walletPdf, walletSpreadsheet } from "../walletFiles";
import { seeded } from "../world";

/**
 * "In App" must stay last: the seed cuts it off with slice(0, 4) when it picks a method for
 * deposits and withdrawals.
 */
const METHODS = ["Credit Card", "PayPal", "Crypto", "Bank Transfer", "In App"] as const;
const STATUSES = ["Pending", "Completed", "Failed", "Canceled", "Approved"] as const;
/** Kinds of transactions with their lowest and highest amount, in steps of so many cents. */
const KINDS = [
  ["PRIZE", 3000, 40_000, 1],
  ["FEE", -12, -2, 500],
  ["FEE", -12, -2, 500],
  ["BONUS", 1, 10, 500],
  ["POINTS_CONVERSION", 100, 2500, 1],
  ["DEPOSIT", 1, 6, 5000],
  ["WITHDRAWAL", -4, -1, 5000],
] as const;
/**
 * The kinds with negative amounts: both FEE entries and WITHDRAWAL.
 */
const SPENDING = KINDS.filter(([, low]) => low < 0);

interface Transaction extends WalletTransaction {
  ownerId: string;
}

const transactions = seeded("transactions", (random): Transaction[] => {
  const owner = findUser(DEMO_EMAIL);
  if (!owner) return [];
  // Told backwards from today's balance in cents, so that the column of balances adds up.
  let balance = Math.round(owner.balance * 100);
  return Array.from({ length: 120 }, (_, index) => {
    // Going back in time, undoing income lowers the balance and undoing spending raises it. Income
    // is therefore allowed only above 60,000 cents, where even the largest prize of 40,000 leaves
    // more than 20,000.
    const [transactionType, low, high, step] = random.pick(balance > 60_000 ? KINDS : SPENDING);
    const amount = random.whole(low, high) * step;
    // Kept before the subtraction, as it is the balance after this transaction. A prize of 50 that
    // led to 1000 makes the next, older row end at 950.
    const updatedBalance = balance;
    const isMoneyMoved = transactionType === "DEPOSIT" || transactionType === "WITHDRAWAL";
    const status = isMoneyMoved ? random.pick(STATUSES) : "Completed";
    // Pending, failed and canceled transactions moved no money, so the older balance stays the
    // same.
    if (status === "Completed" || status === "Approved") balance -= amount;
    // Index 0 is the newest row. Ids and dates fall together in steps of 0.7 days, so the last row
    // is about 83 days old. Cents become whole units only here, which keeps rounding errors out of
    // the running balance.
    return {
      ownerId: owner.userId,
      historyId: 90_400 - index,
      createdAt: timeFromNow(-(index * 0.7 + 0.1) * DAY),
      transactionType,
      amount: amount / 100,
      updatedBalance: updatedBalance / 100,
      paymentMethod: isMoneyMoved ? random.pick(METHODS.slice(0, 4)) : "In App",
      status,
    };
  });
});

function transactionsOf(user: User): Transaction[] {
  return transactions().filter((one) => one.ownerId === user.userId);
}

const DAYS = { "7d": 7, "1m": 30, "3m": 90 };
const PERIODS = [
  ["month", 30],
  ["week", 7],
  ["day", 1],
] as const;

/**
 * Shared by the list and both exports. Sort field and order are required, the rest is optional.
 */
const filters = z.strictObject({
  period: z.enum(["7d", "1m", "3m"]).optional(),
  startDateFrom: z.iso.datetime().optional(),
  startDateTo: z.iso.datetime().optional(),
  amountFrom: z.number().optional(),
  amountTo: z.number().optional(),
  paymentMethod: z.array(z.enum(METHODS)).optional(),
  status: z.array(z.enum(STATUSES)).optional(),
  transactionType: z.array(z.string()).optional(),
  sortField: z.enum(["created_at", "amount"]),
  sortOrder: z.enum(["asc", "desc"]),
});

/** Balance, money transactions and what they add up to. */
export default function wallet(app: FastifyInstance): void {
  endpoint(
    app,
    "GET transactions/stat",
    { query: z.strictObject({ lastMonth: z.literal("true").optional() }) },
    ({ user }): WalletStats => ({ balance: user.balance }),
  );
  endpoint(app, "GET balance-account", {}, ({ user }) => ({ balance: user.balance }));

  endpoint(
    app,
    "GET transactions/history",
    {
      query: z.strictObject({
        transactionType: z.literal("pnl").optional(),
        from: z.iso.date(),
        to: z.iso.date(),
        size: wholeNumber,
        sort: z.literal("createdAt,asc").optional(),
      }),
    },
    ({ user, query }) => {
      const rows = transactionsOf(user)
        .filter((one) => isWithin(one.createdAt, query.from, query.to))
        .filter((one) => !query.transactionType || isProfitOrLoss(one));
      // Newest first unless ascending order is asked for, and only the first page. For a prize of
      // 50 with 1000 afterwards, balance_before is 950.
      return pageOf(
        sortBy(rows, "createdAt", query.sort ? "asc" : "desc").map(
          ({ amount, updatedBalance }): HistoryTransaction => ({
            amount,
            balance_before: updatedBalance - amount,
          }),
        ),
        0,
        query.size,
      );
    },
  );

  endpoint(app, "GET transactions/profit_and_loss", {}, ({ user }): PeriodProfit[] =>
    PERIODS.map(([period, days]) => {
      // The periods are rolling windows that end now, not calendar months or weeks, so the day is
      // also part of the week and the month.
      const amounts = transactionsOf(user)
        .filter((one) => isProfitOrLoss(one) && Date.parse(one.createdAt) > now() - days * DAY)
        .map(({ amount }) => amount);
      // Gains and losses are added up separately and do not cancel out; loss stays zero or
      // negative.
      const profit = amounts.reduce((sum, amount) => sum + Math.max(amount, 0), 0);
      const loss = amounts.reduce((sum, amount) => sum + Math.min(amount, 0), 0);
      // Share of today's balance, rounded to one decimal: 50 of 800 is 0.0625, times 1000 and
      // rounded 63, so 6.3. A balance of 0 gives 0 instead of a division by zero.
      const percent = (amount: number) =>
        user.balance ? Math.round((amount / user.balance) * 1000) / 10 : 0;
      return { period, profit, profitPercent: percent(profit), loss, lossPercent: percent(loss) };
    }),
  );

  endpoint(app, "POST transactions/wallet", { body: filters }, ({ user, body }) => history(user, body));
  endpoint(app, "POST transactions/export/excel", { body: filters }, ({ user, body, reply }) => {
    reply.type("application/vnd.openxmlformats-officedocument.spreadsheetml.sheet");
    return walletSpreadsheet(history(user, body));
  });
  endpoint(app, "POST transactions/export/pdf", { body: filters }, ({ user, body, reply }) => {
    reply.type("application/pdf");
    return walletPdf(history(user, body));
  });
}

/**
 * Deposits, withdrawals, bonuses and converted points change the balance but do not count as
 * profit or loss.
 */
function isProfitOrLoss({ transactionType }: Transaction): boolean {
  return transactionType === "PRIZE" || transactionType === "FEE";
}

function history(user: User, filter: z.infer<typeof filters>): WalletTransaction[] {
  // Undefined without a period. An explicit startDateFrom takes precedence over it.
  const start = filter.period && new Date(now() - DAYS[filter.period] * DAY).toISOString();
  // An empty list means no restriction, just like a missing one.
  const isChosen = (chosen: string[] | undefined, value: string) => !chosen?.length || chosen.includes(value);
  // Both amount limits are inclusive and compare signed values, so an amountFrom of 0 leaves out
  // fees and withdrawals.
  const rows = transactionsOf(user).filter(
    (one) =>
      isWithin(one.createdAt, filter.startDateFrom ?? start, filter.startDateTo) &&
      one.amount >= (filter.amountFrom ?? -Infinity) &&
      one.amount <= (filter.amountTo ?? Infinity) &&
      isChosen(filter.paymentMethod, one.paymentMethod) &&
      isChosen(filter.status, one.status) &&
      isChosen(filter.transactionType, one.transactionType),
  );
  const field = filter.sortField === "amount" ? "amount" : "createdAt";
  // Takes ownerId off each row, so that it reaches neither the reply nor the exported files.
  return sortBy(rows, field, filter.sortOrder).map(({ ownerId, ...row }) => row);
}
