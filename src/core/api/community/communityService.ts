import { API_BASE } from "../../../settings";
import { apiClient } from "../../http/apiClient";
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import type {
  CommunityPost,
  CommunityProfile,
  CommunityReport,
  CommunitySearchResult,
  FeedPage,
  InfluencerVideo,
  LeaderboardEntry,
  MediaUploadResult,
  NewPostRequest,
} from "./types";

/** Members, topics and replies, and what members do with them. */
export class CommunityService {
  constructor(
    private readonly http = HttpServiceFactory.createAuthHttpService(),
    private readonly publicHttp = HttpServiceFactory.createHttpService(),
    private readonly uploadClient: Pick<typeof apiClient, "post"> = apiClient,
  ) {}

  getMyProfile() {
    return this.http.get<CommunityProfile>("community/profile");
  }

  updateProfile(changes: { bio: string }) {
    return this.http.put<CommunityProfile>("community/profile", changes);
  }

  getUserProfile(userId: string) {
    return this.http.get<CommunityProfile>(`${member(userId)}/profile`);
  }

  getGlobalFeed(cursor?: string | null, limit?: number) {
    return this.http.get<FeedPage>(paged("community/feed/global", cursor, limit));
  }

  /** Posts of the members whom the user follows. */
  getHomeFeed(cursor?: string | null, limit?: number) {
    return this.http.get<FeedPage>(paged("community/feed", cursor, limit));
  }

  getExploreFeed(limit?: number) {
    return this.http.get<FeedPage>(paged("community/explore", null, limit));
  }

  getUserPosts(userId: string, cursor?: string | null, limit?: number) {
    return this.http.get<FeedPage>(paged(`${member(userId)}/posts`, cursor, limit));
  }

  getUserCommentedPosts(userId: string, cursor?: string | null, limit?: number) {
    return this.http.get<FeedPage>(paged(`${member(userId)}/commented-posts`, cursor, limit));
  }

  getHashtagPosts(tag: string, cursor?: string | null, limit?: number) {
    return this.http.get<FeedPage>(paged(`community/hashtags/${encodeURIComponent(tag)}`, cursor, limit));
  }

  getUserRepliesOnPost(userId: string, postId: string) {
    const path = `${member(userId)}/replies-on-post/${encodeURIComponent(postId)}`;
    return this.http.get<CommunityPost[]>(path);
  }

  /** Stores one image of the topic being written, under the id reserved for that topic. */
  async uploadMedia(
    topicId: string,
    file: Blob,
    fileName: string,
    onProgress?: (percent: number) => void,
  ): Promise<MediaUploadResult> {
    const form = new FormData();
    form.append("topicId", topicId);
    form.append("file", file, fileName);
    const { data } = await this.uploadClient.post<MediaUploadResult>(
      `${API_BASE}/community/media/upload`,
      form,
      {
        onUploadProgress: ({ loaded, total }) => {
          if (total) onProgress?.(Math.round((loaded * 100) / total));
        },
      },
    );
    return data;
  }

  /** `path` is the image's place in the store, slashes included. */
  deleteMedia(path: string) {
    return this.http.delete<unknown>(`community/media/${path}`);
  }

  createPost(body: NewPostRequest) {
    return this.http.post<unknown>("community/posts", body);
  }

  replyToPost(id: string, content: string) {
    return this.createPost({ content, reply_to_id: id, post_type: "ORIGINAL" });
  }

  getPostById(id: string) {
    return this.http.get<CommunityPost>(post(id));
  }

  /** For readers who are not signed in. */
  getPostByIdPublic(id: string) {
    return this.publicHttp.get<CommunityPost>(`public/${post(id)}`);
  }

  deletePost(id: string) {
    return this.http.delete<unknown>(post(id));
  }

  getReplies(id: string, limit = 20, offset = 0) {
    return this.http.get<CommunityPost[]>(createQueryLink(`${post(id)}/replies`, { limit, offset }));
  }

  likePost(id: string) {
    return this.http.post<unknown>(`${post(id)}/like`);
  }

  unlikePost(id: string) {
    return this.http.delete<unknown>(`${post(id)}/like`);
  }

  /** With a comment it becomes a quote. */
  repostPost(id: string, content?: string) {
    return this.http.post<unknown>(`${post(id)}/repost`, content ? { content } : undefined);
  }

  undoRepost(id: string) {
    return this.http.delete<unknown>(`${post(id)}/repost`);
  }

  followUser(userId: string) {
    return this.http.post<unknown>(`${member(userId)}/follow`);
  }

  unfollowUser(userId: string) {
    return this.http.delete<unknown>(`${member(userId)}/follow`);
  }

  blockUser(userId: string) {
    return this.http.post<unknown>(`${member(userId)}/block`);
  }

  unblockUser(userId: string) {
    return this.http.delete<unknown>(`${member(userId)}/block`);
  }

  unifiedSearch(q: string, limit?: number, offset?: number) {
    const query = { q, limit: limit || undefined, offset: offset || undefined };
    return this.http.get<CommunitySearchResult>(createQueryLink("community/search", query));
  }

  getLeaderboard() {
    return this.http.get<LeaderboardEntry[]>("ranking/leaderboard");
  }

  getInfluencerVideos() {
    return this.http.get<InfluencerVideo[]>("community/influencer-videos");
  }

  reportUser(report: CommunityReport) {
    return this.http.post<unknown>("community/reports", report);
  }

  getTrendingHashtags(limit = 10) {
    return this.http.get<unknown>(createQueryLink("community/trending", { limit }));
  }

  getTopInfluencers(limit = 5) {
    return this.http.get<unknown>(createQueryLink("community/top-influencers", { limit }));
  }

  getCommunityNotifications(cursor?: string | null, limit = 20) {
    const query = { limit, cursor: cursor || undefined };
    return this.http.get<unknown>(createQueryLink("community/notifications", query));
  }

  getCommunityUnreadCount() {
    return this.http.get<unknown>("community/notifications/unread-count");
  }

  markAllCommunityNotificationsAsRead() {
    return this.http.put<unknown>("community/notifications/read");
  }

  markCommunityNotificationAsRead(id: string) {
    return this.http.put<unknown>(`community/notifications/${encodeURIComponent(id)}/read`);
  }
}

function member(userId: string): string {
  return `community/users/${encodeURIComponent(userId)}`;
}

function post(id: string): string {
  return `community/posts/${encodeURIComponent(id)}`;
}

function paged(path: string, cursor?: string | null, limit?: number): string {
  return createQueryLink(path, { cursor: cursor || undefined, limit: limit || undefined });
}

export const communityService = new CommunityService();
