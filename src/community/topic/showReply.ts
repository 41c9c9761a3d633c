import type { QueryKey } from "@tanstack/react-query";
import { changePost } from "../../core/api/community/changePosts";
import { communityKeys, type PostList } from "../../core/api/community/communityQueries";
import { queryClient } from "../../core/queryClient";

/**
 * Brings a new reply on screen. The topic and its direct replies count and list their own answers;
 * anything deeper stands in the list that holds the answered reply.
 */
export async function showReply(topicId: string, targetId: string): Promise<void> {
  const holdsTarget = (list?: PostList) => list?.posts.some(({ id }) => id === targetId) ?? false;
  const hasOwnList =
    targetId === topicId || holdsTarget(queryClient.getQueryData(communityKeys.replies(topicId)));
  if (hasOwnList) changePost(targetId, (post) => ({ ...post, comment_count: post.comment_count + 1 }));
  const queryKey: QueryKey = hasOwnList ? communityKeys.replies(targetId) : communityKeys.posts;
  await queryClient.refetchQueries(
    {
      type: "active",
      queryKey,
      predicate: ({ state }) => hasOwnList || holdsTarget(state.data as PostList | undefined),
    },
    { throwOnError: true },
  );
}
