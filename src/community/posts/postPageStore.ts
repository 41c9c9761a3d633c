import { createContext, useContext } from "react";
import { createStore, type StoreApi, useStore } from "zustand";
import type { CommunityPost } from "../../core/api/community/types";
import type { Place } from "./place";

/**
 * What a page that shows posts holds beside them: open menus, threads, dialogs. The posts
 * themselves stand in the query cache, where the actions (postActions.ts) change them.
 *
 * How a page uses it:
 *
 *     <PostPage rules={RULES}>          // dialogs, pictures and toasts come with it
 *       <PostCard post={post} kind={CARD_KINDS.feed} />
 *     </PostPage>
 *
 * Anything inside opens a dialog with `openDialog(page, { kind: "reply", post })`, where
 * `page` is what `usePostPageStore()` gives. Its lists come from `communityQueries.ts`, and so
 * every like, follow or deletion reaches them.
 */
interface PostPageState {
  /** What sets this page apart from the others. */
  rules: PostPageRules;
  openMenuId: string | null;
  /** Replies under a post, by its id, in the order in which the threads were first loaded. */
  threads: ReadonlyMap<string, CommunityPost[]>;
  expandedThreads: ReadonlySet<string>;
  loadingThreads: ReadonlySet<string>;
  /** Replies whose own replies show. */
  expandedReplies: ReadonlySet<string>;
  /** Members whose follow or unfollow is under way. */
  pendingFollows: ReadonlySet<string>;
  /** Stays when it closes, so that it can fade out whole. */
  dialog: PostDialog | null;
  isDialogOpen: boolean;
  /** Counts the openings: each starts empty. */
  dialogNumber: number;
  pictures: { addresses: string[]; index: number } | null;
  /** Where the reader was in each list when it was left, by its name. */
  places: Map<unknown, Place | null>;
}

export interface PostPageRules {
  /** The member whose replies a thread shows; the reader unless given. */
  threadsOf?: string;
  /** Shows a new reply. Without it, the thread that holds the answered post is loaded again. */
  showReply?: (targetId: string) => Promise<void>;
  afterDelete?: (postId: string) => void;
  afterBlock?: (userId: string) => void;
}

type PostDialog =
  | { kind: "reply" | "repost" | "share"; post: CommunityPost }
  | { kind: "deletePost" | "deleteReply"; id: string }
  | { kind: "block"; userId: string; username: string }
  | { kind: "reportPost"; id: string }
  | { kind: "reportUser"; id: string; username: string };

export type PostPageStore = StoreApi<PostPageState>;

export function createPostPage(rules: PostPageRules = {}): PostPageStore {
  return createStore<PostPageState>()(() => ({
    rules,
    openMenuId: null,
    threads: new Map(),
    expandedThreads: new Set(),
    loadingThreads: new Set(),
    expandedReplies: new Set(),
    pendingFollows: new Set(),
    dialog: null,
    isDialogOpen: false,
    dialogNumber: 0,
    pictures: null,
    places: new Map(),
  }));
}

export const PostPageContext = createContext<PostPageStore | null>(null);

export function usePostPageStore(): PostPageStore {
  const page = useContext(PostPageContext);
  if (!page) throw new Error("Posts stand inside a PostPage");
  return page;
}

export function usePostPage<Slice>(select: (page: PostPageState) => Slice): Slice {
  return useStore(usePostPageStore(), select);
}

export function toggleMenu(page: PostPageStore, postId: string): void {
  page.setState(({ openMenuId }) => ({ openMenuId: openMenuId === postId ? null : postId }));
}

export function openDialog(page: PostPageStore, dialog: PostDialog): void {
  page.setState(({ dialogNumber }) => ({
    dialog,
    isDialogOpen: true,
    dialogNumber: dialogNumber + 1,
    openMenuId: null,
  }));
}

/** Only the dialog with this number: the answer to an earlier one must not close a later one. */
export function closeDialog(page: PostPageStore, number: number): void {
  if (page.getState().dialogNumber === number) page.setState({ isDialogOpen: false });
}

export function openPictures(page: PostPageStore, addresses: string[], index: number): void {
  page.setState({ pictures: { addresses, index } });
}

type IdSet = "expandedThreads" | "loadingThreads" | "expandedReplies" | "pendingFollows";

export function mark(page: PostPageStore, name: IdSet, id: string, isIn: boolean): void {
  page.setState((state) => {
    const ids = new Set(state[name]);
    if (isIn) ids.add(id);
    else ids.delete(id);
    return { [name]: ids };
  });
}
