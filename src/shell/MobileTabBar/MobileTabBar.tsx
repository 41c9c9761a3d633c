/*
 * Draws the tab bar: links to four pages, a button that opens the arena and one that toggles the
 * menu. The path decides which tab is marked, unless the menu is open. The open state is shared
 * through the menu store, so the links can close a menu that covers the page.
 */
import { ChartCandlestick, Crosshair, GraduationCap, Menu, Swords, Users } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link, useLocation } from "react-router";
import { openArena } from "../../battles/arena/openArena";
import { AppRoute } from "../../core/routes";
import { useMenu } from "../menuStore";
import "./MobileTabBar.css";

/**
 * Kept apart from PAGES because the arena button stands between this tab and the others.
 */
const BATTLES = { path: AppRoute.BATTLES, labelKey: "bottomNav.battles", icon: Swords } as const;
/**
 * The order is that of the screen, and it also settles which tab is current. With practice before
 * education, findLast would end on education for a practice page.
 */
const PAGES = [
  { path: AppRoute.TRAINING_CAMP, labelKey: "bottomNav.education", icon: GraduationCap },
  { path: AppRoute.TRAINING_CAMP_PRACTICE, labelKey: "bottomNav.practice", icon: Crosshair },
  { path: AppRoute.COMMUNITY, labelKey: "bottomNav.community", icon: Users },
] as const;

type Tab = typeof BATTLES | (typeof PAGES)[number];

export function MobileTabBar() {
  const { t } = useTranslation();
  const { pathname } = useLocation();
  // While the menu is open, no page tab is marked; the menu button shows its state with
  // aria-expanded instead.
  const { isOpen, toggleMenu, closeMenu } = useMenu();
  // Practice lies under education: the last tab that fits has the page.
  const current = isOpen ? undefined : [BATTLES, ...PAGES].findLast(({ path }) => pathname.startsWith(path));

  // Closing the menu on a click matters most for the tab of the page one is already on, where the
  // path does not change.
  const pageTab = ({ path, labelKey, icon: Icon }: Tab) => (
    <Link
      key={path}
      className="tab-bar__item"
      to={path}
      aria-current={path === current?.path ? "page" : undefined}
      onClick={closeMenu}
    >
      <Icon className="icon" aria-hidden />
      <span>{t(labelKey)}</span>
    </Link>
  );

  return (
    <nav className="tab-bar">
      {pageTab(BATTLES)}
      <button type="button" className="tab-bar__item" onClick={() => void openArena()}>
        <ChartCandlestick className="icon" aria-hidden />
        <span>{t("bottomNav.arena")}</span>
      </button>
      {PAGES.map(pageTab)}
      <button type="button" className="tab-bar__item" aria-expanded={isOpen} onClick={toggleMenu}>
        <Menu className="icon" aria-hidden />
        <span>{t("bottomNav.menu")}</span>
      </button>
    </nav>
  );
}
