import { type ReactNode, useRef } from "react";
import type { CommunityPost } from "../../core/api/community/types";
import type { CardKind } from "./cardKinds";
import { PostCard } from "./PostCard";
import { useHeldPlace, useKeptPlace } from "./place";
import { useGrowingList } from "./useGrowingList";
import "./PostCard.css";
import "../../ui/Avatar/Avatar.css";
import "./PostList.css";

interface PostListProps {
  /** Sets it apart from the lists that the page shows at other times: each keeps its reader's place. */
  name: unknown;
  posts: CommunityPost[];
  kind: CardKind;
  onHashtag?: (tag: string) => void;
  /** Stands above the first post. */
  children?: ReactNode;
}

/** Posts as one sheet, a hairline between two of them. */
export function PostList({ name, posts, kind, onHashtag, children }: PostListProps) {
  const list = useRef<HTMLDivElement>(null);
  useKeptPlace(name);
  useHeldPlace(list);
  return (
    <div ref={list} className="feed">
      {children}
      {useGrowingList(name, posts).map((post) => (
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
