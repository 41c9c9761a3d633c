/*
 * Draws one member of the ranking: place, name with tier, country, wins and points. The row
 * arrives with its gaps already filled by toCommunityLeaderboardRows, so nothing is checked here
 * except whether there is a member page to link to. The share of the leader's points goes to the
 * stylesheet as the --share property; 200 points against a leader's 800 arrive as 0.25.
 */
import { type CSSProperties, memo } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { formatCompactNumber } from "../../core/format/compactNumber";
import { formatOrdinal } from "../../core/format/ordinal";
import { Avatar } from "../../ui/Avatar/Avatar";
import { CountryFlag } from "../../ui/CountryFlag/CountryFlag";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { memberPath } from "../communityPaths";
import { type CommunityLeaderboardRow, rankClassName } from "./leaderboardRows";
import "./CommunityLeaderboardPage.css";

interface LeaderboardRowProps {
  row: CommunityLeaderboardRow;
  /**
   * Both labels come translated and in capitals from the list, which uses the same texts for its
   * column heads.
   */
  winsLabel: string;
  pointsLabel: string;
}

/** One line on a wide window, a card on a phone. The member's link covers all of it. */
export const LeaderboardRow = memo(function LeaderboardRow({
  row,
  winsLabel,
  pointsLabel,
}: LeaderboardRowProps) {
  const { t } = useTranslation();
  const { rank, userId, username, avatarUrl, levelTier, country, share } = row;
  // Empty from the fourth rank on. It is set on the row and on the place within it, so both can be
  // styled by rank.
  const rankClass = rankClassName(rank);
  // Isolated by bdi, so that a name written right to left does not reorder the text around it. It
  // is held apart because it stands within a link or, where userId is empty, alone.
  const name = <bdi>{username}</bdi>;
  // Used in two cells, one bare and one with its label, so both show the same shortened figure.
  const points = formatCompactNumber(row.tierPoints);
  return (
    <li className={`leaders__row ${rankClass}`} style={{ "--share": share } as CSSProperties}>
      <div className={`leaders__place ${rankClass}`}>
        <span className={`medal medal--${rank}`}>{formatOrdinal(rank)}</span>
      </div>
      <div className="leaders__member">
        <Avatar url={avatarUrl} name={username} alt="" />
        <div>
          {userId ? (
            <Link className="row-link" to={memberPath(userId)}>
              {name}
            </Link>
          ) : (
            name
          )}
          <div className="leaders__tier">
            <TierIcon tier={levelTier} />
            {tierName(levelTier, t)}
          </div>
        </div>
      </div>
      <div className="leaders__country">
        <CountryFlag countryName={country} />
      </div>
      <div className="leaders__value">
        <small>{winsLabel}</small> <span className="figure">{row.totalWins}</span>
      </div>
      <div className="leaders__value leaders__points">
        <span className="figure">{points}</span>
      </div>
      <div className="leaders__value leaders__value--labelled">
        <small>{pointsLabel}</small> <span className="figure">{points}</span>
      </div>
    </li>
  );
});
