/*
 * Links an author's picture and name to their member page, with room behind the name for what the
 * caller adds, such as the time of the post. An empty or absent `user_id` falls back to "unknown",
 * so the link still has a path.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import type { CommunityPost } from "../../core/api/community/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { memberPath } from "../communityPaths";
import "./PostCard.css";

interface PostAuthorProps {
  author: CommunityPost["author"];
  children?: ReactNode;
}

export function PostAuthor({ author, children }: PostAuthorProps) {
  return (
    <Link className="post__author" to={memberPath(author.user_id || "unknown")}>
      <Avatar url={author.avatar_url} name={author.username} alt="" />
      <span>
        <bdi>{author.username}</bdi>
        {children}
      </span>
    </Link>
  );
}
