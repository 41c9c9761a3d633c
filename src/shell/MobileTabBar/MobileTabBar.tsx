import { Crosshair, GraduationCap, Menu, Swords, Users } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link, useLocation } from "react-router";
import { AppRoute } from "../../core/routes";
import { useMenu } from "../menuStore";
import "./MobileTabBar.css";

/** A path may lie under several tabs: the last one has it. */
const TABS = [
  { path: AppRoute.BATTLES, labelKey: "bottomNav.battles", icon: Swords },
  { path: AppRoute.TRAINING_CAMP, labelKey: "bottomNav.education", icon: GraduationCap },
  { path: AppRoute.TRAINING_CAMP_PRACTICE, labelKey: "bottomNav.practice", icon: Crosshair },
  { path: AppRoute.COMMUNITY, labelKey: "bottomNav.community", icon: Users },
] as const;

export function MobileTabBar() {
  const { t } = useTranslation();
  const { pathname } = useLocation();
  const { isOpen, toggleMenu, closeMenu } = useMenu();
  const current = isOpen ? undefined : TABS.findLast(({ path }) => pathname.startsWith(path));
  return (
    <nav className="tab-bar">
      {TABS.map(({ path, labelKey, icon: Icon }) => (
        <Link
          key={path}
          className="tab-bar__item"
          to={path}
          aria-current={path === current?.path ? "page" : undefined}
          onClick={closeMenu}
        >
          <Icon className="icon" aria-hidden />
          <span className="tab-bar__label">{t(labelKey)}</span>
        </Link>
      ))}
      <button type="button" className="tab-bar__item" aria-expanded={isOpen} onClick={toggleMenu}>
        <Menu className="icon" aria-hidden />
        <span className="tab-bar__label">{t("bottomNav.menu")}</span>
      </button>
    </nav>
  );
}
