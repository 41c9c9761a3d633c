/*
 * Draws a member's card from the profile: picture, names, date of joining, country and the three
 * counts. It holds no state and loads nothing. The bio and whatever can be done about the member
 * are slots filled by the caller, which lets MyProfileHeader put an editor in place of the bio.
 */
import type { CSSProperties, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { CommunityProfile } from "../../core/api/community/types";
import { formatDate } from "../../core/format/date";
import { Avatar } from "../../ui/Avatar/Avatar";
import { CountryFlag } from "../../ui/CountryFlag/CountryFlag";
import { memberName } from "./memberName";
import "./MemberAbout.css";

interface MemberAboutProps {
  profile: CommunityProfile;
  /** What the member says of themselves. */
  bio?: ReactNode;
  /** What can be done about the member. */
  children?: ReactNode;
}

/** Who a member is. The line under the counts is shared out between those followed and those who follow. */
export function MemberAbout({ profile, bio, children }: MemberAboutProps) {
  const { t } = useTranslation();
  // The two counts are renamed because they are used both as figures and for the share.
  const { username, country, following_count: following, follower_count: followers } = profile;
  // Serves as the heading and for the avatar; the username follows on its own line with an "@".
  const name = memberName(profile);
  // Following 30 with 10 followers gives 30 / 40 = 0.75. With neither, the division would be 0 / 0
  // and give NaN, so the line is split in the middle.
  const share = following + followers > 0 ? following / (following + followers) : 0.5;
  return (
    <section className="member__about">
      <div className="member__name">
        <Avatar url={profile.avatar_url} name={name} alt="" />
        <div>
          <h1>
            <bdi>{name}</bdi>
          </h1>
          <p>
            <bdi>@{username}</bdi>
          </p>
        </div>
      </div>
      <p className="member__facts">
        <span>
          {t("community.profile.memberSince")}: {formatDate(profile.created_at, "dd/MM/yyyy")}
        </span>
        {country && (
          <span>
            <CountryFlag countryName={country} />
            {country}
          </span>
        )}
      </p>
      {bio}
      <dl className="member__counts" style={{ "--share": share } as CSSProperties}>
        <div>
          <dt>{t("community.profile.posts")}</dt>
          <dd className="figure">{profile.post_count}</dd>
        </div>
        <div>
          <dt>{t("community.profile.following")}</dt>
          <dd className="figure">{following}</dd>
        </div>
        <div>
          <dt>{t("community.profile.followers")}</dt>
          <dd className="figure">{followers}</dd>
        </div>
      </dl>
      {children}
    </section>
  );
}
