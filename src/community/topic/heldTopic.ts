import { communityKeys, type PostList } from "../../core/api/community/communityQueries";
import { queryClient } from "../../core/queryClient";

/** The topic as the list showed it from which the reader comes: there to read while it loads. */
export function heldTopic(id: string): PostList | undefined {
  const lists = queryClient.getQueriesData<PostList>({ queryKey: communityKeys.posts });
  const topic = lists.flatMap(([, list]) => list?.posts ?? []).find((post) => post.id === id);
  return topic && { posts: [topic] };
}
