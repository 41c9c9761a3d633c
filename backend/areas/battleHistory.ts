/*
 * Reports on finished battles: a filterable history, totals, market shares and chart bars, plus a
 * route for filing disputes. Nearly all of it starts from historyOf, which picks the battles a
 * user took part in and joins each with its profit, place and reward; the routes then only filter,
 * add up or reshape those rows. Nothing is cached, so the figures follow the current state of the
 * battles on each request. Most routes can look at another account by number or, for the charts,
 * by e-mail, and fall back to the signed-in user.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { ProfileSummary } from "../../src/core/api/account/types";
import type {
  BattleHistoryItem,
  OverallPerformance,
  PlayedChartItem,
  ProfitChartItem,
} from "../../src/core/api/battles/types";
import { type Battle, battles, findBattle, statusOf, takesPart } from "../battles/battles";
import { rankingOf, rewardOf, round } from "../battles/trading";
import { DAY, now } from "../clock";
import { endpoint, sortBy, upload, wholeNumber } from "../endpoint";
import { fail, found } from "../errors";
import { findUser, tierOf, type User, users } from "../users";
import { seeded } from "../world";
import { lengthClass } from "./battles";

/**
 * Months are fixed lengths of 30 and 91 days, not calendar months.
 */
const PERIODS = { "7d": 7 * DAY, "1m": 30 * DAY, "3m": 91 * DAY };
const order = z.enum(["asc", "desc"]).optional();
const accountQuery = z.strictObject({ accountId: wholeNumber.optional() });

/**
 * Holds one entry for each battle and user that filed a dispute; the form's other fields are not
 * kept.
 */
const disputes = seeded<{ battleId: string; userId: string }[]>("disputes", () => []);

