import { useTranslation } from "react-i18next";
import { useSettingsProfile } from "../../core/api/account/accountQueries";
import { Button } from "../../ui/Button/Button";
import { ProfileEditor } from "./ProfileEditor";
import "./ProfilePage.css";

export function ProfilePage() {
  const { t } = useTranslation();
  const { data: profile, isError, isFetching, refetch } = useSettingsProfile();
  if (profile) return <ProfileEditor profile={profile} />;

  return (
    <div className="profile">
      <h1>{t("accountSettings.profileInformation")}</h1>
      {isError ? (
        <div className="notice notice--error" role="alert">
          {t("common.unknownError")}
          <Button variant="quiet" size="md" pending={isFetching} onPress={() => refetch()}>
            {t("common.tryAgain")}
          </Button>
        </div>
      ) : (
        <div className="profile__columns" role="status">
          <div className="profile__card skeleton">{t("common.loading")}</div>
          <div className="profile__sections skeleton" />
        </div>
      )}
    </div>
  );
}
