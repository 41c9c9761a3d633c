/*
 * Builds the route tree that the router is made from. Tables pair paths with importers, and one
 * factory turns each pair into a route with a lazily loaded page and a loader. The loader runs the
 * guard first, then starts the download and the request for data. Public pages stand directly
 * under the root; private ones are nested in the private area, and all but the arena also in the
 * page frame.
 */
import type { LoaderFunctionArgs, Params, RouteObject } from "react-router";
import { renewOnTheWay } from "../core/orReload";
import { AppRoute } from "../core/routes";
import { loadAuthService } from "../core/session/session";
import { loadLobbyTexts, withTexts } from "../i18n/translator";
import { IS_PHONE_APP } from "../settings";
import { previews } from "./controls/previews";
import { arenaGuard, privateGuard, publicGuard, toBattles } from "./guards";
import { type LoadPage, lazyPage } from "./lazyPage";
import { ServiceErrorPage } from "./pages/ServiceErrorPage";
import { Root, RouteError } from "./Root";

/**
 * Sign-up and register are two addresses of one page. The service error page is imported with this
 * module and only wrapped to fit LoadPage, so its code needs no download when something is already
 * failing.
 */
const PUBLIC_PAGES: [AppRoute, LoadPage][] = [
  [AppRoute.LOGIN, () => import("../auth/LoginPage")],
  [AppRoute.FORGOT_PASSWORD, () => import("../auth/ForgotPasswordPage")],
  [AppRoute.FORGOT_PASSWORD_LINK, () => import("../auth/ForgotPasswordLinkPage")],
  [AppRoute.CREATE_NEW_PASSWORD, () => import("../auth/CreateNewPasswordPage")],
  [AppRoute.CREATE_NEW_PASSWORD_RESULT, () => import("../auth/CreateNewPasswordResultPage")],
  [AppRoute.SIGNUP, () => import("../auth/SignUpPage")],
  [AppRoute.REGISTER, () => import("../auth/SignUpPage")],
  [AppRoute.VERIFY_ACCOUNT, () => import("../auth/VerifyAccountPage")],
  [AppRoute.SOCIAL_CALLBACK, () => import("../auth/SocialCallbackPage")],
  [AppRoute.SERVICE_ERROR, async () => ({ ServiceErrorPage })],
];

/** Asks for what a page needs, such as its data, before the page is there. */
type AskAhead = (params: Params) => Promise<unknown>;

/**
 * The optional third entry imports the module that holds the page's request and calls it, with the
 * id from the address for a battle. Several community addresses share one page and ask for nothing
 * ahead.
 */
const PRIVATE_PAGES: [AppRoute, LoadPage, AskAhead?][] = [
  [
    AppRoute.BATTLES,
    () => import("../battles/lobby/BattlesPage"),
    async () => (await import("../battles/lobby/useLobbyLists")).askForRows(),
  ],
  [AppRoute.BATTLES_HISTORY, () => import("../battles/history/BattlesHistoryPage")],
  [
    AppRoute.BATTLE_DETAIL,
    () => import("../battles/detail/BattleDetailPage"),
    async ({ id }) => (await import("../core/api/battles/battleQueries")).askForBattle(id),
  ],
  [AppRoute.ACCOUNT_SETTINGS, () => import("../account/settings/AccountSettingsPage")],
  [
    AppRoute.PROFILE,
    () => import("../account/profile/ProfilePage"),
    async () => (await import("../core/api/account/accountQueries")).askForSettingsProfile(),
  ],
  [AppRoute.CUSTOMER_SUPPORT, () => import("../account/support/CustomerSupportPage")],
  [AppRoute.LEADERBOARD, () => import("../community/CommunityHubPage")],
  [AppRoute.NOTIFICATIONS, () => import("../account/notifications/NotificationsPage")],
  [AppRoute.POINTS_AND_REWARDS, () => import("../account/points/PointsAndRewardsPage")],
  [AppRoute.TRAINING_CAMP, () => import("../training/TrainingCampPage")],
  [AppRoute.TRAINING_CAMP_PRACTICE, () => import("../training/practice/ProvingGroundsPage")],
  [AppRoute.TRAINING_CAMP_VIDEOS, () => import("../training/videos/TrainingVideosPage")],
  [AppRoute.TRAINING_CAMP_MARKET_ANALYSIS, () => import("../training/analysis/MarketAnalysisPage")],
  [AppRoute.COMMUNITY, () => import("../community/CommunityHubPage")],
  [AppRoute.COMMUNITY_CREATE, () => import("../community/create/CreateTopicPage")],
  [AppRoute.COMMUNITY_LEADERBOARD, () => import("../community/leaderboard/CommunityLeaderboardPage")],
  [AppRoute.COMMUNITY_TOPIC, () => import("../community/topic/CommunityTopicPage")],
  [AppRoute.COMMUNITY_USER_PROFILE, () => import("../community/profile/CommunityUserProfilePage")],
  [AppRoute.COMMUNITY_HASHTAG, () => import("../community/CommunityHubPage")],
];