/** What an account has achieved in battles that are over, and disputes about them. */
export default function battleHistory(app: FastifyInstance): void {
  endpoint(
    app,
    "POST battles/history/filter",
    {
      query: accountQuery,
      body: z.strictObject({
        period: z.enum(["7d", "1m", "3m"]).optional(),
        startDateFrom: z.string().optional(),
        startDateTo: z.string().optional(),
        prizeFrom: z.number(),
        prizeTo: z.number(),
        entryFeeFrom: z.number(),
        entryFeeTo: z.number(),
        tradersFrom: z.number().optional(),
        tradersTo: z.number().optional(),
        durations: z.array(z.enum(["MID", "SLOW", "LONG_TERM"])).optional(),
        battleName: z.string().default(""),
        sortName: order,
        sortType: order,
        sortDate: order,
        sortPnl: order,
        sortEntryFee: order,
        sortPrize: order,
      }),
    },
    ({ user, query, body }) => {
      // Without a period the limit is 0, the epoch, so it excludes nothing.
      const since = body.period ? now() - PERIODS[body.period] : 0;
      // The period looks at when a battle ended, while the two dates look at when it started. The
      // default dates lie far enough apart to let every battle through when no range is given.
      const rows = historyOf(accountOf(user, query.accountId)).filter(
        ({ battle }) =>
          battle.endsAt >= since &&
          battle.startsAt >= Date.parse(body.startDateFrom ?? "1970-01-01") &&
          battle.startsAt <= Date.parse(body.startDateTo ?? "9999-01-01") &&
          (!body.durations || body.durations.includes(lengthClass(battle))) &&
          battle.name.toLowerCase().includes(body.battleName.toLowerCase()),
      );
      const records = rows.map(historyRecord);
      const sorts = [
        ["battleName", body.sortName],
        ["type", body.sortType],
        ["startDate", body.sortDate],
        ["pnl", body.sortPnl],
      ] as const;
      // Only one sort applies: the first in the list above that has a direction. With sortName
      // "asc" and sortPnl "desc" the rows are ordered by name. With none chosen, the latest start
      // comes first.
      const [field, direction] = sorts.find(([, chosen]) => chosen) ?? (["startDate", "desc"] as const);
      return sortBy(records, field, direction ?? "desc");
    },
  );

  endpoint(app, "GET user-summary/current", {}, ({ user }) => summaryOf(user));
  endpoint(app, "GET user-summary/other", { query: accountQuery }, ({ user, query }) =>
    summaryOf(accountOf(user, query.accountId)),
  );

  endpoint(app, "GET battles/performance", { query: accountQuery }, ({ user, query }): OverallPerformance => {
    const rows = historyOf(accountOf(user, query.accountId));
    // A result of exactly 0 counts as profitable here and in the played chart. The user summary
    // counts differently: there a battle is won when it paid money.
    const won = rows.filter((row) => row.pnl >= 0);
    const sum = (list: Row[], field: "pnl" | "money") =>
      round(
        list.reduce((total, row) => total + row[field], 0),
        2,
      );
    const prize = sum(rows, "money");
    return {
      dailyRealizedPrize: 1.84,
      lastThirtyDaysPrize: round(prize / 100, 2),
      totalBattlesParticipated: rows.length,
      winRate: percent(won.length, rows.length),
      profitableBattles: won.length,
      losingBattles: rows.length - won.length,
      totalPrize: prize,
      prize,
      loss: Math.abs(
        sum(
          rows.filter((row) => row.pnl < 0),
          "pnl",
        ),
      ),
    };
  });
  endpoint(app, "GET battles/markets", { query: accountQuery }, ({ user, query }): Record<string, number> => {
    // Duplicates are kept on purpose, since the shares are counted from them. Two battles with
    // markets A and B, and A alone, give three entries: A gets 66.67 and B 33.33.
    const markets = historyOf(accountOf(user, query.accountId)).flatMap((row) => row.battle.markets);
    return Object.fromEntries(
      [...new Set(markets)].map((market) => [
        market,
        percent(markets.filter((one) => one === market).length, markets.length),
      ]),
    );
  });

  // Both chart routes share this schema. Month and day are optional, and bars falls back to 1 for
  // either.
  const chart = {
    query: z.strictObject({ email: z.string().optional() }),
    body: z.strictObject({
      period: z.enum(["day", "month", "year"]),
      year: z.number(),
      month: z.number().optional(),
      day: z.number().optional(),
    }),
  };
  // A missing or unknown e-mail shows the signed-in user's own chart instead of failing.
  endpoint(app, "POST battles/played/chart", chart, ({ user, query, body }) =>
    bars(findUser(query.email ?? "") ?? user, body).map(({ period, rows }): PlayedChartItem => {
      const won = rows.filter((row) => row.pnl >= 0).length;
      // For a bar without battles percent gives 0, and lossRate below is set to 0 as well; 100
      // minus the win rate would otherwise show an empty period as all losses.
      const winRate = percent(won, rows.length);
      return {
        period,
        winRate,
        lossRate: rows.length ? round(100 - winRate, 2) : 0,
        battlesWon: won,
        battlesLoss: rows.length - won,
      };
    }),
  );
  endpoint(app, "POST battles/profit/chart", chart, ({ user, query, body }) =>
    bars(findUser(query.email ?? "") ?? user, body).map(({ period, rows }): ProfitChartItem => {
      // Profits are summed first and rounded once, so rounding errors don't pile up row by row. An
      // empty bar has 0 and therefore the trend "up".
      const netProfit = round(
        rows.reduce((sum, row) => sum + row.pnl, 0),
        2,
      );
      return {
        period,
        netProfit,
        netProfitPercent: round(netProfit / 100, 2),
        trend: netProfit < 0 ? "down" : "up",
      };
    }),
  );

  endpoint(
    app,
    "POST battles/disputes",
    {
      multipart: true,
      body: z.strictObject({
        form: z.strictObject({
          battleId: z.string(),
          quelorName: z.string().min(1),
          emailAddress: z.email(),
          battleLink: z.url(),
          disputeCategory: z.enum([
            "ORDER_EXECUTION_SLIPPAGE",
            "STOP_LOSS_TAKE_PROFIT_FAILURES",
            "PNL_CALCULATION_ERROR",
            "PRIZE_DISTRIBUTION_ERROR",
            "OVERCHARGED_PARTICIPATION_FEE",
            "ABUSE_FROM_OTHER_TRADERS",
            "ABUSE_FROM_FAMILIA_MEMBER",
          ]),
          description: z.string().min(10).max(200),
          fileUrl: z.null(),
        }),
        files: upload.optional(),
      }),
    },
    ({ user, body }) => {
      // The id comes from the battle found, not from the form, so the duplicate check and the
      // stored entry use the same value.
      const { id } = findBattle(body.form.battleId);
      if (disputes().some((one) => one.battleId === id && one.userId === user.userId))
        return fail(409, "You have already disputed this battle");
      disputes().push({ battleId: id, userId: user.userId });
    },
  );
}

