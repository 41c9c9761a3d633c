/*
 * Lists the entries of the side menu and of its phone variant as typed data, and decides which
 * entry a page counts under. Battles and missions share one route, so the tab held in the battle
 * view store is what tells them apart: pressing either entry adjusts that tab through its handler,
 * and activeMenuKey takes the same distinction as a flag. Entries without an address act through
 * their handler alone.
 */
import type { ParseKeys } from "i18next";
import {
  Bell,
  CircleUserRound,
  Gift,
  GraduationCap,
  LifeBuoy,
  type LucideIcon,
  Settings,
  Swords,
  Target,
  Ticket,
  Trophy,
  Users,
} from "lucide-react";
import { AppRoute } from "../../core/routes";
import { openJoinBattlesSite, openMissions } from "../../core/session/authRelay";
import { useBattleViewStore } from "../../core/stores/battleViewStore";

/**
 * A closed set of names, so a mistyped key in the lists, the hidden set or the path table fails to
 * compile.
 */
export type MenuItemKey =
  | "battles"
  | "missions"
  | "join-battles"
  | "join-missions"
  | "training"
  | "community"
  | "rewards-center"
  | "profile"
  | "notifications"
  | "settings"
  | "support";

export interface MenuEntry {
  key: MenuItemKey;
  labelKey: ParseKeys;
  tooltipKey?: ParseKeys;
  icon: LucideIcon;
  /** Where the entry leads. */
  href?: AppRoute;
  /** What else a press does. */
  onSelect?: () => void;
  /**
   * Set here on the two entries that have a handler but no address.
   */
  phoneAppOnly?: boolean;
}

/**
 * Narrows the optional address to a required one: a group always has a page for its tabs to belong
 * to.
 */
export interface MenuGroup extends MenuEntry {
  href: AppRoute;
  /** The tabs of its page. */
  tabs: { tab: string; labelKey: ParseKeys }[];
}

/** Missions are a tab of the battles page, with an entry of their own. */
function showMissions() {
  // The address is the same as that of battles, so without this the press would leave whichever
  // battle tab was chosen last.
  useBattleViewStore.getState().setBattleTab("missions");
}

/**
 * Undoes only the missions tab. With "missions" in the store a press on battles gives
 * "all-upcoming", while any other tab the user had chosen is kept.
 */
function leaveMissions() {
  const { battleTab, setBattleTab } = useBattleViewStore.getState();
  if (battleTab === "missions") setBattleTab("all-upcoming");
}

/**
 * The const assertion keeps each key as a literal type, while satisfies still checks every entry
 * against MenuEntry.
 */
export const SIDE_MENU_ITEMS = [
  {
    key: "battles",
    labelKey: "menu.battles",
    tooltipKey: "menu.battlesTooltip",
    icon: Swords,
    href: AppRoute.BATTLES,
    onSelect: leaveMissions,
  },
  {
    key: "join-battles",
    labelKey: "menu.joinBattles",
    icon: Ticket,
    onSelect: openJoinBattlesSite,
    phoneAppOnly: true,
  },
  {
    key: "missions",
    labelKey: "menu.missions",
    tooltipKey: "menu.missionsTooltip",
    icon: Target,
    href: AppRoute.BATTLES,
    onSelect: showMissions,
  },
  {
    key: "join-missions",
    labelKey: "menu.joinMissions",
    icon: Trophy,
    onSelect: openMissions,
    phoneAppOnly: true,
  },
  {
    key: "training",
    labelKey: "menu.training",
    tooltipKey: "menu.trainingTooltip",
    icon: GraduationCap,
    href: AppRoute.TRAINING_CAMP,
  },
  {
    key: "community",
    labelKey: "menu.community",
    tooltipKey: "menu.communityTooltip",
    icon: Users,
    href: AppRoute.COMMUNITY,
  },
  {
    key: "rewards-center",
    labelKey: "menu.rewardsCenter",
    tooltipKey: "menu.rewardsCenterTooltip",
    icon: Gift,
    href: AppRoute.POINTS_AND_REWARDS,
  },
] as const satisfies MenuEntry[];

/** The phone's tab bar has these. */
export const PHONE_HIDDEN_MENU_KEYS: ReadonlySet<MenuItemKey> = new Set(["battles", "training", "community"]);

/** On wide windows the header has these. */
export const PHONE_ACCOUNT_ITEMS = [
  { key: "profile", labelKey: "menu.profile", icon: CircleUserRound, href: AppRoute.PROFILE },
  { key: "notifications", labelKey: "menu.notification", icon: Bell, href: AppRoute.NOTIFICATIONS },
] as const satisfies MenuEntry[];

export const SIDE_MENU_SECONDARY_ITEMS = [
  {
    key: "settings",
    labelKey: "menu.settings",
    icon: Settings,
    href: AppRoute.ACCOUNT_SETTINGS,
    tabs: [
      { tab: "security", labelKey: "accountSettings.security" },
      { tab: "notifications", labelKey: "accountSettings.notifications" },
      { tab: "referral", labelKey: "accountSettings.referral.title" },
    ],
  },
  {
    key: "support",
    labelKey: "menu.support",
    icon: LifeBuoy,
    href: AppRoute.CUSTOMER_SUPPORT,
    tabs: [
      { tab: "request-history", labelKey: "customerSupport.requestHistory" },
      { tab: "faq", labelKey: "customerSupport.faq" },
    ],
  },
] as const satisfies MenuGroup[];

/**
 * Searched from the top, and the first path that the address starts with wins. A route that begins
 * with another route's path would have to stand before it. Two paths may share a key, as the
 * wallet does with the profile.
 */
const SECTIONS: [path: AppRoute, key: MenuItemKey][] = [
  [AppRoute.BATTLES, "battles"],
  [AppRoute.ACCOUNT_SETTINGS, "settings"],
  [AppRoute.PROFILE, "profile"],
  [AppRoute.WALLET, "profile"],
  [AppRoute.NOTIFICATIONS, "notifications"],
  [AppRoute.CUSTOMER_SUPPORT, "support"],
  [AppRoute.TRAINING_CAMP, "training"],
  [AppRoute.COMMUNITY, "community"],
  [AppRoute.POINTS_AND_REWARDS, "rewards-center"],
];

/** The entry under which a page stands. */
export function activeMenuKey(pathname: string, isMissionsTab: boolean): MenuItemKey | undefined {
  // Needs the exact path: a deeper address under battles falls through to "battles" even while the
  // missions tab is set. An address that matches no section gives undefined.
  if (pathname === AppRoute.BATTLES && isMissionsTab) return "missions";
  return SECTIONS.find(([path]) => pathname.startsWith(path))?.[1];
}
