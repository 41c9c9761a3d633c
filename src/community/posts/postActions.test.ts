/*
 * Runs the post actions against the real query cache, session store and toasts, with only the
 * service calls replaced by spies. Two cached lists both hold post "a", so a test can see whether
 * a change reaches every copy or just one. Fake timers step through the like burst and let
 * promises settle that an action does not wait for.
 */
import { renderHook } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { communityKeys, type PostList } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import { useCommunityToasts } from "../communityToastStore";
import { toggleLike } from "./likePost";
import { FeedPendingUpdatesStore, usePendingUpdates } from "./pendingUpdates";
import { deletePost, reply, repost, toggleFollow, toggleThread } from "./postActions";
import { createPostPage } from "./postPageStore";

const FEED = communityKeys.feed("new");
const RESULTS = communityKeys.hashtag("gold");

/**
 * Starts with 4 likes, 2 comments and nothing pressed; the counts expected below are reckoned from
 * these.
 */
function post(id: string, fields: Partial<CommunityPost> = {}): CommunityPost {
  return {
    id,
    post_type: "ORIGINAL",
    created_at: "2025-03-05T10:00:00Z",
    like_count: 4,
    comment_count: 2,
    repost_count: 0,
    is_liked: false,
    is_reposted: false,
    author: { user_id: `author of ${id}`, username: id, is_following: false },
    ...fields,
  };
}

/**
 * Reads the cache afresh at each call, since a change puts new objects in place of the old ones.
 */
const shown = (id: string, list: readonly unknown[] = FEED) =>
  queryClient.getQueryData<PostList>(list)?.posts.find((one) => one.id === id) as CommunityPost;
const toasts = () => useCommunityToasts.getState().toasts.map(({ message }) => message);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "error").mockImplementation(() => {});
  useSessionStore.setState({ accessToken: "token" });
  queryClient.setQueryData(FEED, { posts: [post("a"), post("b")] });
  queryClient.setQueryData(RESULTS, { posts: [post("a")] });
});

afterEach(() => {
  // Lets a burst that is still waiting run out while the fake clock is there; its timers would not
  // fire once the real ones are back.
  vi.runAllTimers();
  vi.useRealTimers();
  queryClient.clear();
});

describe("a burst of likes", () => {
  // The post is looked up again before each press, because toggleLike wants the opposite of the
  // is_liked it is given. Passing the same object three times would ask for a like three times.
  const press = (times: number) => {
    for (let time = 0; time < times; time++) toggleLike(shown("a"));
  };

  // An even number of presses ends where the server already stands, so nothing is sent; three
  // presses end liked, with one request and 4 + 1 = 5 likes.
  test.each([
    [1, [["a"]], true, 5],
    [2, [], false, 4],
    [3, [["a"]], true, 5],
  ])("of %i sends only its outcome", async (times, sent, isLiked, count) => {
    const like = vi.spyOn(communityService, "likePost").mockResolvedValue(null);
    press(times);
    // The press was made on the feed's copy, yet the hashtag results change too, and before
    // anything is sent.
    expect(shown("a", RESULTS)).toMatchObject({ is_liked: isLiked, like_count: count });
    // One millisecond short of the burst's 500, so the request must still be waiting.
    await vi.advanceTimersByTimeAsync(499);
    expect(like).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(like.mock.calls).toEqual(sent);
    expect(shown("b").like_count).toBe(4);
  });

  test("that fails takes back only what it changed", async () => {
    const like = vi.spyOn(communityService, "likePost").mockRejectedValue(new Error("offline"));
    press(1);
    // A fresh list has come meanwhile, in which nothing is liked.
    queryClient.setQueryData(RESULTS, { posts: [post("a", { like_count: 7 })] });
    await vi.advanceTimersByTimeAsync(500);
    expect(like).toHaveBeenCalledOnce();
    // The feed had gone from 4 to 5 and returns to 4. The fresh list was never raised, its heart
    // is already off, and so its 7 stays instead of becoming 6.
    expect(shown("a")).toMatchObject({ is_liked: false, like_count: 4 });
    expect(shown("a", RESULTS).like_count).toBe(7);
  });
});

test("a heart follows the last press, though the answer to an earlier one comes later", async () => {
  let answer = (_: null) => {};
  vi.spyOn(communityService, "likePost").mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // The first request hangs while the second burst ends. Its timer finds isSending set and leaves
  // the work to the running loop, which compares wanted with stored again once the answer is in.
  const unlike = vi.spyOn(communityService, "unlikePost").mockResolvedValue(null);
  toggleLike(shown("a"));
  await vi.advanceTimersByTimeAsync(500);
  toggleLike(shown("a"));
  await vi.advanceTimersByTimeAsync(500);
  // Both under way at once could reach the server the other way round.
  expect(unlike).not.toHaveBeenCalled();
  answer(null);
  await vi.advanceTimersByTimeAsync(0);
  expect(unlike).toHaveBeenCalledExactlyOnceWith("a");
  expect(shown("a")).toMatchObject({ is_liked: false, like_count: 4 });
});

