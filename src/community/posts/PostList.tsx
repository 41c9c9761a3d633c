import type { ReactNode } from "react";
import type { CommunityPost } from "../../core/api/community/types";
import type { CardKind } from "./cardKinds";
import { PostCard } from "./PostCard";
import { useGrowingList } from "./useGrowingList";
import "./PostCard.css";
import "../../ui/Avatar/Avatar.css";
import "./PostList.css";

interface PostListProps {
  posts: CommunityPost[];
  kind: CardKind;
  onHashtag?: (tag: string) => void;
  /** Stands above the first post. */
  children?: ReactNode;
}

/** Posts as one sheet, a hairline between two of them. */
export function PostList({ posts, kind, onHashtag, children }: PostListProps) {
  return (
    <div className="feed">
      {children}
      {useGrowingList(posts).map((post) => (
        <PostCard key={post.id} post={post} kind={kind} onHashtag={onHashtag} />
      ))}
    </div>
  );
}

/** Holds the room of the posts that are on their way. */
export function PostListSkeleton({ label }: { label: string }) {
  return (
    <div className="feed" role="status">
      <span className="visually-hidden">{label}</span>
      {[3, 5, 2].map((lines) => (
        <div key={lines} className="post post--loading" aria-hidden="true">
          <div className="post__header">
            <span className="post__author">
              <span className="avatar" />
              <span className="skeleton">{"\u2007".repeat(18)}</span>
            </span>
          </div>
          <div className="post__body">
            <span className="skeleton" style={{ blockSize: `${lines * 1.6}rem` }} />
          </div>
        </div>
      ))}
    </div>
  );
}
