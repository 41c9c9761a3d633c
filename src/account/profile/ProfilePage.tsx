/*
 * Loads the profile and shows the editor once it is there; until then the heading stands above a
 * skeleton or a failure text.
 */
import { useTranslation } from "react-i18next";
import { useSettingsProfile } from "../../core/api/account/accountQueries";
import { Answer } from "../../ui/Answer/Answer";
import { ProfileEditor } from "./ProfileEditor";
import { ProfileSkeleton } from "./ProfileSkeleton";
import "./ProfilePage.css";

export function ProfilePage() {
  const { t } = useTranslation();
  const profile = useSettingsProfile();
  // Data is looked at first, so a later refetch that fails does not replace the editor.
  if (profile.data) return <ProfileEditor profile={profile.data} />;

  return (
    <div className="profile">
      <h1>{t("accountSettings.profileInformation")}</h1>
      <Answer of={profile} waiting={<ProfileSkeleton />} failure={t("common.unknownError")} />
    </div>
  );
}
