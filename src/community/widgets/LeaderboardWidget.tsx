/*
 * Shows the top of the community ranking as a small table, each row a link to the member's page
 * and the header a link to the full leaderboard. The answer of leaderboardQuery passes through
 * toCommunityLeaderboardRows and is cut to the number of places shown. Loading and failure are
 * handled inside the widget.
 */
import { useQuery } from "@tanstack/react-query";
import { ArrowRight } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { leaderboardQuery } from "../../core/api/community/communityQueries";
import { formatCompactNumber } from "../../core/format/compactNumber";
import { AppRoute } from "../../core/routes";
import { Avatar } from "../../ui/Avatar/Avatar";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { memberPath } from "../communityPaths";
import { toCommunityLeaderboardRows } from "../leaderboard/leaderboardRows";
import "../CommunityHubPage.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/IconButton/IconButton.css";
import "./LeaderboardWidget.css";

/**
 * An upper limit only: a shorter ranking is shown as it is.
 */
const SHOWN = 20;

/** The first members of the ranking. */
export function LeaderboardWidget() {
  const { t } = useTranslation();
  const { data, isPending, isError, refetch } = useQuery(leaderboardQuery({ staysOnPage: true }));
  // This runs on each render, also before the first answer, so the conversion is handed undefined
  // as well.
  const rows = toCommunityLeaderboardRows(data).slice(0, SHOWN);
  // The failure takes the place of the table only when there are no rows; after a failed refresh
  // the former standings stay. Rows are keyed by rank, since userId can be missing, and the link
  // then falls back to "unknown". The bdi element keeps a name written from right to left from
  // reordering the text around it.
  return (
    <section className="widget">
      <div className="widget__header">
        <h2>{t("community.community.leaderboard")}</h2>
        <Link
          className="icon-button"
          to={AppRoute.COMMUNITY_LEADERBOARD}
          aria-label={t("community.community.leaderboard")}
        >
          <ArrowRight className="icon icon--directional" />
        </Link>
      </div>
      {isError && rows.length === 0 ? (
        <LoadFailure message={t("leadersBoard.errorLoadingData")} onRetry={refetch} />
      ) : (
        <div className="standings">
          <div className="standings__row standings__row--columns">
            <span>#</span>
            <span>{t("community.community.name")}</span>
            <span>{t("community.community.points")}</span>
          </div>
          {isPending && (
            <div className="standings__waiting skeleton" role="status" aria-label={t("common.loading")} />
          )}
          {rows.map(({ rank, userId, username, avatarUrl, tierPoints }) => (
            <Link key={rank} className="standings__row" to={memberPath(userId || "unknown")}>
              <span className={`medal medal--${rank}`}>{rank}</span>
              <span className="standings__name">
                <Avatar url={avatarUrl} name={username} alt="" />
                <bdi>{username}</bdi>
              </span>
              <span className="figure">{formatCompactNumber(tierPoints)}</span>
            </Link>
          ))}
        </div>
      )}
    </section>
  );
}