/**
 * One finished battle as seen by one user. The place counts from 1; 0 means the user is not in the
 * ranking.
 */
interface Row {
  battle: Battle;
  pnl: number;
  place: number;
  money: number;
  expPoints: number;
  rewPoints: number;
}

/**
 * Cancelled battles are left out, so they count neither as played nor as won or lost in any figure
 * built on these rows.
 */
function historyOf(user: User): Row[] {
  return battles()
    .filter((battle) => statusOf(battle) === "PAST" && !battle.isCancelled && takesPart(battle, user))
    .map((battle) => {
      const ranking = rankingOf(battle);
      // A user missing from the ranking gets index -1 and so place 0. The lookup below then finds
      // nothing and the profit becomes 0.
      const place = ranking.findIndex((one) => one.user === user) + 1;
      return { battle, pnl: ranking[place - 1]?.closedPnl ?? 0, place, ...rewardOf(battle, place) };
    });
}

function historyRecord({ battle, pnl, place, expPoints, rewPoints }: Row): BattleHistoryItem {
  return {
    battleId: battle.id,
    battleCode: battle.code,
    battleName: battle.name,
    battleCover: battle.cover,
    type: battle.type,
    startDate: new Date(battle.startsAt).toISOString(),
    endDate: new Date(battle.endsAt).toISOString(),
    pnl,
    placeNumber: place,
    participantCount: battle.participants.length,
    expPoints,
    rewPoints,
  };
}

function summaryOf(user: User): ProfileSummary {
  const rows = historyOf(user);
  const won = rows.filter((row) => row.money > 0).length;
  return {
    won_battles: won,
    total_battles: rows.length,
    win_rate: percent(won, rows.length),
    tier: tierOf(user.tierPoints).tier,
    rewards_points: user.rewardPoints,
  };
}

function accountOf(user: User, accountId?: number): User {
  // Without a number, or with 0, the caller's own account is used. A number that matches nobody
  // fails through found.
  if (!accountId) return user;
  return found(
    users().find((one) => one.accountId === accountId),
    "Account",
  );
}

function percent(part: number, whole: number): number {
  // The guard keeps an account without battles at 0; dividing by 0 would give NaN. 3 of 8 gives
  // 37.5.
  return whole ? round((part / whole) * 100, 2) : 0;
}

interface Span {
  period: "day" | "month" | "year";
  year: number;
  month?: number;
  day?: number;
}

/** The months of a year, the days of a month or the hours of a day, each with its battles. */
function bars(user: User, { period, year, month = 1, day = 1 }: Span) {
  // Each function gives the UTC start of a bar. Date.UTC carries overflow into the next unit, so
  // index 28 in February 2023 is 1 March; that lets the start of the next bar serve as the end of
  // the last one.
  const starts = {
    year: (index: number) => Date.UTC(year, index),
    month: (index: number) => Date.UTC(year, month - 1, index + 1),
    day: (index: number) => Date.UTC(year, month - 1, day, index),
  }[period];
  // The request counts months from 1 and Date.UTC from 0, so this month number names the following
  // month, and day 0 of it is the last day of the one wanted. Year 2024 with month 2 gives 29.
  const count = { year: 12, month: new Date(Date.UTC(year, month, 0)).getUTCDate(), day: 24 }[period];
  const history = historyOf(user);
  // A bar includes its start and excludes its end, so a battle ending exactly at midnight belongs
  // to the new day and is never counted twice.
  return Array.from({ length: count }, (_, index) => ({
    period: new Date(starts(index)).toISOString(),
    rows: history.filter(({ battle }) => battle.endsAt >= starts(index) && battle.endsAt < starts(index + 1)),
  }));
}
