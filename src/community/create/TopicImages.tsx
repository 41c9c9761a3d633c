/*
 * Shows the pictures of a topic draft as tiles with a count below them. The list reads the draft
 * and decides which tiles can be removed; a tile only draws the item it is given. An item is on
 * two tracks that are shown separately: its preparation (`processing`, `error`) and its upload
 * (`uploadStatus`, `uploadProgress`).
 */
import { Check, X } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useStore } from "zustand";
import { IconButton } from "../../ui/IconButton/IconButton";
import { Spinner } from "../../ui/Spinner/Spinner";
import { MAX_TOPIC_IMAGES } from "../limits";
import { removeImages, type TopicDraftStore, type TopicImageItem } from "./topicDraft";
import "./TopicImages.css";

/** The attached pictures, each with how far it is. */
export function TopicImages({ draft }: { draft: TopicDraftStore }) {
  const { t } = useTranslation();
  const items = useStore(draft, (topic) => topic.items);
  // submitTopic works through the list it took at the start, so a picture removed during the
  // upload could still be sent. No tile can be removed in that time.
  const isSubmitting = useStore(draft, ({ state }) => state === "submitting");
  // Must stay below the hooks, which have to run in the same order at every render, with or
  // without pictures.
  if (items.length === 0) return null;
  return (
    <div className="topic-images">
      <ul className="topic-images__tiles">
        {items.map((item) => (
          <ImageTile
            key={item.id}
            item={item}
            onRemove={
              isSubmitting || item.uploadStatus === "uploaded"
                ? undefined
                : () => removeImages(draft, ({ id }) => id === item.id)
            }
          />
        ))}
      </ul>
      <p className="topic-images__count figure">
        {items.length}/{MAX_TOPIC_IMAGES} {t("community.createTopic.imagesAttached")}
      </p>
    </div>
  );
}

interface ImageTileProps {
  item: TopicImageItem;
  /**
   * Left out where the picture cannot be removed, and the tile then has no button for it. That
   * also holds for an uploaded picture after another one has failed.
   */
  onRemove?: () => void;
}

function ImageTile({ item, onRemove }: ImageTileProps) {
  const { t } = useTranslation();
  const { preview, processing, error, uploadStatus, uploadProgress } = item;
  // A failed upload has its progress set back to 0, which would leave the bar without any width;
  // it is drawn at 100% instead.
  const hasFailed = uploadStatus === "failed";
  // Marks that do not apply are falsy and are filtered out, so a picture whose upload failed ends
  // up with `topic-image upload-failed`.
  const marks = [processing && "processing", error && "has-error", hasFailed && "upload-failed"];
  return (
    <li className={["topic-image", ...marks.filter(Boolean)].join(" ")}>
      {preview && !error && <img src={preview} alt="Preview" decoding="async" />}
      {processing && (
        <span className="topic-image__state">
          <Spinner />
          {t("community.createTopic.processing")}
        </span>
      )}
      {error && <span className="topic-image__state">{t("community.createTopic.imageFailed")}</span>}
      {hasFailed && <span className="topic-image__state">{t("community.createTopic.uploadFailed")}</span>}
      {uploadStatus === "uploaded" && (
        <span className="topic-image__done" role="img" aria-label="✓">
          <Check className="icon" />
        </span>
      )}
      {uploadStatus !== "pending" && (
        <span
          className={`topic-image__progress topic-image__progress--${uploadStatus}`}
          role="progressbar"
          aria-label={item.file.name}
          aria-valuenow={uploadProgress}
          style={{ inlineSize: `${hasFailed ? 100 : uploadProgress}%` }}
        />
      )}
      {onRemove && (
        <IconButton
          className="topic-image__remove"
          label={`${t("community.community.delete")} ${item.file.name}`}
          onPress={onRemove}
        >
          <X className="icon" />
        </IconButton>
      )}
    </li>
  );
}
