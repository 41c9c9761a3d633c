import { Link } from "react-router";
import { AppRoute } from "../../core/routes";
import { hashtagName, splitHashtags } from "./hashtags";
import "./PostCard.css";

interface PostTextProps {
  text?: string | null;
  /** Makes hashtags links. Their address serves a new tab; a plain press calls this instead. */
  onHashtag?: (tag: string) => void;
}

/** What somebody wrote. It is only ever text: nothing in it becomes markup. */
export function PostText({ text, onHashtag }: PostTextProps) {
  if (!text) return null;
  return (
    <p className="post__text">
      {onHashtag
        ? splitHashtags(text).map((part) =>
            part.isHashtag ? (
              <Link
                key={`hashtag-${part.start}`}
                className="hashtag-link"
                to={AppRoute.COMMUNITY_HASHTAG.replace(":name", hashtagName(part.text))}
                onClick={(event) => {
                  if (event.metaKey || event.ctrlKey || event.shiftKey) return;
                  event.preventDefault();
                  onHashtag(hashtagName(part.text));
                }}
              >
                {part.text}
              </Link>
            ) : (
              part.text
            ),
          )
        : text}
    </p>
  );
}
