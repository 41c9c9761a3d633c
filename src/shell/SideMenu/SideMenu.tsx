/*
 * Draws the side menu and works out when it is expanded, which entry is active and which group is
 * unfolded. Open, hovered and pinned come from the menu store, shared with the rest of the shell;
 * the unfolded group and the language list are local state. On phones the container gets the
 * drawer's props, on wide windows those that follow pointer and keyboard. The entries come from
 * tables, filtered for the device, and are rendered by the item and group components.
 */
import { LogOut, Moon, Pin, PinOff } from "lucide-react";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useLocation } from "react-router";
import { logout } from "../../core/session/session";
import { useBattleViewStore } from "../../core/stores/battleViewStore";
import { useTheme } from "../../core/stores/themeStore";
import { useEventOutside } from "../../core/useEventOutside";
import { useIsMobile } from "../../core/useIsMobile";
import { IS_PHONE_APP } from "../../settings";
import { IconButton } from "../../ui/IconButton/IconButton";
import { Switch } from "../../ui/Switch/Switch";
import { useMenu } from "../menuStore";
import { LanguageMenu } from "./LanguageMenu";
import { MenuGroup } from "./MenuGroup";
import { MenuItem } from "./MenuItem";
import {
  activeMenuKey,
  type MenuEntry,
  type MenuItemKey,
  PHONE_ACCOUNT_ITEMS,
  PHONE_HIDDEN_MENU_KEYS,
  SIDE_MENU_ITEMS,
  SIDE_MENU_SECONDARY_ITEMS,
} from "./menuEntries";
import { RankBadge } from "./RankBadge";
import "./SideMenu.css";
import { useDrawer } from "./useDrawer";
import { useExpandUnder } from "./useExpandUnder";

/**
 * On wide windows a rail of icons that expands over the page under the pointer or the
 * keyboard, and beside the page when pinned. On phones a drawer.
 */
export function SideMenu() {
  const { t } = useTranslation();
  const menu = useRef<HTMLDivElement>(null);
  const isMobile = useIsMobile();
  const { isOpen, isHovered, autoCollapseDisabled, openMenu, closeMenu, setHovered } = useMenu();
  const { theme, toggleTheme } = useTheme();
  const { pathname } = useLocation();
  const isMissionsTab = useBattleViewStore(({ battleTab }) => battleTab === "missions");
  // One key rather than a flag for each group, so unfolding one folds the other. It survives a
  // collapse of the rail, and the same group is unfolded when the rail expands again.
  const [openGroup, setOpenGroup] = useState<MenuItemKey | null>(null);
  const [isLanguageListOpen, setIsLanguageListOpen] = useState(false);
  // Both hooks are called in both layouts, as hooks must be; only the props of the fitting one are
  // spread on the container.
  const drawer = useDrawer(menu, isMobile && isOpen, closeMenu);
  const expandUnder = useExpandUnder(setHovered);
  // On wide windows a press outside closes a menu that was opened by a press. Pinning and hovering
  // are separate flags, and do not switch this on.
  useEventOutside("pointerdown", menu, !isMobile && isOpen, closeMenu);

  // Open is enough in either layout; the other three count on wide windows only. The language list
  // is among them because its popover lies outside the rail: the pointer leaves the rail to reach
  // it, and the rail would collapse beneath the list.
  const isExpanded = isOpen || (!isMobile && (autoCollapseDisabled || isHovered || isLanguageListOpen));
  const activeKey = activeMenuKey(pathname, isMissionsTab);
  // An entry for the phone app alone needs that build, and a phone-sized window also drops the
  // entries in PHONE_HIDDEN_MENU_KEYS. The two tests are independent, so an entry must pass both.
  const entries = SIDE_MENU_ITEMS.filter(
    ({ key, phoneAppOnly }: MenuEntry) =>
      (!phoneAppOnly || IS_PHONE_APP) && !(isMobile && PHONE_HIDDEN_MENU_KEYS.has(key)),
  );

  function toggleGroup(key: MenuItemKey) {
    // A finger on the rail has not expanded it.
    if (!isExpanded) openMenu();
    // isExpanded is still the value of this render, even after openMenu. On a collapsed rail the
    // pressed group therefore unfolds, also when it was the remembered one; on an expanded menu a
    // second press folds it.
    setOpenGroup(openGroup === key && isExpanded ? null : key);
  }

  const classes = ["side-menu"];
  // Pinned comes with open on wide windows, but on a phone the pin alone does not expand the menu,
  // so the two classes are set separately.
  if (isExpanded) classes.push("side-menu--open");
  if (autoCollapseDisabled) classes.push("side-menu--pinned");

  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: both roles have a name.
    <div
      ref={menu}
      role={isMobile && isOpen ? "dialog" : "navigation"}
      className={classes.join(" ")}
      aria-label={t("bottomNav.menu")}
      tabIndex={-1}
      {...(isMobile ? drawer : expandUnder)}
    >
      <RankBadge />
      <div className="side-menu__heading">
        <h2>{t("menu.mainMenu")}</h2>
        {!isMobile && <PinToggle />}
      </div>
      {entries.map((entry) => (
        <MenuItem key={entry.key} entry={entry} isActive={entry.key === activeKey} />
      ))}
      <div className="side-menu__heading">
        <h2>{t("menu.account")}</h2>
      </div>
      {isMobile &&
        PHONE_ACCOUNT_ITEMS.map((entry) => (
          <MenuItem key={entry.key} entry={entry} isActive={entry.key === activeKey} />
        ))}
      {SIDE_MENU_SECONDARY_ITEMS.map((group) => (
        <MenuGroup
          key={group.key}
          group={group}
          isActive={group.key === activeKey}
          isOpen={isExpanded && openGroup === group.key}
          onToggle={() => toggleGroup(group.key)}
        />
      ))}
      <div className="side-menu__bottom">
        <LanguageMenu isOpen={isLanguageListOpen} onOpenChange={setIsLanguageListOpen} />
        <button type="button" className="side-menu__item" onClick={logout}>
          <LogOut className="icon icon--directional" aria-hidden />
          <span className="side-menu__label">{t("menu.logout")}</span>
        </button>
        <Switch className="side-menu__item" isSelected={theme === "dark"} onChange={toggleTheme}>
          <Moon className="icon" aria-hidden />
          <span className="side-menu__label">{t("menu.darkMode")}</span>
        </Switch>
      </div>
    </div>
  );
}

/**
 * Reads the pin from the menu store itself, so it needs no props. Icon and label name what a press
 * will do, while aria-pressed tells the present state.
 */
function PinToggle() {
  const { autoCollapseDisabled, toggleAutoCollapse } = useMenu();
  const Icon = autoCollapseDisabled ? PinOff : Pin;
  return (
    <IconButton
      className="side-menu__pin"
      label={autoCollapseDisabled ? "Unpin sidebar" : "Pin sidebar"}
      aria-pressed={autoCollapseDisabled}
      onPress={toggleAutoCollapse}
    >
      <Icon className="icon" aria-hidden />
    </IconButton>
  );
}
