import { startTransition, useEffect, useState } from "react";
import type { CommunityPost } from "../../core/api/community/types";
import { usePostPageStore } from "./postPageStore";

/** Enough to fill a tall window. */
const STEP = 12;
const PAUSE_MS = 30;

/**
 * Hundreds of cards at once would hold the page for a second. It opens with those around the
 * reader's place; the others follow in small steps.
 */
export function useGrowingList(name: unknown, posts: CommunityPost[]): CommunityPost[] {
  const page = usePostPageStore();
  const [count, setCount] = useState(() => {
    const place = page.getState().places.get(name);
    return posts.findIndex(({ id }) => id === place?.postId) + 1 + STEP;
  });
  const total = posts.length;

  useEffect(() => {
    if (count === Number.POSITIVE_INFINITY) return;
    const next = count < total ? count + STEP : Number.POSITIVE_INFINITY;
    // As a transition, a step gives way to scrolling and typing.
    const timer = setTimeout(() => startTransition(() => setCount(next)), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [count, total]);

  return posts.slice(0, count);
}
