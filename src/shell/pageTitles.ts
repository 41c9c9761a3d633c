/*
 * Gives a path two names: an English title for the browser's tab and a translated heading for the
 * app header. Both come from tables keyed by the exact path, with a fallback for paths that have
 * no entry. The heading also matches patterns, for addresses that carry an id.
 */
import { useTranslation } from "react-i18next";
import { matchPath, useLocation } from "react-router";
import { AppRoute } from "../core/routes";

/** Names of the browser's tab, in English whatever the language. */
const PAGE_TITLES: Record<string, string> = {
  [AppRoute.LOGIN]: "Quellors | Login to your Quellors account",
  [AppRoute.SIGNUP]: "Quellors | Sign Up | Create Quellors account",
  [AppRoute.FORGOT_PASSWORD]: "Quellors | Forgot Password",
  [AppRoute.FORGOT_PASSWORD_LINK]: "Quellors | Password Reset Link Sent",
  [AppRoute.CREATE_NEW_PASSWORD]: "Quellors | Create New Password",
  [AppRoute.CREATE_NEW_PASSWORD_RESULT]: "Quellors | Password Reset Complete",
  [AppRoute.VERIFY_ACCOUNT]: "Quellors | Verify Account",
  [AppRoute.SOCIAL_CALLBACK]: "Quellors | Social Login",
};

/**
 * The lookup is exact, so /battles/42 gets the dashboard title like any other path without an
 * entry.
 */
export function pageTitle(pathname: string): string {
  return PAGE_TITLES[pathname] ?? "Quellors | Dashboard";
}

/**
 * The const assertion keeps the values literal, so headerTitleKey returns a union of known keys
 * and not a plain string.
 */
const HEADER_TITLES = {
  [AppRoute.PROFILE]: "header.profilePage",
  [AppRoute.BATTLES]: "header.battlesPage",
  [AppRoute.CREATE_BATTLE]: "header.createBattlePage",
  [AppRoute.BATTLES_HISTORY]: "header.battlesHistory",
  [AppRoute.DASHBOARD]: "header.dashboardPage",
  [AppRoute.WALLET]: "header.wallet",
  "/familia": "header.familiaPage",
  [AppRoute.COMMUNITY]: "header.communityPage",
  "/training": "header.trainingPage",
  [AppRoute.ACCOUNT_SETTINGS]: "header.settingsPage",
  [AppRoute.CUSTOMER_SUPPORT]: "header.supportPage",
} as const;

/** The catalogue key of a page's heading in the app header; none on a member's page. */
export function headerTitleKey(pathname: string) {
  // Comes first, or a member's page would fall through to the welcome heading.
  if (matchPath(AppRoute.USER_PROFILE, pathname)) return undefined;
  if (pathname in HEADER_TITLES) return HEADER_TITLES[pathname as keyof typeof HEADER_TITLES];
  // /battles/42 gets this far and takes the battles heading. /battles/create-battle was answered
  // by the table, which is why the table is asked before the pattern.
  return matchPath(AppRoute.BATTLE_DETAIL, pathname) ? "header.battlesPage" : "header.welcome";
}

export function useHeaderTitle(): string {
  const { t } = useTranslation();
  const key = headerTitleKey(useLocation().pathname);
  return key ? t(key) : "";
}
