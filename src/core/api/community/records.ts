/*
 * Describes the community's answers as checks, which CommunityService applies to what the server
 * sends. A table gives each field either a helper, such as `required` or `maybeText`, or a plain
 * value, such as 0 or "". The checks nest: feeds and search results list posts, and a post holds
 * its author, its media and perhaps another post.
 */
import { type Check, listOf, maybeText, optional, recordOf, required, webAddress } from "../answer";
import type {
  CommunityPost,
  CommunityProfile,
  CommunitySearchResult,
  CommunitySearchUser,
  FeedPage,
  InfluencerVideo,
  LeaderboardEntry,
  MediaUploadResult,
  PostMedia,
} from "./types";

/**
 * The parent is checked through an arrow function because `post` has no value yet while this table
 * is built; naming it directly would throw. The written-out type is needed as well, since
 * TypeScript cannot infer one from a constant that refers to itself.
 */
export const post: Check<CommunityPost> = recordOf<CommunityPost>({
  id: required,
  post_type: "ORIGINAL",
  parent_post: optional((value) => post(value)),
  reply_to_id: maybeText,
  title: maybeText,
  content: maybeText,
  media: optional(listOf(recordOf<PostMedia>({ id: required, media_url: webAddress }))),
  created_at: "",
  like_count: 0,
  comment_count: 0,
  repost_count: 0,
  is_liked: false,
  is_reposted: false,
  author: recordOf<CommunityPost["author"]>({
    user_id: required,
    username: "",
    avatar_url: maybeText,
    is_following: false,
  }),
});

/**
 * Reuses `post`, as searchResult does, so a field changed there changes in feeds, search and
 * single topics alike.
 */
export const feedPage = recordOf<FeedPage>({ data: listOf(post), next_cursor: maybeText, has_more: false });

export const profile = recordOf<CommunityProfile>({
  user_id: required,
  username: "",
  display_name: maybeText,
  first_name: maybeText,
  last_name: maybeText,
  avatar_url: maybeText,
  bio: maybeText,
  country: maybeText,
  created_at: "",
  post_count: 0,
  following_count: 0,
  follower_count: 0,
  is_following: false,
});

export const searchResult = recordOf<CommunitySearchResult>({
  users: listOf(
    recordOf<CommunitySearchUser>({
      user_id: required,
      username: "",
      email: maybeText,
      avatar_url: maybeText,
    }),
  ),
  posts: listOf(post),
});

/**
 * The result has the type that NewPostRequest takes in `media`, so an uploaded image can go into a
 * new post as it stands.
 */
export const uploadedMedia = recordOf<MediaUploadResult>({
  media_url: required,
  media_type: maybeText,
  width: 0,
  height: 0,
});

export const influencerVideo = recordOf<InfluencerVideo>({
  id: required,
  influencer_name: "",
  description: maybeText,
  video_url: webAddress,
  thumbnail_url: maybeText,
  display_order: 0,
});

/** One without an id keeps its place in the ranking. */
export const leaderboardEntry = recordOf<LeaderboardEntry>({
  id: "",
  username: "",
  avatarUrl: maybeText,
  tierPoints: 0,
  country: maybeText,
});
