/*
 * Derives breadcrumbs from a path. Each segment becomes a crumb that links to the path up to it,
 * except the last, which is the page itself. Paths under "battles" are then reshaped: the first
 * crumb is dropped, or kept and followed by the battle's list when the page is a battle's and its
 * status is known.
 */
import type { TFunction } from "i18next";
import { BattleStatus } from "../../core/api/enums";
import { AppRoute } from "../../core/routes";

interface Crumb {
  label: string;
  /** Where the crumb leads; the last one, the page itself, leads nowhere. */
  path?: string;
}

/** The crumbs of a path, one for each segment. A battle's page also names the list the battle is in. */
export function trailOf(
  pathname: string,
  t: TFunction,
  names: Record<string, string> = {},
  battleStatus?: BattleStatus,
): Crumb[] {
  // Leading, trailing and doubled slashes give empty strings, which are dropped:
  // "/profile/user/42/" has three segments.
  const segments = pathname.split("/").filter(Boolean);
  const labels = pageLabels(t);
  const crumbs = segments.map((segment, index): Crumb => {
    const path = `/${segments.slice(0, index + 1).join("/")}`;
    // The caller's names are looked up by segment, page labels by the whole path so far. A given
    // name wins, and a segment with neither stands for itself.
    const label = names[segment] ?? labels[path] ?? segment;
    return index === segments.length - 1 ? { label } : { label, path };
  });

  if (segments[0] !== "battles") return crumbs;
  const [battles, ...rest] = crumbs;
  // A second segment with a page label of its own, such as "create-battle", is not a battle's id.
  const isBattlePage = rest.length > 0 && !(`/battles/${segments[1]}` in labels);
  // "/battles/42" with an active battle gives battles, active battles and 42; without a status
  // just 42; "/battles" alone gives nothing.
  return battles && isBattlePage && battleStatus ? [battles, battleList(battleStatus, t), ...rest] : rest;
}

function pageLabels(t: TFunction): Record<string, string> {
  return {
    [AppRoute.BATTLES]: t("header.battlesPage"),
    [AppRoute.CREATE_BATTLE]: t("header.createBattlePage"),
    [AppRoute.BATTLES_HISTORY]: t("header.battlesHistory"),
    [AppRoute.PROFILE]: t("profile.title"),
    [AppRoute.POINTS_AND_REWARDS]: t("pointsRewards.title"),
  };
}

function battleList(status: BattleStatus, t: TFunction): Crumb {
  switch (status) {
    case BattleStatus.ACTIVE:
      return { label: t("battles.activeBattles", "Active Battles"), path: AppRoute.BATTLES };
    case BattleStatus.UPCOMING:
      return { label: t("battles.upcomingBattles", "Upcoming Battles"), path: AppRoute.BATTLES };
    // Whatever is neither active nor upcoming belongs to the history.
    default:
      return { label: t("battleHistoryCard.title"), path: AppRoute.BATTLES_HISTORY };
  }
}
