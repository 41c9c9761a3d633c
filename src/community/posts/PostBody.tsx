/*
 * Puts together what a post says: its title, text and pictures, and the post it carries if the
 * card kind embeds that type. `PostBody` works out which of these show, `ParentPost` draws the
 * carried post from the same pieces, and both leave the pictures to `Pictures`, which opens them
 * through the page's store.
 */
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import type { CommunityPost } from "../../core/api/community/types";
import { topicPath } from "../communityPaths";
import type { CardKind } from "./cardKinds";
import { PostAuthor } from "./PostAuthor";
import { PostImages } from "./PostImages";
import { PostText } from "./PostText";
import { openPictures, usePostPageStore } from "./postPageStore";
import { RelativeTime } from "./RelativeTime";
import "./PostCard.css";

interface PostBodyProps {
  post: CommunityPost;
  kind: CardKind;
  onHashtag?: (tag: string) => void;
}

/** What the post says, and the post that it carries. */
export function PostBody({ post, kind, onHashtag }: PostBodyProps) {
  const { t } = useTranslation();
  const isQuote = post.post_type === "QUOTE";
  const hasParent = kind.embeds.includes(post.post_type);
  // A post whose type is embedded hides its own title, text and pictures, unless it is a quote and
  // the kind shows quote texts. A type that the kind does not embed keeps them.
  const hasOwnText = !hasParent || (isQuote && kind.showsQuoteText);
  // Without a handler `PostText` shows hashtags as plain text. The carried post starts from this
  // value, so its hashtags become links only if `hasHashtags` and `hasEmbeddedHashtags` are both
  // set.
  const onTag = kind.hasHashtags ? onHashtag : undefined;
  return (
    <div className="post__body">
      {hasOwnText && (
        <>
          {post.title && <h3 className="post__title">{post.title}</h3>}
          <PostText text={post.content} onHashtag={onTag} />
          <Pictures post={post} layout={kind.pictures} />
        </>
      )}
      {hasParent && post.parent_post && (
        <ParentPost
          post={post.parent_post}
          kind={kind}
          onHashtag={kind.hasEmbeddedHashtags ? onTag : undefined}
        />
      )}
      {hasParent && !post.parent_post && (!isQuote || kind.quotesSayGone) && (
        <div className="post__gone">{t("community.community.originalPostUnavailable")}</div>
      )}
    </div>
  );
}

/**
 * Goes one level deep: the `parent_post` of the carried post is not drawn. The link and
 * `data-topic` name the carried post, not the one around it.
 */
function ParentPost({ post, kind, onHashtag }: PostBodyProps) {
  const { t } = useTranslation();
  return (
    <div className="post__parent" data-topic={post.id}>
      <Link className="post__open visually-hidden" to={topicPath(post.id)}>
        {t("community.profile.goToTopic")}
      </Link>
      <PostAuthor author={post.author}>
        {" · "}
        <RelativeTime timestamp={post.created_at} />
      </PostAuthor>
      {kind.hasEmbeddedTitle && post.title && <h4 className="post__title">{post.title}</h4>}
      <PostText text={post.content} onHashtag={onHashtag} />
      <Pictures post={post} layout={kind.pictures} isEmbedded />
    </div>
  );
}

interface PicturesProps {
  post: CommunityPost;
  layout: CardKind["pictures"];
  isEmbedded?: boolean;
}

/**
 * The index from `PostImages` counts in the full `media`, so the addresses must be taken from that
 * same list, unfiltered and in order. Dropping failed pictures here would open the wrong one.
 */
function Pictures({ post, layout, isEmbedded }: PicturesProps) {
  const page = usePostPageStore();
  const media = post.media ?? [];
  return (
    <PostImages
      media={media}
      layout={layout}
      embedded={isEmbedded}
      onImageClick={(index) =>
        openPictures(
          page,
          media.map(({ media_url }) => media_url),
          index,
        )
      }
    />
  );
}
