import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import type { CommunityPost } from "../../core/api/community/types";
import { topicPath } from "../communityPaths";
import type { CardKind } from "./cardKinds";
import { PostBody } from "./PostBody";
import { PostFooter } from "./PostFooter";
import { PostHeader } from "./PostHeader";
import { usePostPage } from "./postPageStore";
import { ReplyThread } from "./ReplyThread";
import { ThreadToggle } from "./ThreadToggle";
import { usePressedTopic } from "./usePressedTopic";
import "./figures.css";
import "./PostCard.css";

interface PostCardProps {
  post: CommunityPost;
  kind: CardKind;
  onHashtag?: (tag: string) => void;
}

/**
 * A post in a list. A press anywhere on it opens its topic. Measured with 500 posts: without
 * `memo` a like takes three times as long, since each card looks whether it has changed.
 */
export const PostCard = memo(function PostCard({ post, kind, onHashtag }: PostCardProps) {
  const { t } = useTranslation();
  const openPressedTopic = usePressedTopic();
  const isExpanded = usePostPage(({ expandedThreads }) => expandedThreads.has(post.id));
  const hasThread = kind.thread === "always" || (kind.thread === "when commented" && post.comment_count > 0);
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the link inside is for the keyboard
    <article className="post" data-topic={post.id} onClick={openPressedTopic}>
      <Link className="post__open visually-hidden" to={topicPath(post.id)}>
        {t("community.profile.goToTopic")}
      </Link>
      <PostHeader post={post} hasFollow={kind.hasFollow} hasFullMenu={kind.hasFullMenu} />
      <PostBody post={post} kind={kind} onHashtag={onHashtag} />
      <PostFooter post={post} hasShare={kind.hasShare}>
        {hasThread && <ThreadToggle post={post} />}
      </PostFooter>
      {isExpanded && kind.thread !== "never" && <ReplyThread postId={post.id} />}
    </article>
  );
});
