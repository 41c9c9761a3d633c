import { queryOptions, useQuery } from "@tanstack/react-query";
import { safeUrl } from "../../safeUrl";
import { useSessionStore } from "../../session/sessionStore";
import { communityService } from "./communityService";
import { readList, readPost, readPosts, readProfile } from "./readAnswers";
import type {
  CommunityPost,
  CommunitySearchUser,
  FeedPage,
  InfluencerVideo,
  LeaderboardEntry,
} from "./types";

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
  feed: (kind: FeedKind, userId?: string) => [...posts, "feed", kind, kind === "myTopics" ? userId : ""],
  search: (text: string) => [...posts, "search", text],
  hashtag: (tag: string) => [...posts, "hashtag", tag],
  memberPosts: (userId: string) => [...posts, "of-member", userId],
  commentedPosts: (userId: string) => [...posts, "commented", userId],
  topic: (id: string) => [...posts, "topic", id],
  replies: (id: string) => [...posts, "replies", id],
  leaderboard: ["leaderboard"],
  influencerVideos: ["community", "influencer-videos"],
} as const;

/** Readers go from a list to a topic and back: the list is still there, and is asked for again behind it. */
const list = { staleTime: 0, gcTime: 30 * MINUTE, retry: false } as const;

/** The signed-in member. */
export const myCommunityProfileQuery = queryOptions({
  queryKey: communityKeys.myProfile,
  queryFn: async () => readProfile(await communityService.getMyProfile()),
  staleTime: MINUTE,
});

export function useMyCommunityProfile() {
  const isSignedIn = useSessionStore(({ accessToken }) => Boolean(accessToken));
  return useQuery({ ...myCommunityProfileQuery, enabled: isSignedIn });
}

export function memberProfileQuery(userId: string) {
  return queryOptions({
    queryKey: communityKeys.profile(userId),
    queryFn: async () => readProfile(await communityService.getUserProfile(userId)),
    staleTime: 0,
    retry: false,
  });
}

export function fetchFeedPage(kind: FeedKind, userId?: string, cursor?: string): Promise<FeedPage> {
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

/** The topics that a member has replied to. */
export function commentedPostsQuery(userId: string) {
  return queryOptions({
    ...list,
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
      const answer = isSignedIn ? communityService.getPostById(id) : communityService.getPostByIdPublic(id);
      const post = readPost(await answer);
      if (!post) throw new Error("The answer holds no post");
      return { posts: [post] };
    },
  });
}

/** The first replies to a topic or to a reply. */
export function repliesQuery(id: string) {
  return queryOptions({
    ...list,
    queryKey: communityKeys.replies(id),
    queryFn: async (): Promise<PostList> => ({ posts: readPosts(await communityService.getReplies(id)) }),
  });
}

const SEARCH_LIMIT = 10;

export function searchQuery(text: string) {
  return queryOptions({
    ...list,
    staleTime: MINUTE,
    queryKey: communityKeys.search(text),
    queryFn: async (): Promise<PostList & { users: CommunitySearchUser[] }> => {
      const answer = await communityService.unifiedSearch(text, SEARCH_LIMIT);
      const users = readList(answer?.users) as CommunitySearchUser[];
      return {
        users: users
          .filter((user) => user?.user_id && user.username)
          .map((user) => ({ ...user, avatar_url: safeUrl(user.avatar_url) })),
        posts: readPosts(answer?.posts),
      };
    },
  });
}

/** The ranking is the order of the answer. */
export const leaderboardQuery = queryOptions({
  queryKey: communityKeys.leaderboard,
  queryFn: async () => {
    const entries = readList(await communityService.getLeaderboard()) as LeaderboardEntry[];
    return entries
      .filter(Boolean)
      .map((entry) => ({ ...entry, avatarUrl: safeUrl(entry.avatarUrl), tierPoints: entry.tierPoints ?? 0 }));
  },
  staleTime: MINUTE,
});

export const influencerVideosQuery = queryOptions({
  queryKey: communityKeys.influencerVideos,
  queryFn: async () => {
    const videos = readList(await communityService.getInfluencerVideos()) as InfluencerVideo[];
    return videos
      .filter((video) => safeUrl(video?.video_url))
      .map((video) => ({ ...video, thumbnail_url: safeUrl(video.thumbnail_url) }));
  },
  staleTime: MINUTE,
  retry: false,
});

async function postsOf(answer: Promise<FeedPage>): Promise<PostList> {
  return { posts: readPosts((await answer)?.data) };
}
