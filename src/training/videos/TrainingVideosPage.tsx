/*
 * Shows the videos of one experience level as a list of cards and plays the pressed one in a
 * modal. The level comes from the address and, with the language of the texts, decides which
 * videos are asked for. Answer chooses between placeholders, failure, an empty notice and the
 * list. The list then holds its own state: which video was chosen last, and whether the player is
 * open.
 */
import { ArrowLeft, Play } from "lucide-react";
import { Suspense, useState } from "react";
import { Button as AriaButton } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { useSearchParams } from "react-router";
import { useVideos } from "../../core/api/training/trainingQueries";
import type { TrainingVideo } from "../../core/api/training/types";
import { lazyPart } from "../../core/lazyPart";
import { AppRoute } from "../../core/routes";
import { useGoBack } from "../../core/useGoBack";
import { Answer } from "../../ui/Answer/Answer";
import { Button } from "../../ui/Button/Button";
import { Picture } from "../../ui/Picture/Picture";
import { VIDEO_LEVELS } from "../trainingLevels";
import { useThumbnails } from "./useThumbnails";
import { videoLanguage } from "./videoLanguage";
import "./TrainingVideosPage.css";

/**
 * Its code is fetched when the first video is chosen, as it is not rendered before. The Suspense
 * around it has no fallback, so nothing shows in the meantime.
 */
const TrainingVideoPlayerModal = lazyPart(() => import("./TrainingVideoPlayerModal"));

/** The videos of one level. */
export function TrainingVideosPage() {
  const { t, i18n } = useTranslation();
  const [search] = useSearchParams();
  const goBack = useGoBack(AppRoute.TRAINING_CAMP);
  // "?level=middle" finds the INTERMEDIATE entry. A missing or unknown name falls back to the
  // first entry, beginner, so the page has a level to ask for in any case.
  const { name, level } = VIDEO_LEVELS.find((one) => one.name === search.get("level")) ?? VIDEO_LEVELS[0];
  // The language is mapped first, since videos are asked for by other codes than the texts:
  // "zh-CN" becomes "zh-hans".
  const videos = useVideos(level, videoLanguage(i18n.language));
  return (
    <>
      <Button
        className="training-videos__back"
        variant="tertiary"
        size="md"
        icon={<ArrowLeft className="icon icon--directional" />}
        onPress={goBack}
      >
        {t("common.back")}
      </Button>
      <header className="training-videos__header">
        <h1>
          {t("trainingCamp.videos.title")} - {t(`trainingCamp.experience.${name}.title`)}
        </h1>
        <p>{t("trainingCamp.videos.subtitle")}</p>
      </header>
      <Answer
        of={videos}
        waiting={<WaitingVideos />}
        failure={t("trainingCamp.videos.error")}
        empty={<p className="notice">{t("trainingCamp.videos.noVideos")}</p>}
      >
        {(data) => <VideoList videos={data} />}
      </Answer>
    </>
  );
}

/**
 * A component of its own, so that its hooks start with loaded videos and not while the page still
 * waits.
 */
function VideoList({ videos }: { videos: TrainingVideo[] }) {
  const thumbnailOf = useThumbnails(videos);
  // Stays set after the modal is dismissed; just isOpen turns false. Clearing it would unmount the
  // modal before it could move out.
  const [chosen, setChosen] = useState<TrainingVideo>();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ol className="training-videos">
        {videos.map((video) => (
          <li key={video.id}>
            <VideoCard
              video={video}
              thumbnail={thumbnailOf(video)}
              onPress={() => {
                // Both changes land in one render, so the modal does not open with the video
                // chosen before.
                setChosen(video);
                setOpen(true);
              }}
            />
          </li>
        ))}
      </ol>
      <Suspense>
        {chosen && (
          <TrainingVideoPlayerModal isOpen={isOpen} onDismiss={() => setOpen(false)} video={chosen} />
        )}
      </Suspense>
    </>
  );
}

interface VideoCardProps {
  video: TrainingVideo;
  /**
   * Undefined while a preview is still being looked up, or where none was found.
   */
  thumbnail?: string;
  onPress: () => void;
}

/**
 * The whole card is one button, so picture, title and text all open the video.
 */
function VideoCard({ video, thumbnail, onPress }: VideoCardProps) {
  return (
    <AriaButton className="training-video" onPress={onPress}>
      <span className="training-video__picture">
        <Picture src={thumbnail} alt={video.title} loading="lazy" />
        <span className="training-video__play">
          <Play className="icon" />
        </span>
        <span className="training-video__provider">{video.video_provider}</span>
      </span>
      <strong>{video.title}</strong>
      {video.description && <span className="training-video__text">{video.description}</span>}
    </AriaButton>
  );
}

/**
 * Six grey cards in the list's own classes hold its place. They are hidden from screen readers,
 * which get the single loading text in the status element instead of six.
 */
function WaitingVideos() {
  const { t } = useTranslation();
  return (
    <div role="status">
      <span className="visually-hidden">{t("common.loading")}</span>
      <div className="training-videos" aria-hidden>
        {[1, 2, 3, 4, 5, 6].map((place) => (
          <div key={place} className="training-video">
            <span className="training-video__picture skeleton" />
            <strong className="skeleton">{t("common.loading")}</strong>
          </div>
        ))}
      </div>
    </div>
  );
}
