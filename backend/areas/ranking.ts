/*
 * Answers for tiers, points, rewards to reveal and the leaderboard. The demo user's history of
 * points is generated once per seeded world as rows running from newest to oldest, and the routes
 * filter, sort and page those rows. Revealing a reward changes the stored row and adds to the
 * user's reward points. The event tables come from the same list of events as the history, and the
 * leaderboard is computed from the users on each call.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { LeaderboardEntry } from "../../src/core/api/community/types";
import type {
  PointsEventRow,
  PointsTransaction,
  RankingProfile,
  RevealResult,
} from "../../src/core/api/ranking/types";
import { type Battle, battles, statusOf, takesPart } from "../battles/battles";
import { DAY, now, timeFromNow } from "../clock";
import { endpoint, openEndpoint, pageOf, sortBy, wholeNumber } from "../endpoint";
import { found } from "../errors";
import { stream } from "../live";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser, LEVELS, tierOf, type User, users } from "../users";
import { seeded } from "../world";

/**
 * The names reward and tier double as the kinds of the event tables: eventRow picks the amount by
 * that key, so renaming one breaks the lookup.
 */
interface PointsEvent {
  eventType: string;
  description: string;
  reward: number;
  tier: number;
}

const EVENTS: PointsEvent[] = [
  { eventType: "WIN_FIRST_PLACE", description: "Win - first place", reward: 120, tier: 60 },
  { eventType: "WIN_SECOND_PLACE", description: "Win - second place", reward: 80, tier: 40 },
  { eventType: "WIN_THIRD_PLACE", description: "Win - third place", reward: 50, tier: 25 },
  { eventType: "GAME_PLAYED", description: "Each game played", reward: 10, tier: 5 },
  { eventType: "GAME_LOSS", description: "Any loss (not among first 3)", reward: 0, tier: -5 },
  { eventType: "REFERRAL", description: "Each referral", reward: 150, tier: 20 },
  { eventType: "CREATE_BATTLE", description: "Creating Battle", reward: 30, tier: 10 },
  { eventType: "FIVE_CONSECUTIVE_WINS", description: "Each 5 consecutive wins", reward: 100, tier: 50 },
  { eventType: "FIVE_CONSECUTIVE_LOSSES", description: "Each 5 consecutive losses", reward: 0, tier: -30 },
  {
    eventType: "DAILY_LOG_IN_30_DAYS",
    description: "Daily login for 30 days consecutive",
    reward: 60,
    tier: 30,
  },
  { eventType: "EACH_5_DAYS_NO_LOG_IN", description: "Each 5 days no log in", reward: -5, tier: -10 },
  { eventType: "EMAIL_CONFIRMED", description: "Email confirmed", reward: 10, tier: 5 },
  { eventType: "COMMUNITY_POST_CREATE", description: "Created a community post", reward: 5, tier: 2 },
  { eventType: "MISSION_PASS", description: "Mission Pass", reward: 90, tier: 45 },
];

/** The place in the history of a reward that nobody claimed in time. */
const EXPIRED = 19;

/**
 * Adds the owner to the client's row type, so that pointsOf can pick out one user's rows.
 */
interface Points extends PointsTransaction {
  userId: string;
}

/**
 * Only the demo account gets a history, of 64 rows; other users have none, and without a demo
 * account the list is empty.
 */
const points = seeded("points", (random): Points[] => {
  const user = findUser(DEMO_EMAIL);
  if (!user) return [];
  const fought = battles().filter((battle) => statusOf(battle) === "PAST" && takesPart(battle, user));
  return Array.from({ length: 64 }, (_, index) => earn(random, user, index, fought));
});

/**
 * Builds one row, where a higher index means an older one. Index 0 is 0.2 days old with id 5000,
 * index 63 is 107.3 days old with id 4937.
 */
function earn(random: Random, user: User, index: number, fought: Battle[]): Points {
  const event = random.pick(EVENTS);
  const pointsType = random.pick(["TIER", "REWARD"] as const);
  // An amount of 0 becomes 5, so a GAME_LOSS row of type REWARD shows 5 points; negative amounts
  // stay as they are.
  const pointsAmount = (pointsType === "TIER" ? event.tier : event.reward) || 5;
  const age = index * 1.7 + 0.2;
  // The latest few are still to be revealed, and one was left until it expired.
  const revealed = !(pointsType === "REWARD" && pointsAmount > 0 && (index < 7 || index === EXPIRED));
  // A reward lapses 30 days after it was earned. Index 6 is 10.4 days old and has 19.6 left, while
  // index 19 is 32.5 days old and so lapsed 2.5 days ago. The fields are evaluated from top to
  // bottom, so swapping description and actionData would change the random values they get.
  return {
    userId: user.userId,
    id: 5000 - index,
    eventType: event.eventType,
    pointsType,
    pointsAmount,
    createdAt: timeFromNow(-age * DAY),
    description: random.chance(0.2) ? event.description : "",
    actionData: actionOf(event, random, fought),
    revealed,
    expiresAt: revealed ? null : timeFromNow((30 - age) * DAY),
  };
}

