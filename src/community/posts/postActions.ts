/*
 * Carries out what a press or a dialog asks for: it checks the session, calls the community
 * service, then brings the cached lists and the page store in line and reports by toast. Follows
 * and withdrawn reposts are shown before the server answers and taken back on failure; reposts,
 * replies, deletions and blocks are shown after it has agreed. Threads live in the page store,
 * apart from the query cache, so some actions have to update both.
 */
import { changePost, changePosts, findPost, removePosts } from "../../core/api/community/changePosts";
import {
  communityKeys,
  myCommunityProfileQuery,
  type PostList,
} from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { renewOnTheirWay } from "../../core/api/invalidate";
import { describeError } from "../../core/describeError";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import { translator } from "../../i18n/translator";
import { showCommunityToast } from "../communityToastStore";
import { mark, openDialog, type PostPageStore } from "./postPageStore";

/**
 * What members do with posts, the same on every page; what differs stands in the page's rules.
 * Actions that a dialog waits for tell whether they succeeded.
 */

function isSignedIn(): boolean {
  return Boolean(useSessionStore.getState().accessToken);
}

function myUserId(): string | undefined {
  // Reads the cache without a request, so it is undefined until the profile has been loaded.
  return queryClient.getQueryData(myCommunityProfileQuery.queryKey)?.user_id;
}

/** Whoever does something with a post may be typing on the page: a failing server must not take it away. */
function tellFailure(log: string, error: unknown, text: string): void {
  console.error(log, describeError(error));
  showCommunityToast(text, "danger");
}

/**
 * Ids whose repost is being withdrawn. The set belongs to the module and not to a page, so a
 * second press is ignored wherever it comes from.
 */
const undoing = new Set<string>();

export function pressRepost(page: PostPageStore, post: CommunityPost): void {
  if (post.is_reposted) void undoRepost(post.id);
  else openDialog(page, { kind: "repost", post });
}

async function undoRepost(id: string): Promise<void> {
  if (!isSignedIn() || undoing.has(id)) return;
  undoing.add(id);
  showRepost(id, false);
  try {
    await communityService.undoRepost(id);
    renewOnTheirWay(communityKeys.posts);
    showCommunityToast(translator.t("community.community.repostUndone"));
  } catch (error) {
    tellFailure("Undo repost failed:", error, translator.t("community.community.undoRepostFailed"));
    // Flips the mark back, which also returns the one that was taken off the count.
    showRepost(id, true);
  } finally {
    undoing.delete(id);
  }
}

/** With a comment it becomes a quote. */
export async function repost(id: string, comment: string): Promise<boolean> {
  try {
    // Thrown inside the try block so that a missing session also gives a toast and false, instead
    // of leaving the dialog without an answer.
    if (!isSignedIn()) throw new Error("Not signed in");
    showCommunityToast(translator.t("community.community.repostToastSubmitting"));
    await communityService.repostPost(id, comment);
    renewOnTheirWay(communityKeys.posts);
  } catch (error) {
    tellFailure("Repost failed:", error, translator.t("community.community.repostFailed"));
    return false;
  }
  showRepost(id, true);
  showCommunityToast(translator.t("community.community.repostSuccess"));
  return true;
}

function showRepost(id: string, isReposted: boolean): void {
  // A copy that already has the wanted state is returned as it is, so showing the same state twice
  // does not count twice.
  changePost(id, (post) =>
    post.is_reposted === isReposted
      ? post
      : {
          ...post,
          is_reposted: isReposted,
          repost_count: Math.max(0, post.repost_count + (isReposted ? 1 : -1)),
        },
  );
}

