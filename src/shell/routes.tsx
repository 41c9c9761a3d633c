import { lazy } from "react";
import type { LoaderFunctionArgs, RouteObject } from "react-router";
import { orReload } from "../core/orReload";
import { AppRoute } from "../core/routes";
import { IS_PHONE_APP } from "../settings";
import { privateGuard, publicGuard, toBattles } from "./guards";
import { lazyPage, withTexts } from "./lazyPage";
import { Root, RouteError } from "./Root";

const PUBLIC_PAGES: [AppRoute, string][] = [
  [AppRoute.LOGIN, "auth/LoginPage"],
  [AppRoute.FORGOT_PASSWORD, "auth/ForgotPasswordPage"],
  [AppRoute.FORGOT_PASSWORD_LINK, "auth/ForgotPasswordLinkPage"],
  [AppRoute.CREATE_NEW_PASSWORD, "auth/CreateNewPasswordPage"],
  [AppRoute.CREATE_NEW_PASSWORD_RESULT, "auth/CreateNewPasswordResultPage"],
  [AppRoute.SIGNUP, "auth/SignUpPage"],
  [AppRoute.REGISTER, "auth/SignUpPage"],
  [AppRoute.VERIFY_ACCOUNT, "auth/VerifyAccountPage"],
  [AppRoute.SOCIAL_CALLBACK, "auth/SocialCallbackPage"],
  [AppRoute.SERVICE_ERROR, "shell/pages/ServiceErrorPage"],
];

const PRIVATE_PAGES: [AppRoute, string][] = [
  [AppRoute.BATTLES, "battles/BattlesPage"],
  [AppRoute.BATTLES_HISTORY, "battles/history/BattlesHistoryPage"],
  [AppRoute.BATTLE_DETAIL, "battles/detail/BattleDetailPage"],
  [AppRoute.ACCOUNT_SETTINGS, "account/settings/AccountSettingsPage"],
  [AppRoute.PROFILE, "account/profile/ProfilePage"],
  [AppRoute.CUSTOMER_SUPPORT, "account/support/CustomerSupportPage"],
  [AppRoute.LEADERBOARD, "community/CommunityHubPage"],
  [AppRoute.NOTIFICATIONS, "account/notifications/NotificationsPage"],
  [AppRoute.POINTS_AND_REWARDS, "account/points/PointsAndRewardsPage"],
  [AppRoute.TRAINING_CAMP, "training/TrainingCampPage"],
  [AppRoute.TRAINING_CAMP_PRACTICE, "training/practice/ProvingGroundsPage"],
  [AppRoute.TRAINING_CAMP_VIDEOS, "training/videos/TrainingVideosPage"],
  [AppRoute.TRAINING_CAMP_MARKET_ANALYSIS, "training/analysis/MarketAnalysisPage"],
  [AppRoute.COMMUNITY, "community/CommunityHubPage"],
  [AppRoute.COMMUNITY_CREATE, "community/create/CreateTopicPage"],
  [AppRoute.COMMUNITY_LEADERBOARD, "community/leaderboard/CommunityLeaderboardPage"],
  [AppRoute.COMMUNITY_TOPIC, "community/topic/CommunityTopicPage"],
  [AppRoute.COMMUNITY_USER_PROFILE, "community/profile/CommunityUserProfilePage"],
  [AppRoute.COMMUNITY_HASHTAG, "community/CommunityHubPage"],
];

/** Pages that the phone app leaves out. On the web no page serves them either. */
const PHONE_APP_REDIRECTS = [AppRoute.WELCOME, AppRoute.WALLET, AppRoute.CREATE_BATTLE];

const loadPrivateArea = () => import("./PrivateArea");
const PrivateArea = lazy(() => orReload(loadPrivateArea()));

const loadPageFrame = () => withTexts(import("./PageFrame/PageFrame"));
const PageFrame = lazy(() => orReload(loadPageFrame()));

type Guard = (args: LoaderFunctionArgs) => Promise<null>;

function page(path: string, file: string, guard?: Guard): RouteObject {
  const { Page, preload } = lazyPage(file);
  return {
    path,
    element: <Page />,
    async loader(args) {
      await guard?.(args);
      preload();
      return null;
    },
  };
}

/** A page and what stands around it download side by side. */
const framedPageGuard: Guard = async (args) => {
  await privateGuard(args);
  Promise.all([loadPrivateArea(), loadPageFrame()]).catch(() => {});
  return null;
};

/** Developers look there for a control before they build one, and journeys try them there. */
const HAS_CONTROLS_PAGE = import.meta.env.DEV || import.meta.env.QUELLORS_CONTROLS_PAGE === "true";

/** Every shared control in its states. */
function controlsPage(): RouteObject {
  const ControlsPage = lazy(async () => {
    const { ControlsPage: Page } = await withTexts(import("../ui/ControlsPage"));
    return { default: Page };
  });
  return { path: "/controls", element: <ControlsPage /> };
}

export const routes: RouteObject[] = [
  {
    element: <Root />,
    errorElement: <RouteError />,
    // Blank until the stored session has been read.
    hydrateFallbackElement: <span hidden />,
    children: [
      page(AppRoute.ERROR, "shell/pages/ErrorPage"),
      ...PUBLIC_PAGES.map(([path, file]) => page(path, file, publicGuard)),
      ...(IS_PHONE_APP ? PHONE_APP_REDIRECTS.map((path) => ({ path, loader: toBattles })) : []),
      {
        element: <PrivateArea />,
        children: [
          {
            element: <PageFrame />,
            children: PRIVATE_PAGES.map(([path, file]) => page(path, file, framedPageGuard)),
          },
          page(AppRoute.ARENA, "battles/arena/ArenaPage", privateGuard),
        ],
      },
      { path: "/", loader: toBattles },
      ...(HAS_CONTROLS_PAGE ? [controlsPage()] : []),
      { path: "*", element: null },
    ],
  },
];
