/*
 * Renders one entry of the side menu as a button or a link, and wraps the link in a lazily loaded
 * tooltip where there is a text for it and the window is not a phone's.
 */
import { Suspense } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { lazyPart } from "../../core/lazyPart";
import { useIsMobile } from "../../core/useIsMobile";
import { useMenu } from "../menuStore";
import type { MenuEntry } from "./menuEntries";
import "./SideMenu.css";

// A finger can't hover, so that phones do without its code.
const EntryTooltip = lazyPart(() => import("./EntryTooltip"));

/** One entry: a link where it leads to a page, else a button. */
export function MenuItem({ entry, isActive }: { entry: MenuEntry; isActive: boolean }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  const closeMenu = useMenu((menu) => menu.closeMenu);
  const { icon: Icon, href, labelKey, tooltipKey, onSelect } = entry;
  const content = (
    <>
      <Icon className="icon" aria-hidden />
      <span className="side-menu__label">{t(labelKey)}</span>
    </>
  );

  // Shared by button and link. For a link it runs before the router navigates, so the menu closes
  // even when the page stays the same.
  function select() {
    onSelect?.();
    closeMenu();
  }

  if (!href) {
    return (
      <button type="button" className="side-menu__item" onClick={select}>
        {content}
      </button>
    );
  }
  const link = (
    <Link className="side-menu__item" to={href} aria-current={isActive ? "page" : undefined} onClick={select}>
      {content}
    </Link>
  );
  // Returning here keeps the tooltip's code from being requested at all.
  if (isMobile || !tooltipKey) return link;
  // The bare link is the fallback, so the entry is there and works while the tooltip loads.
  return (
    <Suspense fallback={link}>
      <EntryTooltip text={t(tooltipKey)}>{link}</EntryTooltip>
    </Suspense>
  );
}
