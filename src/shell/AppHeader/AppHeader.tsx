/*
 * Lays out the bar with the home link, the page's title, the online count and the user's entries,
 * choosing the parts by `useIsMobile` and the build's phone-app flag.
 */
import { Link } from "react-router";
import { AppRoute } from "../../core/routes";
import { useIsMobile } from "../../core/useIsMobile";
import { IS_PHONE_APP } from "../../settings";
import { Logo } from "../../ui/Logo/Logo";
import { NotificationsBell } from "../NotificationsPanel/NotificationsBell";
import { useHeaderTitle } from "../pageTitles";
import "./AppHeader.css";
import { OnlineTraders } from "./OnlineTraders";
import { ProfileLink } from "./ProfileLink";

export function AppHeader({ inert }: { inert: boolean }) {
  // On mobile the count goes, and the bell and profile link stay only in the phone app. An empty
  // title leaves out the heading altogether.
  const isMobile = useIsMobile();
  const title = useHeaderTitle();
  return (
    <header className="app-header" inert={inert}>
      <Link to={AppRoute.BATTLES} className="app-header__home">
        <Logo className="app-header__logo" />
      </Link>
      {title && <h1 className="app-header__title">{title}</h1>}
      {!isMobile && <OnlineTraders />}
      {(!isMobile || IS_PHONE_APP) && (
        <div className="app-header__end">
          <NotificationsBell />
          <ProfileLink />
        </div>
      )}
    </header>
  );
}
