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

/** All pictures of a post. Their room is there before they are. */
export function PostImages({ media, layout = "grid", embedded = false, onImageClick }: PostImagesProps) {
  if (media.length === 0) return null;
  const name = embedded ? "embedded-post-image" : "post-image";
  const arrangement = layout === "row" ? "row" : LAYOUTS[Math.min(media.length, LAYOUTS.length) - 1];
  return (
    <div className={`${name}s ${name}s--${arrangement}`}>
      {media.map(({ id, media_url }, index) => {
        const picture = <img src={media_url} alt="" loading="lazy" decoding="async" />;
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
