/*
 * Connects a card's toggle with the page store: a press goes to toggleThread, whose changes to the
 * loading and expanded sets come back through the selectors here.
 */
import type { CommunityPost } from "../../core/api/community/types";
import { toggleThread } from "./postActions";
import { usePostPage, usePostPageStore } from "./postPageStore";
import { RepliesToggle } from "./RepliesToggle";

/** Opens the replies under a card, which load at the first press. */
export function ThreadToggle({ post }: { post: CommunityPost }) {
  const page = usePostPageStore();
  const isLoading = usePostPage(({ loadingThreads }) => loadingThreads.has(post.id));
  const isExpanded = usePostPage(({ expandedThreads }) => expandedThreads.has(post.id));
  // Folded, a post with comment_count 7 says 7; unfolded with two replies loaded, it says 2.
  const loadedCount = usePostPage(({ threads }) => threads.get(post.id)?.length ?? 0);
  return (
    <RepliesToggle
      isExpanded={isExpanded}
      count={isExpanded ? loadedCount : post.comment_count}
      isLoading={isLoading}
      onPress={() => void toggleThread(page, post.id)}
    />
  );
}
