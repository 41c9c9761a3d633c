/*
 * Shows the like, comment and repost counts of a post as mere figures, beside a share button and a
 * link to the login page. Topic puts it under the post when the session has no access token, where
 * a signed-in reader gets PostFooter. Sharing draws nothing here: the press hands the post to
 * openDialog together with the page's store.
 */
import { Heart, MessageCircle, Repeat2, Share2 } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import type { CommunityPost } from "../../core/api/community/types";
import { AppRoute } from "../../core/routes";
import { Button } from "../../ui/Button/Button";
import { openDialog, usePostPageStore } from "../posts/postPageStore";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";
import "./Topic.css";
import "../posts/PostCard.css";

/** For those who are not signed in: they read and share. */
export function ReadersFooter({ post }: { post: CommunityPost }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  // Each figure is announced as one image with a name, such as "4 likes", instead of a bare number
  // beside an icon. The login link only borrows the button classes: it leads to another address,
  // so it stays a real link.
  return (
    <footer className="post__footer">
      <div className="post__stats">
        <span
          className="topic__figure"
          role="img"
          aria-label={`${post.like_count} ${t("community.community.likes")}`}
        >
          <Heart className="icon" />
          {post.like_count}
        </span>
        <span
          className="topic__figure"
          role="img"
          aria-label={`${post.comment_count} ${t("community.community.comments")}`}
        >
          <MessageCircle className="icon" />
          {post.comment_count}
        </span>
        <span
          className="topic__figure"
          role="img"
          aria-label={`${t("community.community.repostBtn")}, ${post.repost_count}`}
        >
          <Repeat2 className="icon" />
          {post.repost_count}
        </span>
        <Button
          variant="tertiary"
          className="post__stat"
          aria-label={t("community.community.sharePost")}
          icon={<Share2 className="icon" />}
          onPress={() => openDialog(page, { kind: "share", post })}
        />
      </div>
      <Link className="button button--primary" to={AppRoute.LOGIN}>
        {t("community.community.signInToInteract")}
      </Link>
    </footer>
  );
}
