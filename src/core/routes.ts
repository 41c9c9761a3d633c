/** The one list of the client's paths. Those with a ":" part are patterns for the router. */
export const AppRoute = {
  LOGIN: "/login",
  SIGNUP: "/signup",
  REGISTER: "/register",
  FORGOT_PASSWORD: "/forgot-password",
  FORGOT_PASSWORD_LINK: "/forgot-password/link",
  CREATE_NEW_PASSWORD: "/create-new-password",
  CREATE_NEW_PASSWORD_RESULT: "/create-new-password/result",
  VERIFY_ACCOUNT: "/verify-account",
  SOCIAL_CALLBACK: "/social-callback",
  ERROR: "/error",
  SERVICE_ERROR: "/service-error",

  WELCOME: "/welcome",
  DASHBOARD: "/dashboard",
  BATTLES: "/battles",
  CREATE_BATTLE: "/battles/create-battle",
  BATTLES_HISTORY: "/battles/history",
  BATTLE_DETAIL: "/battles/:id",
  ACCOUNT_SETTINGS: "/account-settings",
  PROFILE: "/profile",
  USER_PROFILE: "/profile/user/:id",
  CUSTOMER_SUPPORT: "/support",
  LEADERBOARD: "/leaderboard",
  NOTIFICATIONS: "/notifications",
  WALLET: "/wallet",
  POINTS_AND_REWARDS: "/points-and-rewards",
  TRAINING_CAMP: "/training-camp",
  TRAINING_CAMP_PRACTICE: "/training-camp/practice",
  TRAINING_CAMP_VIDEOS: "/training-camp/videos",
  TRAINING_CAMP_MARKET_ANALYSIS: "/training-camp/market-analysis",
  ARENA: "/arena",
  COMMUNITY: "/community",
  COMMUNITY_CREATE: "/community/create",
  COMMUNITY_LEADERBOARD: "/community/leaderboard",
  COMMUNITY_TOPIC: "/community/topic/:id",
  COMMUNITY_USER_PROFILE: "/community/profile/:id",
  COMMUNITY_HASHTAG: "/community/hashtag/:name",
} as const;

/**
 * The union of the path strings above, under the same name as the constant, so one import serves
 * as value and type. It follows the list by itself, but only because "as const" keeps the
 * literals; without that it would be plain string.
 */
export type AppRoute = (typeof AppRoute)[keyof typeof AppRoute];

/** A battle's page, by the battle's code or its id. */
export function battlePath(code: string | number): string {
  // Encoding keeps the code within one path segment: "a/b" gives "/battles/a%2Fb" and 17 gives
  // "/battles/17", both of which fit the BATTLE_DETAIL pattern. The path is built from BATTLES, so
  // the two entries have to change together.
  return `${AppRoute.BATTLES}/${encodeURIComponent(code)}`;
}

/** A trader's page, by the trading account. */
export function traderPath(accountId: string | number): string {
  // Fills the router's own pattern, so 42 gives "/profile/user/42". Encoding also turns "$" into
  // "%24", which keeps replace() from reading it as a special replacement sign.
  return AppRoute.USER_PROFILE.replace(":id", encodeURIComponent(accountId));
}
