/*
 * Draws three tabs that switch the hub's panel, the first of which doubles as the button of a menu
 * of feed kinds. Panel and kind live in the hub store, while only the menu's openness is local. A
 * press on a tab goes through choose, and one in the menu through chooseKind, which leaves the
 * panel alone.
 */
import { useRef, useState } from "react";
import { Button as TabButton } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { useEscape } from "../../core/useEscape";
import { useEventOutside } from "../../core/useEventOutside";
import { FEED_KINDS } from "./feedKinds";
import { chooseKind, type HubState, type HubStore, useHub } from "./hubState";
import "../CommunityHubPage.css";

const PANELS = [
  ["foryou", "community.community.topCreators"],
  ["top", "community.community.topTraders"],
] as const;

/** On a phone: the feed with the menu of its kinds, the creators, the traders. */
export function PhoneTabs({ hub }: { hub: HubStore }) {
  const { t } = useTranslation();
  const panel = useHub(hub, (state) => state.panel);
  const current = useHub(hub, (state) => state.kind);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Spans the tabs as well as the menu. Were it the menu alone, a pointerdown on the first tab
  // would count as outside and close the menu, and the press that follows would open it again.
  const tabs = useRef<HTMLDivElement>(null);
  const closeMenu = () => setIsMenuOpen(false);
  useEventOutside("pointerdown", tabs, isMenuOpen, closeMenu);
  useEscape(isMenuOpen, closeMenu);

  const choose = (next: HubState["panel"]) => {
    // The menu opens only from a press on "discover" while that panel already shows. Coming from
    // "top", the first press just returns to the feed, the second opens the menu and the third
    // closes it.
    setIsMenuOpen(next === "discover" && panel === "discover" && !isMenuOpen);
    hub.setState({ panel: next });
  };
  // The props that the three tabs share; "discover" adds aria-expanded for its menu.
  const state = (name: HubState["panel"]) => ({
    className: "tabs__tab",
    "aria-pressed": panel === name,
    "data-selected": panel === name || undefined,
    onPress: () => choose(name),
  });

  return (
    <div ref={tabs} className="community__phone-tabs">
      <div className="tabs">
        <TabButton {...state("discover")} aria-expanded={isMenuOpen}>
          {t(FEED_KINDS.find(([kind]) => kind === current)?.[1] ?? "community.community.new")} ▾
        </TabButton>
        {PANELS.map(([name, label]) => (
          <TabButton key={name} {...state(name)}>
            {t(label)}
          </TabButton>
        ))}
      </div>
      {isMenuOpen && (
        <div className="popover community__kind-menu">
          {FEED_KINDS.map(([kind, label, Icon]) => (
            <TabButton
              key={kind}
              className="menu__item"
              aria-pressed={kind === current}
              data-selected={kind === current || undefined}
              onPress={() => {
                chooseKind(hub, kind);
                closeMenu();
              }}
            >
              <Icon className="icon" />
              {t(label)}
            </TabButton>
          ))}
        </div>
      )}
    </div>
  );
}
