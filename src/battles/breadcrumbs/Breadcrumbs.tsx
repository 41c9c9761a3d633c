/*
 * Draws the trail that `trailOf` works out for the current address. A crumb with a path becomes a
 * link with a separator after it; one without is the current page. Names are isolated with `bdi`,
 * so one written right to left does not disturb the text around it.
 */
import { useTranslation } from "react-i18next";
import { Link, useLocation } from "react-router";
import type { BattleStatus } from "../../core/api/enums";
import { trailOf } from "./trail";
import "./Breadcrumbs.css";

interface BreadcrumbsProps {
  /** Names to show in place of path segments, such as a battle's name for its id. */
  dynamicNames?: Record<string, string>;
  /**
   * Without it a battle's page shows no link back to its list, only the crumbs after "battles".
   */
  battleStatus?: BattleStatus;
}

export function Breadcrumbs({ dynamicNames, battleStatus }: BreadcrumbsProps) {
  const { t } = useTranslation();
  const { pathname } = useLocation();

  return (
    <nav className="breadcrumbs">
      {trailOf(pathname, t, dynamicNames, battleStatus).map(({ label, path }) =>
        path ? (
          <span key={label} className="breadcrumbs__step">
            <Link to={path}>{label}</Link>
            <span aria-hidden>&gt;</span>
          </span>
        ) : (
          <span key={label} className="breadcrumbs__current" aria-current="page">
            <bdi>{label}</bdi>
          </span>
        ),
      )}
    </nav>
  );
}
