/*
 * Shows the tier and points from the ranking profile, in a row that is rendered empty until the
 * profile arrives.
 */
import { useTranslation } from "react-i18next";
import { useRankingProfile } from "../../core/api/ranking/rankingQueries";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import "./SideMenu.css";

/** The user's tier and reward points. Its row stands before they are known. */
export function RankBadge() {
  const { t } = useTranslation();
  const { data: profile } = useRankingProfile();
  // The 1 is seen only when a loaded profile has no tier, since nothing is drawn without a
  // profile.
  const tier = profile?.levelTier ?? 1;
  // Points are grouped the same way in every language: 12500 reads "12,500", and missing points
  // read "0".
  return (
    <div className="side-menu__item">
      {profile && (
        <>
          <TierIcon tier={tier} />
          <span className="side-menu__label">{tierName(tier, t)}</span>
          <span className="side-menu__end figure">
            <span className="visually-hidden">{t("pointsRewards.rewardPointsLabel")} </span>
            {(profile.rewardPoints ?? 0).toLocaleString("en-US")}
          </span>
        </>
      )}
    </div>
  );
}
