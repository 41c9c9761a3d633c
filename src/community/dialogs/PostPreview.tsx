/*
 * Draws a post in short form, with author, age, optional heading, text and pictures, for the share
 * and repost dialogs. It holds no state and takes no callbacks.
 */
import type { CommunityPost } from "../../core/api/community/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { PostImages } from "../posts/PostImages";
import { PostText } from "../posts/PostText";
import { RelativeTime } from "../posts/RelativeTime";
import "../posts/PostCard.css";
import "./dialogs.css";

interface PostPreviewProps {
  post: CommunityPost;
  /**
   * Passed separately from the post because the caller decides whether a heading appears: sharing
   * hands over the post's title, reposting leaves it out. Null and an empty title give no heading.
   */
  title?: string | null;
  pictures: "grid" | "row";
}

/** The post that a dialog is about. Nothing in it answers a press. */
export function PostPreview({ post, title, pictures }: PostPreviewProps) {
  return (
    <div className="post-dialog__preview">
      <p className="post-dialog__author">
        <Avatar url={post.author.avatar_url} name={post.author.username} alt="" />
        <span>
          <bdi>{post.author.username}</bdi> · <RelativeTime timestamp={post.created_at} />
        </span>
      </p>
      {title && <h3 className="post__title">{title}</h3>}
      <PostText text={post.content} />
      <PostImages media={post.media ?? []} layout={pictures} />
    </div>
  );
}
