/*
 * Lays out a post's pictures as a grid or a row, in buttons if presses are wanted and in plain
 * spans if not. A picture that fails to load adds its address to `broken`; the next render leaves
 * it out and chooses the arrangement by the number left.
 */
import { useState } from "react";
import { Button } from "react-aria-components/Button";
import type { PostMedia } from "../../core/api/community/types";
import "./PostImages.css";

const LAYOUTS = ["single", "two", "three", "four", "five"];

interface PostImagesProps {
  media: PostMedia[];
  layout?: "grid" | "row";
  /** In a post that another one carries. */
  embedded?: boolean;
  /** Without it the pictures only show. */
  onImageClick?: (index: number) => void;
}

/** All pictures of a post. Their room is there before they are, and goes with those that cannot be loaded. */
export function PostImages({ media, layout = "grid", embedded = false, onImageClick }: PostImagesProps) {
  const [broken, setBroken] = useState<string[]>([]);
  // Goes by address, so two items with the same `media_url` disappear together.
  const isShown = ({ media_url }: PostMedia) => !broken.includes(media_url);
  const count = media.filter(isShown).length;
  if (count === 0) return null;
  const name = embedded ? "embedded-post-image" : "post-image";
  // Above five the last name is used: seven pictures give min(7, 5) - 1 = 4, which is "five". The
  // count is at least 1 here because of the return above, so the index cannot be negative.
  const arrangement = layout === "row" ? "row" : LAYOUTS[Math.min(count, LAYOUTS.length) - 1];
  return (
    <div className={`${name}s ${name}s--${arrangement}`}>
      {media.map((item, index) => {
        // Skipped here instead of filtered beforehand, so that `index` remains the position in
        // `media` for the label and the handler.
        if (!isShown(item)) return null;
        const { id, media_url } = item;
        const picture = (
          <img
            src={media_url}
            alt=""
            loading="lazy"
            decoding="async"
            onError={() => setBroken((before) => [...before, media_url])}
          />
        );
        return onImageClick ? (
          <Button
            key={id}
            className={name}
            aria-label={`Image ${index + 1}`}
            onPress={() => onImageClick(index)}
          >
            {picture}
          </Button>
        ) : (
          <span key={id} className={name}>
            {picture}
          </span>
        );
      })}
    </div>
  );
}
