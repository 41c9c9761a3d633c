import { Heart, MessageCircle, Repeat2, Reply, Share2 } from "lucide-react";
import { useTranslation } from "react-i18next";
import type { CommunityPost } from "../../core/api/community/types";
import { Button } from "../../ui/Button/Button";
import type { CardKind } from "./cardKinds";
import { toggleLike } from "./likePost";
import { pressRepost, toggleThread } from "./postActions";
import { openDialog, usePostPage, usePostPageStore } from "./postPage";

interface PostFooterProps {
  post: CommunityPost;
  hasShare: boolean;
  thread: CardKind["thread"];
}

export function PostFooter({ post, hasShare, thread }: PostFooterProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const hasThread = thread === "always" || (thread === "when commented" && post.comment_count > 0);
  return (
    <footer className="post__footer">
      <PostStats post={post} hasShare={hasShare} />
      <div className="post__replying">
        {hasThread && <ThreadToggle post={post} />}
        <Button
          variant="tertiary"
          icon={<Reply className="icon icon--directional" />}
          onPress={() => openDialog(page, { kind: "reply", post })}
        >
          {t("community.community.reply")}
        </Button>
      </div>
    </footer>
  );
}

/** Likes, replies, reposts and the way to share. */
export function PostStats({ post, hasShare }: { post: CommunityPost; hasShare: boolean }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  return (
    <div className="post__stats">
      <Button
        variant="tertiary"
        className={`post__stat ${post.is_liked ? "liked" : ""}`}
        aria-label={`${post.like_count} ${t("community.community.likes")}`}
        aria-pressed={post.is_liked}
        icon={<Heart className="icon" />}
        onPress={() => toggleLike(post)}
      >
        {post.like_count}
      </Button>
      <Button
        variant="tertiary"
        className="post__stat"
        aria-label={`${post.comment_count} ${t("community.community.comments")}`}
        icon={<MessageCircle className="icon" />}
        onPress={() => openDialog(page, { kind: "reply", post })}
      >
        {post.comment_count}
      </Button>
      <Button
        variant="tertiary"
        className={`post__stat ${post.is_reposted ? "reposted" : ""}`}
        aria-label={`${t("community.community.repostBtn")}, ${post.repost_count}`}
        aria-pressed={post.is_reposted}
        icon={<Repeat2 className="icon" />}
        onPress={() => pressRepost(page, post)}
      >
        {post.repost_count}
      </Button>
      {hasShare && (
        <Button
          variant="tertiary"
          className="post__stat"
          aria-label={t("community.community.sharePost")}
          icon={<Share2 className="icon" />}
          onPress={() => openDialog(page, { kind: "share", post })}
        />
      )}
    </div>
  );
}

function ThreadToggle({ post }: { post: CommunityPost }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const isLoading = usePostPage(({ loadingThreads }) => loadingThreads.has(post.id));
  const isExpanded = usePostPage(({ expandedThreads }) => expandedThreads.has(post.id));
  const loadedCount = usePostPage(({ threads }) => threads.get(post.id)?.length ?? 0);
  const text = isExpanded
    ? t("community.topic.hideAllReplies", { count: loadedCount })
    : t("community.topic.showAllReplies", { count: post.comment_count });
  return (
    <Button
      variant="tertiary"
      className="post__toggle"
      disabled={isLoading}
      aria-expanded={isExpanded}
      onPress={() => void toggleThread(page, post.id)}
    >
      {isLoading ? t("community.profile.loading") : text}
    </Button>
  );
}
