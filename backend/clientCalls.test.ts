// @vitest-environment jsdom
import { beforeAll, expect, test, vi } from "vitest";
import { AccountService } from "../src/core/api/account/accountService";
import { BattleService } from "../src/core/api/battles/battleService";
import { CommunityService } from "../src/core/api/community/communityService";
import { ContentService } from "../src/core/api/content/contentService";
import { MissionService } from "../src/core/api/missions/missionService";
import { RankingService } from "../src/core/api/ranking/rankingService";
import { StatisticsService } from "../src/core/api/statistics/statisticsService";
import { SupportService } from "../src/core/api/support/supportService";
import { TrainingService } from "../src/core/api/training/trainingService";
import { WalletService } from "../src/core/api/wallet/walletService";
import { AuthHttpService, HttpService } from "../src/core/http/httpService";
import { createApp } from "./app";
import { createSession } from "./auth";
import { DEMO_EMAIL, findUser } from "./users";

/**
 * Built once while the module loads; every test below talks to this same instance.
 */
const app = await createApp();

/** What the back end answered last, before the client has checked it. */
let answer: unknown;

/**
 * Stands in for the network: a request goes straight into the app through `inject`, without an
 * open port. Only `method`, `url` and `data` are taken from what the service passes, so the one
 * header that reaches the app is the one set here.
 */
