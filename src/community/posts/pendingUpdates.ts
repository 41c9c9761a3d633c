import type { QueryKey } from "@tanstack/react-query";
import { useEffect } from "react";
import { createStore, type StoreApi } from "zustand";
import { changePosts } from "../../core/api/community/changePosts";
import type { CommunityPost } from "../../core/api/community/types";

/** One more like, reply or repost that somebody else has given a post. */
interface PendingUpdate {
  postId: string;
  type: "LIKE" | "COMMENT" | "REPOST";
}

interface PendingUpdates {
  pendingUpdates: PendingUpdate[];
  pushUpdate: (update: PendingUpdate) => void;
  /** Hands over what is waiting, and forgets it. */
  consumeUpdates: () => PendingUpdate[];
}

type PendingUpdatesStore = StoreApi<PendingUpdates>;

function createPendingUpdates(): PendingUpdatesStore {
  return createStore<PendingUpdates>()((set, get) => ({
    pendingUpdates: [],
    pushUpdate: (update) => set({ pendingUpdates: [...get().pendingUpdates, update] }),
    consumeUpdates: () => {
      const { pendingUpdates } = get();
      if (pendingUpdates.length > 0) set({ pendingUpdates: [] });
      return pendingUpdates;
    },
  }));
}

/** Where a live source of counts delivers: one store for the hub, one for members' and topic pages. */
export const FeedPendingUpdatesStore = createPendingUpdates();
export const PendingUpdatesStore = createPendingUpdates();

/** While the page shows, raises the counts in its lists, which are named by their query keys. */
export function usePendingUpdates(store: PendingUpdatesStore, ...lists: QueryKey[]): void {
  useEffect(() =>
    store.subscribe(({ pendingUpdates, consumeUpdates }, before) => {
      if (pendingUpdates.length === 0 || pendingUpdates === before.pendingUpdates) return;
      const updates = consumeUpdates();
      for (const list of lists) changePosts((post) => applyPostCounts(post, updates), list);
    }),
  );
}

function applyPostCounts(post: CommunityPost, updates: PendingUpdate[]): CommunityPost {
  const own = updates.filter(({ postId }) => postId === post.id);
  if (own.length === 0) return post;
  const count = (type: PendingUpdate["type"]) => own.filter((update) => update.type === type).length;
  return {
    ...post,
    like_count: post.like_count + count("LIKE"),
    comment_count: post.comment_count + count("COMMENT"),
    repost_count: post.repost_count + count("REPOST"),
  };
}
