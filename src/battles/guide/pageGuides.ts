/*
 * Pairs page paths with title keys and configured video ids, and finds the guide for the current
 * path.
 */
import { matchPath } from "react-router";
import { AppRoute } from "../../core/routes";
import { PAGE_GUIDE_VIDEO_IDS } from "../../settings";

/**
 * The order matters: the video ids are matched by index, so a new entry in the middle would shift
 * the videos of all later pages.
 */
const TITLE_KEYS = [
  [AppRoute.WELCOME, "header.welcomePageGuide"],
  [AppRoute.ACCOUNT_SETTINGS, "header.settingsPageGuide"],
  [AppRoute.PROFILE, "header.profilePageGuide"],
  [AppRoute.POINTS_AND_REWARDS, "header.rewardsPageGuide"],
  [AppRoute.BATTLES, "header.battlesPageGuide"],
  ["/arena/:id", "header.arenaPageGuide"],
  [AppRoute.WALLET, "header.walletPageGuide"],
  [AppRoute.CREATE_BATTLE, "header.createBattlePageGuide"],
] as const;

/** The videos that explain a page, by the page's path. */
export const PAGE_GUIDES = TITLE_KEYS.map(([path, titleKey], index) => ({
  path,
  titleKey,
  videoId: PAGE_GUIDE_VIDEO_IDS[index] ?? "",
}));

/**
 * An empty video id is skipped, and `matchPath` needs the whole path to fit, so "/battles/42" does
 * not get the guide of "/battles".
 */
export function findPageGuide(pathname: string) {
  return PAGE_GUIDES.find(({ path, videoId }) => videoId && matchPath(path, pathname));
}