describe("a reply", () => {
  // The missing session is thrown inside the action's own try block, so it takes the same way as a
  // server error: a toast, and false for the dialog.
  test("is refused without a session, and its dialog told so", async () => {
    const send = vi.spyOn(communityService, "replyToPost").mockResolvedValue(null);
    useSessionStore.setState({ accessToken: null });
    expect(await reply(createPostPage(), "a", "Hello")).toBe(false);
    expect(await repost("a", "Look")).toBe(false);
    expect(send).not.toHaveBeenCalled();
    expect(toasts()).toEqual(expect.arrayContaining(["Failed to post reply", "Failed to repost"]));
  });

  // No profile is cached here, so the thread cannot be loaded again, but the count still goes from
  // 2 to 3.
  test("is sent though the own profile is missing", async () => {
    vi.spyOn(communityService, "replyToPost").mockResolvedValue(null);
    expect(await reply(createPostPage(), "a", "Hello")).toBe(true);
    expect(shown("a").comment_count).toBe(3);
  });

  test("deep in a thread counts for its post, whose thread is loaded again", async () => {
    // The reply goes to r2, which answers r1, which answers the post. The loaded thread of "a" is
    // what leads from r2 back to the post.
    const deep = [post("r1", { reply_to_id: "a" }), post("r2", { reply_to_id: "r1" })];
    const load = vi.spyOn(communityService, "getUserRepliesOnPost").mockResolvedValue(deep);
    vi.spyOn(communityService, "replyToPost").mockResolvedValue(null);
    queryClient.setQueryData(communityKeys.myProfile, { user_id: "me" });
    const page = createPostPage({ threadsOf: "someone" });
    await toggleThread(page, "a");
    expect(await reply(page, "r2", "Indeed")).toBe(true);
    // The reply action returns before the thread is loaded again; this lets that loading finish.
    // It asks for the reader's replies, "me", where the first press asked for those of "someone".
    await vi.advanceTimersByTimeAsync(0);
    expect(load.mock.calls).toEqual([
      ["someone", "a"],
      ["me", "a"],
    ]);
    expect(shown("a").comment_count).toBe(3);
  });
});

// Two replies come back for a count of 7, so there are more. Without threadsOf the general list
// r1, r2 is fetched as well, and "mine" is added behind it while the r2 in both appears once. With
// threadsOf the member's own two are all.
test.each([
  [{}, ["r1", "r2", "mine"]],
  [{ threadsOf: "someone" }, ["r2", "mine"]],
])("a thread on a page with the rules %j shows %j", async (rules, ids) => {
  queryClient.setQueryData(FEED, { posts: [post("a", { comment_count: 7 })] });
  queryClient.setQueryData(communityKeys.myProfile, { user_id: "me" });
  vi.spyOn(communityService, "getUserRepliesOnPost").mockResolvedValue([post("r2"), post("mine")]);
  vi.spyOn(communityService, "getReplies").mockResolvedValue([post("r1"), post("r2")]);
  const page = createPostPage(rules);
  await toggleThread(page, "a");
  expect(
    page
      .getState()
      .threads.get("a")
      ?.map(({ id }) => id),
  ).toEqual(ids);
});

// A failure stores no thread and clears the loading mark, so the second press asks the server
// again rather than just unfolding.
test("replies that cannot be loaded say so, and can be asked for again", async () => {
  vi.spyOn(communityService, "getUserRepliesOnPost")
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValue([]);
  const page = createPostPage({ threadsOf: "someone" });
  await toggleThread(page, "a");
  expect(toasts()).toContain("Unable to load this topic. Please try again.");
  await toggleThread(page, "a");
  expect(page.getState().expandedThreads.has("a")).toBe(true);
});

test("following an author shows on all of their posts, and is taken back when refused", async () => {
  const author = { user_id: "ann", username: "ann", is_following: false };
  queryClient.setQueryData(FEED, { posts: [post("a", { author }), post("b", { author }), post("c")] });
  let refuse = (_: Error) => {};
  const answer = new Promise<never>((_, reject) => {
    refuse = reject;
  });
  const follow = vi.spyOn(communityService, "followUser").mockReturnValue(answer);
  const page = createPostPage();
  const done = toggleFollow(page, author);
  // Comes while the first request is open and must be turned away by pendingFollows, which is why
  // followUser is called once. The new state is visible without waiting, as it is shown before the
  // first await.
  void toggleFollow(page, author);
  const following = () => ["a", "b", "c"].map((id) => shown(id).author.is_following);
  expect(following()).toEqual([true, true, false]);
  refuse(new Error("no"));
  await done;
  expect(follow).toHaveBeenCalledOnce();
  expect(following()).toEqual([false, false, false]);
  expect(page.getState().pendingFollows.size).toBe(0);
});

test("a deleted post leaves every list but the topic being read", async () => {
  vi.spyOn(communityService, "deletePost").mockResolvedValue(null);
  queryClient.setQueryData(communityKeys.topic("a"), { posts: [post("a")] });
  const afterDelete = vi.fn();
  // The last argument says that this is a post and not a reply; only then is afterDelete called.
  await deletePost(createPostPage({ afterDelete }), "a", false);
  expect([shown("a"), shown("a", RESULTS)]).toEqual([undefined, undefined]);
  expect(shown("a", communityKeys.topic("a"))).toBeTruthy();
  expect(afterDelete).toHaveBeenCalledExactlyOnceWith("a");
});

// The hook is given the feed alone, so the results keep 4 likes while the feed reaches 4 + 2 = 6.
// The update for "elsewhere" matches no post and changes nothing.
test("live counts raise those shown", () => {
  const { unmount } = renderHook(() => usePendingUpdates(FeedPendingUpdatesStore, FEED));
  const { pushUpdate } = FeedPendingUpdatesStore.getState();
  for (const type of ["LIKE", "LIKE", "COMMENT"] as const) pushUpdate({ postId: "a", type });
  pushUpdate({ postId: "elsewhere", type: "REPOST" });
  expect(shown("a")).toMatchObject({ like_count: 6, comment_count: 3, repost_count: 0 });
  expect(shown("a", RESULTS).like_count).toBe(4);

  // Without a subscriber an update stays in the store. Finding exactly one also shows that the
  // four before were consumed, and taking it out leaves the shared store empty.
  unmount();
  pushUpdate({ postId: "a", type: "LIKE" });
  expect(FeedPendingUpdatesStore.getState().consumeUpdates()).toHaveLength(1);
});
