/*
 * Lists the members a user has referred, narrowed by the filters in the query. referralsOf joins
 * each member with their activity: seeded figures for the demo user's members, zeros for the
 * others. The route then filters these joined rows and turns the remaining ones into the client's
 * Referral records.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { Referral } from "../../src/core/api/account/types";
import { DAY, now } from "../clock";
import { endpoint, isWithin } from "../endpoint";
import { DEMO_EMAIL, findUser, tierOf, type User, users } from "../users";
import { seeded } from "../world";

/** What the demo user's referred members have done; others are found by `referredBy`. */
const referred = seeded("referrals", (random) =>
  users()
    .filter((user) => user.username && user.email.endsWith("@mail.example"))
    .slice(3, 17)
    .map((user) => {
      // Wins are a share of the battles played, rounded down, so they cannot exceed them: 41
      // battles at 0.5 give 20.
      const battlesPlayed = random.whole(0, 60);
      return {
        userId: user.userId,
        battlesPlayed,
        battlesWon: Math.floor(battlesPlayed * random.number(0.1, 0.7)),
        totalProfit: random.whole(0, 4200),
        reward: random.pick([0, 150, 150, 300]),
        hasDeposit: random.chance(0.6),
      };
    }),
);

const NOTHING_YET = { battlesPlayed: 0, battlesWon: 0, totalProfit: 0, reward: 0, hasDeposit: false };

/**
 * Query values arrive as text: "250" becomes 250, and "abc" is refused.
 */
const amount = z.coerce.number().optional();

export default function referrals(app: FastifyInstance): void {
  endpoint(
    app,
    "GET settings/filter/referrals",
    {
      query: z.strictObject({
        username: z.string().min(1).optional(),
        rank: z.string().min(1).optional(),
        hasDeposit: z.enum(["0", "1"]).optional(),
        createdFrom: z.string().optional(),
        createdTo: z.string().optional(),
        profitFrom: amount,
        profitTo: amount,
        winningRateFrom: amount,
        winningRateTo: amount,
      }),
    },
    ({ user, query }) =>
      referralsOf(user)
        .filter(({ member, hasDeposit, ...row }) => {
          // With no battles the division would give NaN, which fails both comparisons below, so
          // the rate is set to 0. 12 wins in 30 battles give 40.
          const winningRate = row.battlesPlayed ? (row.battlesWon / row.battlesPlayed) * 100 : 0;
          // A filter left out lets rows through by its default bound. hasDeposit is compared as
          // text, because "0" is a non-empty string and so really asks for members without a
          // deposit. A member without a username is dropped in any case.
          return (
            member.username?.toLowerCase().includes((query.username ?? "").toLowerCase()) &&
            (!query.rank || query.rank.split(",").includes(tierOf(member.tierPoints).name)) &&
            (!query.hasDeposit || hasDeposit === (query.hasDeposit === "1")) &&
            isWithin(member.memberSince, query.createdFrom, query.createdTo) &&
            row.totalProfit >= (query.profitFrom ?? 0) &&
            row.totalProfit <= (query.profitTo ?? Infinity) &&
            winningRate >= (query.winningRateFrom ?? 0) &&
            winningRate <= (query.winningRateTo ?? 100)
          );
        })
        .map(
          ({ member, hasDeposit, ...row }): Referral => ({
            ...row,
            userId: member.userId,
            accountId: member.accountId,
            username: member.username ?? "",
            avatarUrl: member.avatarUrl,
            isOnline: member.online,
            rank: tierOf(member.tierPoints).name,
            country: member.country,
            closedPnl: Math.round(row.totalProfit * 0.6),
            memberSince: member.memberSince.slice(0, 10),
            seniority: seniority(member.memberSince),
          }),
        ),
  );
}

/**
 * A member counts as referred through the demo user's seeded list or through referredBy. One that
 * matches both appears once, with the seeded figures, because activity is preferred to the zeros.
 */
function referralsOf(user: User) {
  const isDemo = user === findUser(DEMO_EMAIL);
  return users().flatMap((member) => {
    const activity = isDemo && referred().find(({ userId }) => userId === member.userId);
    const isReferred = activity || (member.referredBy === user.userId && member.username);
    // flatMap drops the empty array, so filtering and joining happen in one pass.
    return isReferred ? [{ ...(activity || NOTHING_YET), member }] : [];
  });
}

/** "1y 2m 3d" */
function seniority(since: string): string {
  // Years count as 365 days and months as 30: 800 days are 2 years with 70 left, hence "2y 2m
  // 10d", and 364 days read "12m 4d".
  const days = Math.floor((now() - Date.parse(since)) / DAY);
  const parts = [
    [Math.floor(days / 365), "y"],
    [Math.floor((days % 365) / 30), "m"],
    [(days % 365) % 30, "d"],
  ] as const;
  // Parts that are zero are left out, so 365 days read "1y"; a member of less than a day gets
  // "0d".
  return parts.flatMap(([count, unit]) => (count ? [`${count}${unit}`] : [])).join(" ") || "0d";
}