const plainHttp = new HttpService(
  {
    async request({ method, url, data }: { method: "GET"; url: string; data?: object }) {
      // The user is looked up and given a new session for each request, so no call relies on a
      // token from before the reset in `beforeAll`.
      const user = findUser(DEMO_EMAIL);
      const headers = { authorization: `Bearer ${user && createSession(user).access_token}` };
      const { statusCode, body } = await app.inject({ method, url, payload: data, headers });
      // Only a body that starts with `[` or `{` is parsed. `{"count":3}` becomes an object, while
      // a bare `3`, plain text or an empty body stays a string.
      answer = /^[[{]/.test(body) ? JSON.parse(body) : body;
      return { status: statusCode, data: answer };
    },
  } as never,
  "/api",
);
const http = new AuthHttpService(plainHttp);

const account = new AccountService(http);
const battles = new BattleService(http);
/**
 * Both clients end in the same transport, so whichever one a method uses, its reply lands in
 * `answer`.
 */
const community = new CommunityService(http, plainHttp);
const content = new ContentService(http);
const missions = new MissionService(http);
const ranking = new RankingService(http);
const support = new SupportService(http);
const training = new TrainingService(http);
const wallet = new WalletService(http);

const everything = { prizeFrom: 0, prizeTo: 1_000_000, entryFeeFrom: 0, entryFeeTo: 10_000 };
/**
 * `as const` keeps "gold" and "asc" as literal types instead of widening them to `string`.
 */
const events = { sortField: "gold", sortOrder: "asc" } as const;
const points = {
  pointsType: "REWARD",
  sortField: "createdAt",
  sortOrder: "desc",
  page: 0,
  size: 10,
} as const;

/**
 * These helpers send a request of their own, which also sets `answer`. They are awaited as
 * arguments, before the tested call starts, so the tested call has the last word. With an empty
 * list the id becomes an empty string and the request is still made.
 */
const aBattle = async () => (await battles.getBattles({ active: true, joined: true })).content[0]?.id ?? "";
/**
 * Gives the whole post, because some calls need its id and one needs its author; it is undefined
 * when the feed is empty.
 */
const aPost = async () => (await community.getGlobalFeed()).data[0];

/**
 * The keys become the test names. The values are functions, so nothing is sent until a test runs,
 * which is after the reset. A method added here must return what the back end answered without
 * reshaping it, and if it sends several requests, only the last reply is compared.
 */
const CALLS: Record<string, () => Promise<unknown>> = {
  "the profile": () => account.getUser(),
  "the profile's summary": () => account.getProfile(),
  "the profile to edit": () => account.getSettingsProfile(),
  avatars: () => account.getDefaultAvatars(),
  "the country": () => account.getGeoLocation(),
  referrals: () => account.getFilteredReferrals(),
  "the referral link": () => account.getReferralLink(),
  "a username's availability": () => account.checkUsernameAvailability("somebody-new"),
  battles: () => battles.getBattles(),
  "a battle": async () => battles.getBattleById(await aBattle()),
  participants: async () => battles.getBattleParticipants(await aBattle()),
  results: async () => battles.getBattleResults(await aBattle()),
  metrics: async () => battles.getParticipantMetrics(await aBattle()),
  // Needs two ids: the battle comes from a request, the account straight from the back end's own
  // users, with 0 if the demo user is missing.
  orders: async () => battles.getParticipantOrders(await aBattle(), findUser(DEMO_EMAIL)?.accountId ?? 0),
  covers: () => battles.getDefaultBattleCovers(),
  "users to invite": () => battles.getBattleUsers("a"),
  "a random user": () => battles.getRandomUser(),
  "past battles": () => battles.battlesHistory(everything),
  performance: () => battles.getOverallPerformance(),
  markets: () => battles.getOverallMarkets(),
  "the best battles": () => battles.getTopActiveBattlesByPrize(),
  "battles by month": () => battles.battlesChart({ period: "year", year: 2026 }),
  "profit by month": () => battles.profitBattlesChart({ period: "year", year: 2026 }),
  notifications: () => battles.getNotifications(),
  "a translation": () => battles.translateMessage("Hello", "DE"),
  "the community profile": () => community.getMyProfile(),
  "a member": async () => community.getUserProfile((await aPost())?.author.user_id ?? ""),
  "the global feed": () => community.getGlobalFeed(),
  "the explore feed": () => community.getExploreFeed(),
  "a topic": async () => community.getPostById((await aPost())?.id ?? ""),
  "a shared topic": async () => community.getPostByIdPublic((await aPost())?.id ?? ""),
  replies: async () => community.getReplies((await aPost())?.id ?? ""),
  "a community search": () => community.unifiedSearch("gold"),
  leaderboard: () => community.getLeaderboard(),
  videos: () => community.getInfluencerVideos(),
  "latest content": () => content.getLatestPosts(),
  "market news": () => content.getPostsByType("MARKET_NEWS"),
  "available missions": () => missions.getAvailableMissions(),
  "active missions": () => missions.getActiveMissions(),
  "completed missions": () => missions.getCompletedMissions(),
  tier: () => ranking.getRankingProfile(),
  levels: () => ranking.getRankingLevels(),
  "points history": () => ranking.getRankingUserTransactions(),
  "a page of the points history": () => ranking.getRankingUserTransactionsPaged(points),
  "unrevealed rewards": () => ranking.getUnrevealedRewardsCount(),
  "the next unrevealed reward": () => ranking.getNextUnrevealedReward(),
  "reward events": () => ranking.getRewardEvents(events),
  "tier events": () => ranking.getTierEvents(events),
  // Built on the spot over `plainHttp`; the transport adds the session header here as well.
  statistics: () => new StatisticsService(plainHttp).getPlatformStatistics(),
  questions: () => support.getFaq(),
  tickets: () => support.getTickets(),
  "a ticket's messages": async () =>
    support.getSupportMessages((await support.getTickets())[0]?.ticketId ?? ""),
  scenarios: () => training.listScenarios(),
  progression: () => training.getProgression(),
  attempts: () => training.getScenarioAttemptHistory(),
  "the coach's analysis": () => training.getScenarioJourneyAnalysis(),
  "training videos": () => training.getVideos("BEGINNER", "en"),
  "access to levels": () => training.getLevelAccessStatus(),
  "wallet statistics": () => wallet.getStatistics({ lastMonth: true }),
  "profit and loss": () => wallet.getUserProfitLoss(),
  "money transactions": () => wallet.walletHistory({ sortField: "amount", sortOrder: "asc" }),
};

// Runs once for the whole file, not before each test, so all calls share one world and a change
// made by one is there for the next.
beforeAll(async () => {
  await app.inject({ method: "POST", url: "/control/reset", payload: {} });
});

// `%s` is filled with the key, which the test itself has no use for.
test.each(Object.entries(CALLS))("%s: the client can use all that is answered", async (_, call) => {
  // The spy must be in place before the call. It still lets warnings through to the console.
  const warn = vi.spyOn(console, "warn");
  // The call is awaited before `answer` is read as the argument of `toEqual`; reading it earlier
  // would compare with the previous reply.
  expect(await call()).toEqual(answer);
  // A warning fails the test even if the data came through unchanged.
  expect(warn).not.toHaveBeenCalled();
});
