/*
 * Draws the counts and actions under a post. It keeps no state: the numbers and pressed marks come
 * from the `post` prop and change when a new one is passed in. Liking needs only the post,
 * reposting also takes the page's store, and replying and sharing put a dialog into that store,
 * which `PostPage` sees and renders.
 */
import { Heart, MessageCircle, Repeat2, Reply, Share2 } from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import type { CommunityPost } from "../../core/api/community/types";
import { Button } from "../../ui/Button/Button";
import { toggleLike } from "./likePost";
import { pressRepost } from "./postActions";
import { openDialog, usePostPageStore } from "./postPageStore";
import "./PostCard.css";

interface PostFooterProps {
  post: CommunityPost;
  /**
   * When false, the share button is left out altogether, not disabled.
   */
  hasShare: boolean;
  /** Shows and hides the replies. */
  children?: ReactNode;
}

/** What can be done with a post, in a list and on its own page. */
export function PostFooter({ post, hasShare, children }: PostFooterProps) {
  // `children` stand before the reply button in the same group. `PostCard` passes `false` there
  // for a post without a thread, which React renders as nothing.
  const { t } = useTranslation();
  const page = usePostPageStore();
  return (
    <footer className="post__footer">
      <PostStats post={post} hasShare={hasShare} />
      <div className="post__replying">
        {children}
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
function PostStats({ post, hasShare }: { post: CommunityPost; hasShare: boolean }) {
  // A bare number says little when read aloud, so each button that shows a count also has a label:
  // a `like_count` of 12 is read as "12" and the translated word for likes. Sharing has no count
  // and needs the label because it shows only an icon.
  const { t } = useTranslation();
  const page = usePostPageStore();
  // The comment count does not unfold the replies. It opens the same reply dialog as the button
  // beside the thread toggle, with the same `post`. The like and repost buttons also expose their
  // state through `aria-pressed`, so it does not depend on the class name alone.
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
