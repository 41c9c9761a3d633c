/*
 * Renders the header's link to the profile page from two sources, the session's user and the
 * settings profile; the profile decides the name once it is loaded.
 */
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { useSettingsProfile } from "../../core/api/account/accountQueries";
import { AppRoute } from "../../core/routes";
import { useSessionStore } from "../../core/session/sessionStore";
import { Avatar } from "../../ui/Avatar/Avatar";
import "./AppHeader.css";

const USERNAME_DISPLAY_LENGTH = 10;

function shortenUsername(name: string): string {
  // Ten characters stay whole, while the eleven of "alexandria1" become "alexandria…"; the link's
  // title keeps the full name.
  return name.length > USERNAME_DISPLAY_LENGTH ? `${name.slice(0, USERNAME_DISPLAY_LENGTH)}…` : name;
}

/** The session knows the name before the profile has come, so that the header does not move. */
export function ProfileLink() {
  const { t } = useTranslation();
  const user = useSessionStore((session) => session.user);
  const { data: profile } = useSettingsProfile();
  const username = profile ? profile.username : user?.username;
  // An empty username falls through as well, which `??` would let stand as a blank link.
  const name = username || "User";
  return (
    <Link to={AppRoute.PROFILE} className="app-header__profile" title={name}>
      <Avatar url={profile?.avatarUrl} name={username || profile?.email || user?.email || "U"} alt="" />
      <span className="visually-hidden">{t("menu.profile")}</span>
      <bdi>{shortenUsername(name)}</bdi>
    </Link>
  );
}
