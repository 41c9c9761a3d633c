/*
 * Drives the hook with fake timers and a mocked service through waiting, a failed check, an
 * unchanged feed, a newer post and the dismissal.
 */
import { act, renderHook } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { useNewPostsNotice } from "./useNewPostsNotice";

const at = (time: string) => [{ created_at: `2025-03-05T${time}:00Z` }] as CommunityPost[];

// Fake timers would otherwise leak into the next test.
afterEach(() => vi.useRealTimers());

test("a newer post is noticed after a minute, and only once", async () => {
  vi.useFakeTimers();
  const latest = vi.spyOn(communityService, "getGlobalFeed");
  const answer = (posts: CommunityPost[]) =>
    latest.mockResolvedValueOnce({ data: posts, next_cursor: null, has_more: false });
  const { result, rerender } = renderHook(({ posts }) => useNewPostsNotice(posts, posts.length > 0), {
    initialProps: { posts: [] as CommunityPost[] },
  });
  // The async variant also lets the awaited answer settle, and act applies the state it sets.
  const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

  // Without posts the hook is disabled, so even two minutes bring no request.
  await wait(120_000);
  expect(latest).not.toHaveBeenCalled();
  rerender({ posts: at("10:00") });
  await wait(59_999);
  expect(latest).not.toHaveBeenCalled();
  // Must be queued before the last millisecond, which completes the minute and sets off the check.
  latest.mockRejectedValueOnce(new Error("offline"));
  await wait(1);
  answer(at("10:00"));
  await wait(60_000);
  expect(result.current.hasNewPosts).toBe(false);
  // One minute newer than the 10:00 shown; the equal time before it did not count.
  answer(at("10:01"));
  await wait(60_000);
  expect(result.current.hasNewPosts).toBe(true);
  act(() => result.current.dismiss());
  expect(result.current.hasNewPosts).toBe(false);
});
