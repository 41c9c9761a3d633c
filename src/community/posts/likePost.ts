import { changePost } from "../../core/api/community/changePosts";
import { communityKeys } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { renewOnTheirWay } from "../../core/api/invalidate";
import { describeError } from "../../core/describeError";
import { useSessionStore } from "../../core/session/sessionStore";

/** A burst of presses ends when none has come for this long; only its outcome is sent. */
const BURST_MS = 500;

interface Burst {
  /** What the heart showed before the first press. */
  before: boolean;
  timer: ReturnType<typeof setTimeout>;
}

/** They outlive the page: what was pressed last is sent even when the reader has gone on. */
const bursts = new Map<string, Burst>();

export function toggleLike({ id, is_liked }: CommunityPost): void {
  if (!useSessionStore.getState().accessToken) return;
  const burst = bursts.get(id);
  clearTimeout(burst?.timer);
  const before = burst?.before ?? is_liked;
  showLike(id, !is_liked);
  bursts.set(id, { before, timer: setTimeout(() => void sendLike(id, before, !is_liked), BURST_MS) });
}

async function sendLike(id: string, before: boolean, isLiked: boolean): Promise<void> {
  bursts.delete(id);
  if (isLiked === before) return;
  try {
    await (isLiked ? communityService.likePost(id) : communityService.unlikePost(id));
    // A list that was on its way meanwhile may have brought the old heart back, or may yet.
    if (!bursts.has(id)) showLike(id, isLiked);
    renewOnTheirWay(communityKeys.posts);
  } catch (error) {
    console.error("Like action failed:", describeError(error));
    showLike(id, before);
  }
}

/** The count moves only where the heart really flips. */
function showLike(id: string, isLiked: boolean): void {
  changePost(id, (post) =>
    post.is_liked === isLiked
      ? post
      : { ...post, is_liked: isLiked, like_count: Math.max(0, post.like_count + (isLiked ? 1 : -1)) },
  );
}