/** `show` puts the new state on screen, and the old one back when it was refused. */
export async function toggleFollow(
  page: PostPageStore,
  { user_id, is_following }: Pick<CommunityPost["author"], "user_id" | "is_following">,
  show = showFollow,
): Promise<boolean> {
  // Keyed by the author and not by the post: while one request runs, a press on another post by
  // the same author is refused too.
  if (!isSignedIn() || page.getState().pendingFollows.has(user_id)) return false;
  mark(page, "pendingFollows", user_id, true);
  show(user_id, !is_following);
  try {
    await (is_following ? communityService.unfollowUser(user_id) : communityService.followUser(user_id));
    renewOnTheirWay(communityKeys.posts);
    showCommunityToast(
      translator.t(is_following ? "community.profile.unfollowSuccess" : "community.profile.followSuccess"),
    );
    return true;
  } catch (error) {
    tellFailure(
      "Follow action failed:",
      error,
      translator.t(is_following ? "community.profile.unfollowFailed" : "community.profile.followFailed"),
    );
    // Here is_following is still the value from before the press, so it serves both to choose the
    // request and to restore the old state.
    show(user_id, is_following);
    return false;
  } finally {
    mark(page, "pendingFollows", user_id, false);
  }
}

function showFollow(userId: string, isFollowing: boolean): void {
  changePosts((post) =>
    post.author.user_id === userId && post.author.is_following !== isFollowing
      ? { ...post, author: { ...post.author, is_following: isFollowing } }
      : post,
  );
}

export async function reply(page: PostPageStore, targetId: string, text: string): Promise<boolean> {
  try {
    if (!isSignedIn()) throw new Error("Not signed in");
    await communityService.replyToPost(targetId, text);
  } catch (error) {
    tellFailure("Reply failed:", error, translator.t("community.community.replyFailed"));
    return false;
  }
  showCommunityToast(translator.t("community.community.replySuccess"));
  // A page may bring its own way of showing a reply; otherwise the thread is loaded again. It is
  // not awaited, so the dialog hears of success at once, and a failure here is logged without
  // turning the result into false.
  const { showReply = (id: string) => reloadThread(page, id) } = page.getState().rules;
  // The reply stands, whatever becomes of showing it.
  showReply(targetId).catch((error) => console.error("Failed to refresh replies:", describeError(error)));
  return true;
}

/** Whose replies are shown is then the reader's, who wants to see the new one. */
async function reloadThread(page: PostPageStore, targetId: string): Promise<void> {
  // Finds the post that the reply counts for. If the target is an answer unfolded under r1,
  // directId is r1, and the thread that holds r1 names the post. If no thread holds it, the target
  // itself is taken as the post.
  const directId = directReplyAbove(targetId);
  const threads = [...page.getState().threads];
  const [postId = targetId] = threads.find(([, replies]) => replies.some(({ id }) => id === directId)) ?? [];
  changePost(postId, (post) => ({ ...post, comment_count: post.comment_count + 1 }));
  // Without a cached profile this is undefined, and only the unfolded answers are fetched again.
  const userId = myUserId();
  await Promise.all([
    queryClient.refetchQueries({ type: "active", queryKey: communityKeys.replies(directId) }),
    userId && loadThread(page, userId, postId),
  ]);
}

/** The reply whose unfolded answers hold this one; one that stands in none is direct itself. */
function directReplyAbove(id: string): string {
  const unfolded = queryClient.getQueriesData<PostList>({
    type: "active",
    queryKey: communityKeys.allReplies,
  });
  const [queryKey] = unfolded.find(([, answers]) => answers?.posts.some((answer) => answer.id === id)) ?? [];
  // Relies on the key of a list of answers ending with the id of the reply they stand under.
  return queryKey ? String(queryKey.at(-1)) : id;
}

/** One member's replies; where the page is not about a member, and there are more, the others' too. */
async function loadThread(page: PostPageStore, userId: string, postId: string): Promise<void> {
  const theirs = await communityService.getUserRepliesOnPost(userId, postId);
  // A post that is not found counts as 0, so no second request is made for it. After a reply the
  // count has already been raised, so the new one is included in the comparison.
  const hasMore = theirs.length < (findPost(postId)?.comment_count ?? 0);
  const all = hasMore && !page.getState().rules.threadsOf ? await communityService.getReplies(postId) : [];
  // The general list keeps its order, and the member's replies that it lacks follow: r1, r2 with
  // r2, r3 gives r1, r2, r3.
  const replies = [...all, ...theirs.filter(({ id }) => all.every((reply) => reply.id !== id))];
  // A new Map is set because subscribers compare by identity and would not notice a change inside
  // the old one.
  page.setState(({ threads }) => ({ threads: new Map(threads).set(postId, replies) }));
}

