/*
 * Draws grey shapes where the profile's card and form sections will stand, using the page's own
 * layout classes so that little moves when the real content arrives. The numbers 3, 1 and 1 are
 * the fields per section: username and two names, then country, then language.
 */
import { useTranslation } from "react-i18next";
import "./ProfilePage.css";
import "./ProfileCard.css";
import "./ProfileSkeleton.css";

/** The page's outline while the profile is on its way. */
export function ProfileSkeleton() {
  // Needed only for the hidden loading text, which gives the status role something to announce.
  const { t } = useTranslation();
  return (
    <div className="profile__columns" role="status">
      <span className="visually-hidden">{t("common.loading")}</span>
      <div className="profile__card">
        <div className="profile-skeleton__picture skeleton" />
        <div className="profile-skeleton__line skeleton" />
        <div className="profile-skeleton__line skeleton" />
        <div className="profile__waiting-stats skeleton" />
      </div>
      <div className="profile__sections">
        {[3, 1, 1].map((fields, index) => (
          <div key={index} className="profile__section">
            <div className="profile-skeleton__line skeleton" />
            <div className="profile-skeleton__fields">
              {Array.from({ length: fields }, (_, field) => (
                <div key={field} className="profile-skeleton__field skeleton" />
              ))}
            </div>
          </div>
        ))}
      </div>
    </div>
  );
}
