export type CommunityPostType = "ORIGINAL" | "REPOST" | "QUOTE";

export interface PostMedia {
  id: string;
  media_url: string;
}

export interface CommunityPost {
  id: string;
  post_type: CommunityPostType;
  /** The post that a repost or a quote carries; null when it is gone. */
  parent_post?: CommunityPost | null;
  /** The post or reply that a reply answers; a topic has none. */
  reply_to_id?: string | null;
  title?: string | null;
  /** A plain repost has none of its own. */
  content?: string | null;
  media?: PostMedia[] | null;
  created_at: string;
  like_count: number;
  comment_count: number;
  repost_count: number;
  is_liked: boolean;
  is_reposted: boolean;
  author: {
    user_id: string;
    username: string;
    avatar_url?: string | null;
    is_following: boolean;
  };
}

export interface FeedPage {
  data: CommunityPost[];
  next_cursor: string | null;
  has_more: boolean;
}

export interface CommunityProfile {
  user_id: string;
  username: string;
  display_name?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  avatar_url?: string | null;
  bio?: string | null;
  /** The English name. */
  country?: string | null;
  created_at: string;
  post_count: number;
  following_count: number;
  follower_count: number;
  is_following: boolean;
  account_id?: string | number | null;
}

export interface CommunitySearchUser {
  user_id: string;
  username: string;
  email?: string | null;
  avatar_url?: string | null;
}

export interface CommunitySearchResult {
  users: CommunitySearchUser[];
  posts: CommunityPost[];
}

export interface MediaUploadResult {
  media_url: string;
  media_type?: string | null;
  width: number;
  height: number;
}

export interface NewPostRequest {
  title?: string;
  content: string;
  reply_to_id?: string;
  post_type: "ORIGINAL";
  media?: MediaUploadResult[];
}

export interface InfluencerVideo {
  id: string;
  influencer_name: string;
  description?: string | null;
  video_url: string;
  thumbnail_url?: string | null;
  /** Lower first. */
  display_order: number;
}

export interface LeaderboardEntry {
  id: string;
  username: string;
  avatarUrl?: string | null;
  levelTier?: number | null;
  tierPoints: number;
  totalWins?: number | null;
  /** The English name. */
  country?: string | null;
  /** The trading account; a member may have none. */
  accountId?: string | number | null;
}

export type ReportReason =
  | "SPAM"
  | "HARASSMENT"
  | "SCAM"
  | "PUMP_AND_DUMP"
  | "HATE_SPEECH"
  | "MISINFORMATION"
  | "IMPERSONATION"
  | "NSFW"
  | "OTHER";

export type CommunityReport = ({ reported_post_id: string } | { reported_user_id: string }) & {
  reason: ReportReason;
  description?: string;
};