/** A thread is loaded once; later it only folds and unfolds. */
export async function toggleThread(page: PostPageStore, postId: string): Promise<void> {
  const { expandedThreads, loadingThreads, threads, rules } = page.getState();
  // Asks whether the thread is there, not whether it has replies: an empty one counts as loaded
  // and is not fetched again.
  if (expandedThreads.has(postId) || threads.has(postId)) {
    mark(page, "expandedThreads", postId, !expandedThreads.has(postId));
    return;
  }
  const userId = rules.threadsOf ?? myUserId();
  if (!isSignedIn() || !userId || loadingThreads.has(postId)) return;
  // Set before the first await, so a second press during loading is stopped by the check above.
  mark(page, "loadingThreads", postId, true);
  try {
    await loadThread(page, userId, postId);
    // Unfolds after the replies have come; a failed load stays folded, and the next press tries
    // again.
    mark(page, "expandedThreads", postId, true);
  } catch (error) {
    tellFailure("Failed to load replies:", error, translator.t("community.topic.topicError"));
  } finally {
    mark(page, "loadingThreads", postId, false);
  }
}

export async function deletePost(page: PostPageStore, id: string, isReply: boolean): Promise<void> {
  if (!isSignedIn()) return;
  try {
    await communityService.deletePost(id);
    renewOnTheirWay(communityKeys.posts);
  } catch (error) {
    tellFailure(
      "Delete failed:",
      error,
      translator.t(
        isReply ? "community.community.deleteReplyFailed" : "community.community.deletePostFailed",
      ),
    );
    return;
  }
  showCommunityToast(
    translator.t(
      isReply ? "community.community.deleteReplySuccess" : "community.community.deletePostSuccess",
    ),
  );
  // Must be looked up before the lists are changed: once the answer is gone from them, nothing
  // leads to the reply above it.
  const aboveId = directReplyAbove(id);
  const answers = queryClient.getQueryData<PostList>(communityKeys.replies(aboveId))?.posts ?? [];
  // Not every count includes the answers to answers: what is left to unfold keeps its button.
  const left = answers.filter((answer) => answer.id !== id).length;
  // With a count of 3 and three answers cached, both sides give 2. With a count of 1 and three
  // cached, 1 - 1 would be 0, but the two that are left win.
  const countDown = (post: CommunityPost) =>
    post.id === aboveId ? { ...post, comment_count: Math.max(left, post.comment_count - 1) } : post;
  changePosts(countDown);
  removePosts((post) => post.id === id);
  // The page's threads are copies outside the query cache, so the removal and the lower count have
  // to be repeated on them.
  page.setState(({ threads }) => ({
    threads: new Map(
      [...threads].map(([postId, replies]) => [
        postId,
        replies.filter((one) => one.id !== id).map(countDown),
      ]),
    ),
  }));
  if (!isReply) page.getState().rules.afterDelete?.(id);
}

export async function blockMember(page: PostPageStore, userId: string): Promise<boolean> {
  if (!isSignedIn()) return false;
  try {
    await communityService.blockUser(userId);
    renewOnTheirWay(communityKeys.posts);
  } catch (error) {
    tellFailure("Block user failed:", error, translator.t("community.profile.blockFailed"));
    return false;
  }
  showCommunityToast(translator.t("community.profile.blockSuccess"));
  removePosts((post) => post.author.user_id === userId);
  // Runs after the member's posts have left the cached lists, so a page's own rule finds them
  // already gone.
  page.getState().rules.afterBlock?.(userId);
  return true;
}
