import { queryOptions, useQuery } from "@tanstack/react-query";
import type { RequestConfig } from "../../http/httpService";
import { useSessionStore } from "../../session/sessionStore";
import { communityService } from "./communityService";
import type { CommunityPost, FeedPage } from "./types";

const MINUTE = 60_000;

export type FeedKind = "new" | "hot" | "top" | "myTopics";

/**
 * Every answer that holds posts has them in `posts` and its key begins with `posts`, so that a
 * like or a deletion reaches each place that shows the post (`changePosts`).
 */
export interface PostList {
  posts: CommunityPost[];
}

const posts = ["community", "posts"] as const;

export const communityKeys = {
  myProfile: ["community", "my-profile"],
  profile: (userId: string) => ["community", "profile", userId],
  posts,
  feeds: [...posts, "feed"],
  feed: (kind: FeedKind, userId?: string) => [...posts, "feed", kind, kind === "myTopics" ? userId : ""],
  search: (text: string) => [...posts, "search", text],
  hashtag: (tag: string) => [...posts, "hashtag", tag],
  memberPosts: (userId: string) => [...posts, "of-member", userId],
  commentedPosts: (userId: string) => [...posts, "commented", userId],
  topic: (id: string) => [...posts, "topic", id],
  allReplies: [...posts, "replies"],
  replies: (id: string) => [...posts, "replies", id],
  leaderboard: ["leaderboard"],
  influencerVideos: ["community", "influencer-videos"],
} as const;

/** Readers go from a list to a topic and back: the list is still there, and is asked for again behind it. */
const list = { staleTime: 0, gcTime: 30 * MINUTE, retry: false } as const;

/** The signed-in member. */
export const myCommunityProfileQuery = queryOptions({
  queryKey: communityKeys.myProfile,
  queryFn: () => communityService.getMyProfile(),
  staleTime: MINUTE,
});

export function useMyCommunityProfile() {
  const isSignedIn = useSessionStore(({ accessToken }) => Boolean(accessToken));
  return useQuery({ ...myCommunityProfileQuery, enabled: isSignedIn });
}

export function memberProfileQuery(userId: string) {
  return queryOptions({
    queryKey: communityKeys.profile(userId),
    queryFn: () => communityService.getUserProfile(userId),
    staleTime: 0,
    retry: false,
  });
}

function fetchFeedPage(kind: FeedKind, userId?: string, cursor?: string): Promise<FeedPage> {
  if (kind === "hot" || kind === "top") return communityService.getExploreFeed();
  if (kind !== "myTopics") return communityService.getGlobalFeed(cursor);
  if (!userId) return Promise.reject(new Error("User ID required for My Topics"));
  return communityService.getUserPosts(userId, cursor);
}

export function feedQuery(kind: FeedKind, userId?: string) {
  return queryOptions({
    ...list,
    queryKey: communityKeys.feed(kind, userId),
    queryFn: () => postsOf(fetchFeedPage(kind, userId)),
    enabled: kind !== "myTopics" || Boolean(userId),
  });
}

export function hashtagQuery(tag: string) {
  return queryOptions({
    ...list,
    queryKey: communityKeys.hashtag(tag),
    queryFn: () => postsOf(communityService.getHashtagPosts(tag)),
  });
}

export function memberPostsQuery(userId: string) {
  return queryOptions({
    ...list,
    queryKey: communityKeys.memberPosts(userId),
    queryFn: () => postsOf(communityService.getUserPosts(userId)),
  });
}

/** The topics that a member has replied to. While there are none, each look at them asks again. */
export function commentedPostsQuery(userId: string) {
  return queryOptions({
    ...list,
    staleTime: ({ state }) => ((state.data as PostList | undefined)?.posts.length ? MINUTE : 0),
    queryKey: communityKeys.commentedPosts(userId),
    queryFn: async (): Promise<PostList> => {
      const answer = await postsOf(communityService.getUserCommentedPosts(userId));
      return { posts: answer.posts.filter((post) => !post.reply_to_id) };
    },
  });
}

/** One topic, as a list of one. */
export function topicQuery(id: string, isSignedIn: boolean) {
  return queryOptions({
    ...list,
    gcTime: 0, // one that was deleted or whose author was blocked must not come back
    queryKey: communityKeys.topic(id),
    queryFn: async (): Promise<PostList> => {
      const post = isSignedIn ? communityService.getPostById(id) : communityService.getPostByIdPublic(id);
      return { posts: [await post] };
    },
  });
}

/** The first replies to a topic or to a reply. */
export function repliesQuery(id: string) {
  return queryOptions({
    ...list,
    queryKey: communityKeys.replies(id),
    queryFn: async (): Promise<PostList> => ({ posts: await communityService.getReplies(id) }),
  });
}

const SEARCH_LIMIT = 10;

export function searchQuery(text: string) {
  return queryOptions({
    ...list,
    staleTime: MINUTE,
    queryKey: communityKeys.search(text),
    queryFn: () => communityService.unifiedSearch(text, SEARCH_LIMIT),
  });
}

/** The ranking is the order of the answer. */
export function leaderboardQuery(config?: RequestConfig) {
  return queryOptions({
    queryKey: communityKeys.leaderboard,
    queryFn: () => communityService.getLeaderboard(config),
    staleTime: MINUTE,
  });
}

export const influencerVideosQuery = queryOptions({
  queryKey: communityKeys.influencerVideos,
  queryFn: () => communityService.getInfluencerVideos(),
  staleTime: MINUTE,
  retry: false,
});

async function postsOf(answer: Promise<FeedPage>): Promise<PostList> {
  return { posts: (await answer).data };
}
