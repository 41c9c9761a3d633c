import type { QueryKey } from "@tanstack/react-query";
import { queryClient } from "../../queryClient";
import { communityKeys, type PostList } from "./communityQueries";
import type { CommunityPost } from "./types";

type Change = (post: CommunityPost) => CommunityPost | null;

/**
 * Changes posts wherever they are held; null removes one. Lists without a changed post stay the
 * same, and so does every other post: only the cards concerned render again.
 */
export function changePosts(change: Change, queryKey: QueryKey = communityKeys.posts): void {
  queryClient.setQueriesData<PostList>({ queryKey }, (list) => {
    const posts = list?.posts.map(change);
    if (!posts || posts.every((post, index) => post === list?.posts[index])) return undefined;
    return { ...list, posts: posts.filter((post) => post !== null) };
  });
}

/** A post as any list holds it. */
export function findPost(id: string): CommunityPost | undefined {
  const lists = queryClient.getQueriesData<PostList>({ queryKey: communityKeys.posts });
  return lists.flatMap(([, list]) => list?.posts ?? []).find((post) => post.id === id);
}

/** The topic that is being read stays until its page is left. */
export function removePosts(isGone: (post: CommunityPost) => boolean): void {
  const [, , topics] = communityKeys.topic("");
  const lists = queryClient.getQueryCache().findAll({ queryKey: communityKeys.posts });
  for (const { queryKey } of lists)
    if (queryKey[2] !== topics) changePosts((post) => (isGone(post) ? null : post), queryKey);
}

export function changePost(id: string, change: Change): void {
  changePosts((post) => (post.id === id ? change(post) : post));
}
