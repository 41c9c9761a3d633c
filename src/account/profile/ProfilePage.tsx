import { useTranslation } from "react-i18next";
import { useSettingsProfile } from "../../core/api/account/accountQueries";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { ProfileEditor } from "./ProfileEditor";
import { ProfileSkeleton } from "./ProfileSkeleton";
import "./ProfilePage.css";

export function ProfilePage() {
  const { t } = useTranslation();
  const { data: profile, isError, isFetching, refetch } = useSettingsProfile();
  if (profile) return <ProfileEditor profile={profile} />;

  return (
    <div className="profile">
      <h1>{t("accountSettings.profileInformation")}</h1>
      {isError ? (
        <LoadFailure message={t("common.unknownError")} onRetry={refetch} isRetrying={isFetching} />
      ) : (
        <ProfileSkeleton />
      )}
    </div>
  );
}
