import { changePost } from "../../core/api/community/changePosts";
import { communityKeys } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { renewOnTheirWay } from "../../core/api/invalidate";
import { describeError } from "../../core/describeError";
import { useSessionStore } from "../../core/session/sessionStore";

/** A burst of presses ends when none has come for this long; only its outcome is sent. */
const BURST_MS = 500;

interface Like {
  /** What the reader wants, and the heart shows. */
  isWanted: boolean;
  /** What the server last agreed to. */
  isStored: boolean;
  /** Runs during a burst. */
  timer?: ReturnType<typeof setTimeout>;
  isSending: boolean;
}

/** Those not settled yet. They outlive the page: what was pressed last is sent even when the reader has gone on. */
const likes = new Map<string, Like>();

export function toggleLike({ id, is_liked }: CommunityPost): void {
  if (!useSessionStore.getState().accessToken) return;
  const like = likes.get(id) ?? { isWanted: is_liked, isStored: is_liked, isSending: false };
  likes.set(id, like);
  like.isWanted = !is_liked;
  showLike(id, like.isWanted);
  clearTimeout(like.timer);
  like.timer = setTimeout(() => {
    like.timer = undefined;
    if (!like.isSending) void settle(id, like);
  }, BURST_MS);
}

/** One request at a time, so that a like and its withdrawal cannot overtake each other. */
async function settle(id: string, like: Like): Promise<void> {
  like.isSending = true;
  while (!like.timer && like.isWanted !== like.isStored) {
    const isLiked = like.isWanted;
    try {
      await (isLiked ? communityService.likePost(id) : communityService.unlikePost(id));
      like.isStored = isLiked;
      renewOnTheirWay(communityKeys.posts);
    } catch (error) {
      console.error("Like action failed:", describeError(error));
      if (!like.timer) like.isWanted = like.isStored;
    }
    // A list that was on its way meanwhile may have brought the old heart back.
    showLike(id, like.isWanted);
  }
  like.isSending = false;
  if (!like.timer) likes.delete(id);
}

/** The count moves only where the heart really flips. */
function showLike(id: string, isLiked: boolean): void {
  changePost(id, (post) =>
    post.is_liked === isLiked
      ? post
      : { ...post, is_liked: isLiked, like_count: Math.max(0, post.like_count + (isLiked ? 1 : -1)) },
  );
}
