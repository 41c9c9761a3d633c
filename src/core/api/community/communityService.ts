/*
 * Turns what members do in the community into HTTP requests and runs many of the answers through
 * the checks in records, so that callers get typed values. Methods that ask for `unknown` hand the
 * answer on unchecked, and their callers must narrow it. Most requests go through the signed-in
 * client; the public topic uses a plain one, and files go straight to the upload client. The
 * helpers at the bottom build the paths, escape ids and leave out empty paging values. The class
 * keeps no state besides its clients, so one shared instance serves the program.
 */
import { API_BASE } from "../../../settings";
import { apiClient } from "../../http/apiClient";
import { createQueryLink, HttpServiceFactory, type RequestConfig } from "../../http/httpService";
import { listOf, optional } from "../answer";
import {
  feedPage,
  influencerVideo,
  leaderboardEntry,
  post,
  profile,
  searchResult,
  uploadedMedia,
} from "./records";
import type { CommunityReport, MediaUploadResult, NewPostRequest } from "./types";

/** Members, topics and replies, and what members do with them. */
export class CommunityService {
  /**
   * Each client can be replaced, which the tests use. For uploads an object with nothing but a
   * `post` method is enough.
   */
  constructor(
    private readonly http = HttpServiceFactory.createAuthHttpService(),
    private readonly publicHttp = HttpServiceFactory.createHttpService(),
    private readonly uploadClient: Pick<typeof apiClient, "post"> = apiClient,
  ) {}

  getMyProfile(config?: RequestConfig) {
    return this.http.get("community/profile", config).then(profile);
  }

  updateProfile(changes: { bio: string }) {
    // The check is wrapped in `optional`, unlike in the reads, so a caller should not count on a
    // profile coming back. saveBio puts its own text into the cache instead.
    return this.http.put("community/profile", changes).then(optional(profile));
  }

  getUserProfile(userId: string) {
    return this.http.get(`${member(userId)}/profile`).then(profile);
  }

  getGlobalFeed(cursor?: string | null, limit?: number, config?: RequestConfig) {
    return this.http.get(paged("community/feed/global", cursor, limit), config).then(feedPage);
  }

  /** Posts of the members whom the user follows. */
  getHomeFeed(cursor?: string | null, limit?: number) {
    return this.http.get(paged("community/feed", cursor, limit)).then(feedPage);
  }

  getExploreFeed(limit?: number) {
    // This feed takes no cursor: the null is dropped by `paged`, so at most a limit reaches the
    // query.
    return this.http.get(paged("community/explore", null, limit)).then(feedPage);
  }

  getUserPosts(userId: string, cursor?: string | null, limit?: number, config?: RequestConfig) {
    return this.http.get(paged(`${member(userId)}/posts`, cursor, limit), config).then(feedPage);
  }

  getUserCommentedPosts(userId: string, cursor?: string | null, limit?: number) {
    const path = paged(`${member(userId)}/commented-posts`, cursor, limit);
    return this.http.get(path, { staysOnPage: true }).then(feedPage);
  }

  getHashtagPosts(tag: string, cursor?: string | null, limit?: number) {
    // A tag is free text inside a path, so it must be escaped: "c++" becomes c%2B%2B, and a slash
    // would otherwise start a new path segment.
    const path = paged(`community/hashtags/${encodeURIComponent(tag)}`, cursor, limit);
    return this.http.get(path, { staysOnPage: true }).then(feedPage);
  }

  getUserRepliesOnPost(userId: string, postId: string) {
    const path = `${member(userId)}/replies-on-post/${encodeURIComponent(postId)}`;
    return this.http.get(path, { staysOnPage: true }).then(listOf(post));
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
    // A Blob has no name of its own; without the third argument the form would call the file
    // "blob".
    form.append("file", file, fileName);
    // The address starts with API_BASE because this client is called directly, while the other
    // methods give their service a relative path.
    const { data } = await this.uploadClient.post<unknown>(`${API_BASE}/community/media/upload`, form, {
      staysOnPage: true,
      onUploadProgress: ({ loaded, total }) => {
        // A total that is missing or 0 gives no percentage, so that event is passed over instead
        // of dividing by it. 333 of 1000 bytes reports 33.
        if (total) onProgress?.(Math.round((loaded * 100) / total));
      },
    });
    return uploadedMedia(data);
  }

  /** `path` is the image's place in the store, slashes included. */
  deleteMedia(path: string) {
    // Goes in without encodeURIComponent, which would turn the slashes into %2F.
    return this.http.delete<unknown>(`community/media/${path}`);
  }

