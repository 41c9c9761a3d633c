/*
 * Shows videos as linked cards in the order of their display_order, with placeholders while they
 * load and a retry when there is nothing to show after a failure. The data and its loading state
 * come from the parent through the props. The widget sorts them, splits them into a large card,
 * small ones and the rest, and draws each with Video.
 */
import { useTranslation } from "react-i18next";
import type { InfluencerVideo } from "../../core/api/community/types";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Picture } from "../../ui/Picture/Picture";
import { truncateWithEllipsis } from "../truncateWithEllipsis";
import { influencerVideoThumbnail } from "./videoAddress";
import "../CommunityHubPage.css";
import "./InfluencerVideosWidget.css";

/**
 * Counts the large card too: of 7 videos, 1 is large, 4 are small and 2 go to the second block.
 * The placeholders follow the same number, so the layout keeps its shape when the videos arrive.
 */
const FEATURED = 5;
const SHOWN_DESCRIPTION = 30;

interface InfluencerVideosWidgetProps {
  videos?: InfluencerVideo[];
  loading: boolean;
  hasFailed: boolean;
  onRetry: () => unknown;
}

/** Members who make videos: the first one large, four small, and the others below. */
export function InfluencerVideosWidget({
  videos = [],
  loading,
  hasFailed,
  onRetry,
}: InfluencerVideosWidgetProps) {
  const { t } = useTranslation();
  // The whole section goes away only when the answer is in and holds no videos. While loading or
  // after a failure it has to stay, to show the placeholders or the retry.
  if (videos.length === 0 && !loading && !hasFailed) return null;
  // Sorted as a copy, because sort works in place and the array belongs to the parent.
  const sorted = [...videos].sort((a, b) => a.display_order - b.display_order);
  const [main, ...others] = sorted;
  // A failure is shown only without a main video, so a refresh that fails leaves the earlier
  // videos standing.
  return (
    <section className="widget">
      <div className="widget__header">
        <h2>{t("community.community.mediaCreators")}</h2>
      </div>
      {loading && (
        <div className="videos" role="status">
          <span className="visually-hidden">{t("community.community.influencerVideosLoading")}</span>
          <div className="video iv-featured-main skeleton" />
          {Array.from({ length: FEATURED - 1 }, (_, place) => (
            <div key={place} className="video skeleton" />
          ))}
        </div>
      )}
      {hasFailed && !main && <LoadFailure message={t("trainingCamp.videos.error")} onRetry={onRetry} />}
      {main && (
        <div className="videos">
          <Video video={main} className="iv-featured-main" />
          {others.slice(0, FEATURED - 1).map((video) => (
            <Video key={video.id} video={video} className="iv-featured-small" />
          ))}
        </div>
      )}
      {sorted.length > FEATURED && (
        <div className="videos">
          {sorted.slice(FEATURED).map((video) => (
            <Video key={video.id} video={video} className="iv-remaining-card" />
          ))}
        </div>
      )}
    </section>
  );
}

function Video({ video, className }: { video: InfluencerVideo; className: string }) {
  // The picture has an empty alternative text because the name in the link already says whose
  // video it is.
  return (
    <a className={`video dark ${className}`} href={video.video_url} target="_blank" rel="noopener noreferrer">
      <Picture src={influencerVideoThumbnail(video)} alt="" loading="lazy" />
      <span className="video__shade" />
      <span className="video__play" aria-hidden="true">
        ▶
      </span>
      <span className="video__about">
        <strong>{video.influencer_name}</strong>
        {video.description && truncateWithEllipsis(video.description, SHOWN_DESCRIPTION)}
      </span>
    </a>
  );
}