/** Pages that the phone app leaves out. On the web no page serves them either. */
const PHONE_APP_REDIRECTS = [AppRoute.WELCOME, AppRoute.WALLET, AppRoute.CREATE_BATTLE];

/**
 * This and the frame are made once, so the loaders preload the same pair that the tree renders. A
 * pair made for each page would leave the rendered one waiting for its own load.
 */
const privateArea = lazyPage(() => import("./PrivateArea"));
const pageFrame = lazyPage(() => withTexts(import("./PageFrame/PageFrame"), loadLobbyTexts()));

/**
 * A guard turns a visitor away by throwing a redirect; null only means that the loader may go on.
 */
type Guard = (args: LoaderFunctionArgs) => Promise<null>;

interface PageOptions {
  /**
   * Left out for the error page and the controls page, which open with or without a session.
   */
  guard?: Guard;
  /** The frame shows before the page's own code is there. */
  isFramed?: boolean;
  /**
   * Its failure is dropped, so a page may gain time from it but must not rely on it.
   */
  askAhead?: AskAhead;
}

/**
 * The route's loader settles when enough is there to render: the page's code, or for a framed page
 * the private area and the frame. For a battle's page it passes the private guard, starts the
 * page's download, asks for the battle and then waits for the surroundings alone; the page's own
 * lazy component covers the rest of the wait.
 */
function page(path: string, load: LoadPage, { guard, isFramed, askAhead }: PageOptions = {}): RouteObject {
  const { Page, preload } = lazyPage(() => {
    // The login page's texts are there from the start; it waits for no others.
    if (path === AppRoute.LOGIN) return load();
    return withTexts(load(), path === AppRoute.BATTLES ? loadLobbyTexts() : undefined);
  });
  return {
    path,
    element: <Page />,
    async loader(args) {
      await renewOnTheWay(args.request.url);
      // A redirect thrown here ends the loader, so a visitor who is turned away causes neither the
      // page's download nor its request for data.
      await guard?.(args);
      // Started before anything is awaited, so the code and the data travel side by side. The
      // promise never rejects, which lets a framed page leave it unawaited.
      const pageLoaded = preload();
      // Not awaited either; the catch keeps a failed request from becoming an unhandled rejection.
      askAhead?.(args.params).catch(() => {});
      // A page and what stands around it download side by side.
      await (isFramed ? Promise.all([privateArea.preload(), pageFrame.preload()]) : pageLoaded);
      return null;
    },
  };
}

/**
 * Shared by the private pages and the previews, so a preview needs a session too.
 */
const FRAMED = { guard: privateGuard, isFramed: true };

/** Developers look there for a control before they build one, and journeys try them there. */
const HAS_CONTROLS_PAGE = import.meta.env.DEV || import.meta.env.QUELLORS_CONTROLS_PAGE === "true";

/**
 * Nesting decides what surrounds a page: the arena is in the private area but outside the frame.
 * The parent routes have no loader, so a page added among the private ones must bring its own
 * guard. The order of siblings does not matter here, since the router ranks matches by how
 * specific they are and the star comes last.
 */
export const routes: RouteObject[] = [
  {
    element: <Root />,
    errorElement: <RouteError />,
    children: [
      page(AppRoute.ERROR, () => import("./pages/ErrorPage")),
      ...PUBLIC_PAGES.map(([path, load]) =>
        page(path, load, {
          guard: publicGuard,
          askAhead: path === AppRoute.LOGIN ? undefined : loadAuthService,
        }),
      ),
      ...(IS_PHONE_APP ? PHONE_APP_REDIRECTS.map((path) => ({ path, loader: toBattles })) : []),
      {
        element: <privateArea.Page />,
        children: [
          {
            element: <pageFrame.Page />,
            children: [
              ...PRIVATE_PAGES.map(([path, load, askAhead]) => page(path, load, { ...FRAMED, askAhead })),
              ...(HAS_CONTROLS_PAGE ? previews : []).map(([name, load]) =>
                page(`/controls/${name}`, load, FRAMED),
              ),
            ],
          },
          page(AppRoute.ARENA, () => import("../battles/arena/ArenaPage"), { guard: arenaGuard }),
        ],
      },
      { path: "/", loader: toBattles },
      ...(HAS_CONTROLS_PAGE ? [page("/controls", () => import("./controls/ControlsPage"))] : []),
      { path: "*", element: <main /> },
    ],
  },
];
