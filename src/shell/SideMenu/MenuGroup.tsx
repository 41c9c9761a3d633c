/*
 * Renders a menu entry as a button that unfolds a list of links, one for each tab of the entry's
 * page. The parent owns the open state and learns of presses through onToggle, while the marked
 * tab is read from the address.
 */
import { ChevronDown } from "lucide-react";
import { useId } from "react";
import { useTranslation } from "react-i18next";
import { Link, useLocation } from "react-router";
import { useMenu } from "../menuStore";
import type { MenuGroup as MenuGroupEntry } from "./menuEntries";
import "./SideMenu.css";

interface MenuGroupProps {
  group: MenuGroupEntry;
  isActive: boolean;
  /**
   * Comes from the parent, which can so keep one group open at a time.
   */
  isOpen: boolean;
  onToggle: () => void;
}

/** An entry that unfolds into the tabs of its page. */
export function MenuGroup({ group, isActive, isOpen, onToggle }: MenuGroupProps) {
  const { t } = useTranslation();
  const { pathname, search } = useLocation();
  const closeMenu = useMenu((menu) => menu.closeMenu);
  // Unique for each group on the page. The button names it in aria-controls only while the list is
  // rendered, as the id would otherwise point at nothing.
  const listId = useId();
  const { icon: Icon, href, labelKey, tabs } = group;
  // The tab counts only on the group's own page. With "?tab=x" at href it is "x"; on another path
  // with the same query it is null, and no link is marked. The same holds at href without a tab.
  const currentTab = pathname === href ? new URLSearchParams(search).get("tab") : null;

  return (
    <>
      <button
        type="button"
        className="side-menu__item"
        aria-current={isActive || undefined}
        aria-expanded={isOpen}
        aria-controls={isOpen ? listId : undefined}
        onClick={onToggle}
      >
        <Icon className="icon" aria-hidden />
        <span className="side-menu__label">{t(labelKey)}</span>
        <ChevronDown className="icon side-menu__end side-menu__chevron" aria-hidden />
      </button>
      {isOpen && (
        <ul id={listId} className="side-menu__group">
          {tabs.map(({ tab, labelKey: tabLabelKey }) => (
            <li key={tab}>
              <Link
                className="side-menu__item side-menu__item--inner"
                to={`${href}?tab=${tab}`}
                aria-current={currentTab === tab ? "page" : undefined}
                onClick={closeMenu}
              >
                {t(tabLabelKey)}
              </Link>
            </li>
          ))}
        </ul>
      )}
    </>
  );
}
