/*
 * Draws a card for each entry of VIDEO_LEVELS with its picture, title, number of videos and a
 * button to browse them. The button puts the level's name into the address as "?level=", where
 * TrainingVideosPage looks it up in the same list. The counts are matched by position, so they
 * have to come in the order of VIDEO_LEVELS; until they are given, "..." stands in their place.
 */
import type { CSSProperties } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { AppRoute } from "../../core/routes";
import { Button } from "../../ui/Button/Button";
import { VIDEO_LEVELS } from "../trainingLevels";
import "./VideoLevels.css";

/** A card for each level of experience. `counts` has the numbers of their videos, once they are known. */
export function VideoLevels({ counts }: { counts?: number[] }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  // The buttons all carry the same words; aria-describedby points each to its card's heading,
  // which tells them apart for screen readers.
  return (
    <ol className="video-levels">
      {VIDEO_LEVELS.map(({ name, picture }, index) => (
        <li
          key={name}
          className="video-levels__card"
          style={{ "--picture": `url("${picture}")` } as CSSProperties}
        >
          <h2 id={`video-level-${name}`}>{t(`trainingCamp.experience.${name}.title`)}</h2>
          <p className="video-levels__count">
            {counts ? `${counts[index]} ${t("trainingCamp.experience.videos" as never, "videos")}` : "..."}
          </p>
          <p>{t(`trainingCamp.experience.${name}.description`)}</p>
          <Button
            size="md"
            variant="quiet"
            aria-describedby={`video-level-${name}`}
            onPress={() => void navigate(`${AppRoute.TRAINING_CAMP_VIDEOS}?level=${name}`)}
          >
            {t("trainingCamp.experience.browseVideos")}
          </Button>
        </li>
      ))}
    </ol>
  );
}
