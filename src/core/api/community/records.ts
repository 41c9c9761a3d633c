import { type Check, listOf, optional, recordOf, required, webAddress } from "../answer";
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

export const post: Check<CommunityPost> = recordOf<CommunityPost>({
  id: required,
  post_type: "ORIGINAL",
  parent_post: optional((value) => post(value)),
  media: optional(listOf(recordOf<PostMedia>({ id: required, media_url: webAddress }))),
  created_at: "",
  like_count: 0,
  comment_count: 0,
  repost_count: 0,
  is_liked: false,
  is_reposted: false,
  author: recordOf<CommunityPost["author"]>({ user_id: required, username: "", is_following: false }),
});

export const feedPage = recordOf<FeedPage>({ data: listOf(post), has_more: false });

export const profile = recordOf<CommunityProfile>({
  user_id: required,
  username: "",
  created_at: "",
  post_count: 0,
  following_count: 0,
  follower_count: 0,
  is_following: false,
});

export const searchResult = recordOf<CommunitySearchResult>({
  users: listOf(recordOf<CommunitySearchUser>({ user_id: required, username: "" })),
  posts: listOf(post),
});

export const uploadedMedia = recordOf<MediaUploadResult>({ media_url: required, width: 0, height: 0 });

export const influencerVideo = recordOf<InfluencerVideo>({
  id: required,
  influencer_name: "",
  video_url: webAddress,
  display_order: 0,
});

/** One without an id keeps its place in the ranking. */
export const leaderboardEntry = recordOf<LeaderboardEntry>({ id: "", username: "", tierPoints: 0 });
