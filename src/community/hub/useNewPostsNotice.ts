import { useEffect, useRef, useState } from "react";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { parseMoment } from "../../core/format/date";

const NEW_POSTS_POLL_MS = 60_000;

function newestOf(posts: CommunityPost[]): number {
  return Math.max(0, ...posts.map((post) => parseMoment(post.created_at)?.getTime() ?? 0));
}

/** Tells when somebody has written something newer than all posts shown, in whatever feed. */
export function useNewPostsNotice(posts: CommunityPost[], enabled: boolean) {
  const [hasNewPosts, setHasNewPosts] = useState(false);
  const newestShown = useRef(0);

  useEffect(() => {
    if (posts.length > 0) newestShown.current = newestOf(posts);
  }, [posts]);

  useEffect(() => {
    if (!enabled) return;
    const timer = setInterval(async () => {
      // The next check is never far: a failed one needs no word.
      const page = await communityService.getGlobalFeed(null, 1, { staysOnPage: true }).catch(() => null);
      if (page && newestOf(page.data) > newestShown.current) setHasNewPosts(true);
    }, NEW_POSTS_POLL_MS);
    return () => clearInterval(timer);
  }, [enabled]);

  return { hasNewPosts, dismiss: () => setHasNewPosts(false) };
}
