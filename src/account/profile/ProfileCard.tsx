/*
 * Shows the picture, names, e-mail address and battle figures of the account, and opens the picker
 * for a new picture. The identity comes from the parent's profile, while the figures come from a
 * query of their own, so the card can be read before they arrive. Whether the picker is open is
 * kept here; a successful change is passed up to the parent.
 */
import { Camera } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useProfile } from "../../core/api/account/accountQueries";
import type { ProfileSummary, SettingsProfile } from "../../core/api/account/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { IconButton } from "../../ui/IconButton/IconButton";
import { AvatarPickerModal } from "./AvatarPickerModal";
import "./ProfilePage.css";
import "./ProfileCard.css";

interface ProfileCardProps {
  profile: SettingsProfile;
  /**
   * Comes apart from the profile, because the parent may take it from elsewhere when the profile
   * has none.
   */
  email: string;
  onPictureChanged: () => void;
}

/** The account as others see it: what is saved, not what is being typed. */
export function ProfileCard({ profile, email, onPictureChanged }: ProfileCardProps) {
  const { t } = useTranslation();
  // While this is pending a placeholder stands in for the figures. If it fails there is neither
  // placeholder nor summary, and the card simply goes without them.
  const { data: summary, isPending } = useProfile();
  const [isPicking, setIsPicking] = useState(false);
  // An empty name is replaced as well as a missing one, which ?? would not do.
  const username = profile.username || "Username";

  return (
    <div className="profile__card">
      <div className="profile__picture">
        <Avatar url={profile.avatarUrl} name={username} alt="" />
        <IconButton label={t("accountSettings.selectProfilePicture")} onPress={() => setIsPicking(true)}>
          <Camera className="icon" />
        </IconButton>
      </div>
      <div className="profile__identity">
        <p className="profile__name">
          <bdi>
            {profile.firstName || "First Name"} {profile.lastName || "Last Name"}
          </bdi>
        </p>
        <p>
          <bdi>{username}</bdi>
        </p>
        <p>
          <bdi>{email}</bdi>
        </p>
      </div>
      {isPending && <div className="profile__waiting-stats skeleton" />}
      {summary && <Stats summary={summary} />}
      <AvatarPickerModal
        isOpen={isPicking}
        onDismiss={() => setIsPicking(false)}
        onSuccess={onPictureChanged}
      />
    </div>
  );
}

/**
 * Any figure may be missing and then counts as 0, so an empty summary reads 0/0 and 0.0%. The rate
 * goes through Number, so text works as well, and is shown to one decimal: 66.67 becomes 66.7%.
 */
function Stats({ summary }: { summary: Partial<ProfileSummary> }) {
  const { t } = useTranslation();
  return (
    <section className="profile__stats">
      <h2>{t("profile.stats", "Stats")}</h2>
      <dl>
        <div>
          <dt>{t("profile.winBattles")}</dt>
          <dd className="figure">
            {summary.won_battles ?? 0}/{summary.total_battles ?? 0}
          </dd>
        </div>
        <div>
          <dt>{t("profile.winRate")}</dt>
          <dd className="figure">{Number(summary.win_rate ?? 0).toFixed(1)}%</dd>
        </div>
      </dl>
    </section>
  );
}
