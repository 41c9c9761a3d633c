import { Focusable, Tooltip, TooltipTrigger } from "react-aria-components/Tooltip";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { useMenu } from "../menuStore";
import type { MenuEntry } from "./menuEntries";

const TOOLTIP_DELAY_MS = 800;

/** One entry: a link where it leads to a page, else a button. */
export function MenuItem({ entry, isActive }: { entry: MenuEntry; isActive: boolean }) {
  const { t } = useTranslation();
  const closeMenu = useMenu((menu) => menu.closeMenu);
  const { icon: Icon, href, labelKey, tooltipKey, onSelect } = entry;
  const content = (
    <>
      <Icon className="icon" aria-hidden />
      <span className="side-menu__label">{t(labelKey)}</span>
    </>
  );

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
  return (
    <TooltipTrigger delay={TOOLTIP_DELAY_MS} isDisabled={!tooltipKey}>
      <Focusable>
        <Link
          className="side-menu__item"
          to={href}
          aria-current={isActive ? "page" : undefined}
          onClick={select}
        >
          {content}
        </Link>
      </Focusable>
      <Tooltip className="tooltip" placement="right" offset={8}>
        {tooltipKey && t(tooltipKey)}
      </Tooltip>
    </TooltipTrigger>
  );
}