/**
 * Only events starting with WIN_ or GAME_ point to a battle, and only if the user has fought one;
 * FIVE_CONSECUTIVE_WINS, for example, gets null.
 */
function actionOf({ eventType }: PointsEvent, random: Random, fought: Battle[]): string | null {
  if (eventType.startsWith("COMMUNITY")) return "Community page: open";
  if (!/^(WIN|GAME)_/.test(eventType) || fought.length === 0) return null;
  return `Battle: ${random.pick(fought).id}`;
}

/** Tiers, points, rewards and the leaderboard. */
export default function ranking(app: FastifyInstance): void {
  endpoint(
    app,
    "GET ranking/user",
    {},
    ({ user }): RankingProfile => ({
      levelTier: tierOf(user.tierPoints).tier,
      tierPoints: user.tierPoints,
      rewardPoints: user.rewardPoints,
    }),
  );
  endpoint(app, "GET ranking/levels", {}, () => LEVELS);

  endpoint(app, "GET ranking/user/transactions", {}, ({ user }) => pointsOf(user));
  endpoint(
    app,
    "GET ranking/user/transactions/paged",
    {
      query: z.strictObject({
        pointsType: z.enum(["TIER", "REWARD"]),
        sortField: z.enum(["eventType", "pointsAmount", "createdAt"]),
        sortOrder: z.enum(["asc", "desc"]),
        page: wholeNumber,
        size: wholeNumber,
      }),
    },
    ({ user, query }) => {
      // Filtering comes before paging, so page numbers count rows of the wanted type.
      const rows = pointsOf(user).filter((row) => row.pointsType === query.pointsType);
      return pageOf(sortBy(rows, query.sortField, query.sortOrder), query.page, query.size);
    },
  );

  endpoint(app, "GET ranking/unrevealed-rewards/count", {}, ({ user }) => ({
    count: unrevealed(user).length,
  }));
  // Rows run from newest to oldest, so the last one is the oldest reward, the next to expire.
  endpoint(app, "GET ranking/unrevealed-rewards/next", {}, ({ user }) => unrevealed(user).at(-1) ?? null);
  endpoint(app, "POST ranking/unrevealed-rewards/:id/reveal", {}, ({ user, params }): RevealResult => {
    // The search covers unrevealed rows alone, so a reward already revealed or expired is not
    // found and cannot be credited twice.
    const reward = found(
      unrevealed(user).find((row) => row.id === Number(params.id)),
      "Reward",
    );
    // The flag is set before the remaining rewards are counted, so this one is no longer among
    // them.
    reward.revealed = true;
    user.rewardPoints += reward.pointsAmount;
    return { remainingCount: unrevealed(user).length };
  });

  const sort = z.strictObject({
    sortField: z.enum(["bronze", "silver", "gold", "platinum", "diamond"]),
    sortOrder: z.enum(["asc", "desc"]),
  });
  // Registers reward_events and tier_events, which differ only in the amount they scale.
  for (const kind of ["reward", "tier"] as const) {
    endpoint(app, `POST ranking/${kind}_events`, { body: sort }, ({ body }) =>
      sortBy(
        EVENTS.map((event) => eventRow(event, kind)),
        body.sortField,
        body.sortOrder,
      ),
    );
  }

  openEndpoint(app, "GET ranking/leaderboard", {}, leaderboard);
  openEndpoint(
    app,
    "GET ranking/leaderboard/stream",
    { query: z.strictObject({ token: z.string().optional() }) },
    ({ request, reply }) => {
      // Starts from the present standings and uses the same channel name as the timer in live.ts;
      // the two must stay equal.
      return stream(request, reply, "leaderboard", leaderboard());
    },
  );
}

function pointsOf(user: User): Points[] {
  return points().filter((row) => row.userId === user.userId);
}

function unrevealed(user: User): Points[] {
  // A row without an expiry date parses to NaN, which is never greater than now, so it drops out.
  return pointsOf(user).filter((row) => !row.revealed && Date.parse(row.expiresAt ?? "") > now());
}

function eventRow(
  { eventType, description, ...amounts }: PointsEvent,
  kind: "reward" | "tier",
): PointsEventRow {
  const amount = amounts[kind];
  // Math.round takes halves upwards: 5 at factor 1.1 is 5.5 and gives 6, but -5 gives -5.
  const worth = (factor: number) => Math.round(amount * factor);
  return {
    eventType,
    description,
    bronze: worth(1),
    silver: worth(1.1),
    gold: worth(1.25),
    platinum: worth(1.5),
    diamond: worth(2),
  };
}

/**
 * The filter creates a new array, so sorting leaves the order of users() alone. Wins are derived
 * from the tier points, 1000 of them giving 5, and users without a username are left out.
 */
export function leaderboard(): LeaderboardEntry[] {
  return users()
    .filter((user) => user.username)
    .sort((a, b) => b.tierPoints - a.tierPoints)
    .map((user) => ({
      id: user.userId,
      username: user.username ?? "",
      avatarUrl: user.avatarUrl,
      levelTier: tierOf(user.tierPoints).tier,
      tierPoints: user.tierPoints,
      totalWins: Math.floor(user.tierPoints / 180),
      country: user.country,
    }));
}