  createPost(body: NewPostRequest) {
    return this.http.post<unknown>("community/posts", body);
  }

  replyToPost(id: string, content: string) {
    // A reply is created like a topic and differs by its `reply_to_id`. The type stays "ORIGINAL",
    // the one value that NewPostRequest allows.
    return this.createPost({ content, reply_to_id: id, post_type: "ORIGINAL" });
  }

  getPostById(id: string) {
    return this.http.get(postPath(id)).then(post);
  }

  /** For readers who are not signed in. */
  getPostByIdPublic(id: string) {
    // The path is that of getPostById behind "public/", but the plain client sends it, so no
    // Authorization header goes along even when a token is stored.
    return this.publicHttp.get(`public/${postPath(id)}`).then(post);
  }

  deletePost(id: string) {
    return this.http.delete<unknown>(postPath(id));
  }

  getReplies(id: string, limit = 20, offset = 0) {
    // Replies are paged by offset and not by cursor: with 20 to a page, the third page starts at
    // offset 40.
    const path = createQueryLink(`${postPath(id)}/replies`, { limit, offset });
    return this.http.get(path, { staysOnPage: true }).then(listOf(post));
  }

  likePost(id: string) {
    return this.http.post<unknown>(`${postPath(id)}/like`);
  }

  unlikePost(id: string) {
    return this.http.delete<unknown>(`${postPath(id)}/like`);
  }

  /** With a comment it becomes a quote. */
  repostPost(id: string, content?: string) {
    // An empty comment counts as none, so "" sends no body and stays a plain repost, while "Look"
    // sends {"content":"Look"}.
    return this.http.post<unknown>(`${postPath(id)}/repost`, content ? { content } : undefined);
  }

  undoRepost(id: string) {
    return this.http.delete<unknown>(`${postPath(id)}/repost`);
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
    // A limit or offset of 0 becomes undefined and is left out: "gold & oil" with 10 and 0 asks
    // for q=gold%20%26%20oil&limit=10.
    const query = { q, limit: limit || undefined, offset: offset || undefined };
    return this.http
      .get(createQueryLink("community/search", query), { staysOnPage: true })
      .then(searchResult);
  }

  getLeaderboard(config?: RequestConfig) {
    return this.http.get("ranking/leaderboard", config).then(listOf(leaderboardEntry));
  }

  getInfluencerVideos() {
    return this.http.get("community/influencer-videos", { staysOnPage: true }).then(listOf(influencerVideo));
  }

  reportUser(report: CommunityReport) {
    return this.http.post<unknown>("community/reports", report);
  }

  getTrendingHashtags(limit = 10) {
    return this.http.get<unknown>(createQueryLink("community/trending", { limit }), { staysOnPage: true });
  }

  getTopInfluencers(limit = 5) {
    return this.http.get<unknown>(createQueryLink("community/top-influencers", { limit }), {
      staysOnPage: true,
    });
  }

  getCommunityNotifications(cursor?: string | null, limit = 20) {
    // A null or empty cursor is left out, so the first page is asked for with the limit alone.
    const query = { limit, cursor: cursor || undefined };
    return this.http.get<unknown>(createQueryLink("community/notifications", query), { staysOnPage: true });
  }

  getCommunityUnreadCount() {
    return this.http.get<unknown>("community/notifications/unread-count", { staysOnPage: true });
  }

  markAllCommunityNotificationsAsRead() {
    return this.http.put<unknown>("community/notifications/read");
  }

  markCommunityNotificationAsRead(id: string) {
    return this.http.put<unknown>(`community/notifications/${encodeURIComponent(id)}/read`);
  }
}

/**
 * Ids are escaped here, so callers pass them raw; one escaped before would be escaped twice, its
 * "%" turning into "%25".
 */
function member(userId: string): string {
  return `community/users/${encodeURIComponent(userId)}`;
}

/**
 * Has no leading slash, since getPostByIdPublic puts "public/" in front.
 */
function postPath(id: string): string {
  return `community/posts/${encodeURIComponent(id)}`;
}

/**
 * Null, "" and 0 all become undefined, which createQueryLink leaves out. With neither value the
 * path stays bare, and the page size is left to the server.
 */
function paged(path: string, cursor?: string | null, limit?: number): string {
  return createQueryLink(path, { cursor: cursor || undefined, limit: limit || undefined });
}

export const communityService = new CommunityService();
