/*
 * Loads the feed chosen in the hub together with the reader's profile and shows a failure, a
 * skeleton, an empty notice or the posts. The profile comes first because its user id is part of
 * the feed's query. Posts already loaded stay visible during a refetch, and newer ones are
 * announced by a button instead of being slipped in. The reader's own topics also get a profile
 * header and go through MyTopics.
 */
import { useQuery } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import { feedQuery, useMyCommunityProfile } from "../../core/api/community/communityQueries";
import { Button } from "../../ui/Button/Button";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { MyProfileHeader } from "../member/MyProfileHeader";
import { CARD_KINDS } from "../posts/cardKinds";
import { PostList, PostListSkeleton } from "../posts/PostList";
import { FeedPendingUpdatesStore, usePendingUpdates } from "../posts/pendingUpdates";
import { goUpTo } from "../posts/place";
import { EmptyFeed } from "./EmptyFeed";
import { type HubStore, openHashtag, useHub } from "./hubState";
import { MyTopics } from "./MyTopics";
import { useNewPostsNotice } from "./useNewPostsNotice";
import "../CommunityHubPage.css";

/** The chosen feed. It is asked for again at every entry, behind the posts that are there. */
export function FeedView({ hub }: { hub: HubStore }) {
  const { t } = useTranslation();
  const kind = useHub(hub, (state) => state.kind);
  const profile = useMyCommunityProfile();
  // The user id is undefined until the profile has arrived, so the query is built again once it is
  // known.
  const query = feedQuery(kind, profile.data?.user_id);
  const feed = useQuery(query);
  // Uses the key of the very query shown, so the pending updates follow when the kind changes.
  usePendingUpdates(FeedPendingUpdatesStore, query.queryKey);
  const posts = feed.data?.posts ?? NONE;
  // The last hook stands before the first early return, since React needs the same hooks in the
  // same order at every render.
  const { hasNewPosts, dismiss } = useNewPostsNotice(posts, posts.length > 0);

  // An error counts only while there is no data. If a later refetch fails, the profile or feed
  // loaded before stays on the page.
  if (!profile.data && profile.isError)
    return (
      <LoadFailure
        message={t("community.community.profileError")}
        retryLabel={t("community.community.retry")}
        onRetry={profile.refetch}
      />
    );
  if (!feed.data && feed.isError)
    return (
      <LoadFailure
        message={t("community.community.feedError")}
        retryLabel={t("community.community.retry")}
        onRetry={() => window.location.reload()}
      />
    );
  // Waits for both, as the branch for the reader's own topics needs the profile as well as the
  // posts.
  if (!feed.data || !profile.data) return <PostListSkeleton label={t("community.community.loadingFeed")} />;

  const newPosts = hasNewPosts && (
    <Button
      variant="transparent"
      size="md"
      className="feed__new"
      onPress={() => {
        // Hides the button at once, before the refetch has an answer; goUpTo receives the promise
        // of that refetch.
        dismiss();
        void goUpTo(feed.refetch());
      }}
    >
      {t("community.community.newPostsAvailable")}
    </Button>
  );
  // The kind as key gives each feed a list of its own, so no local state passes from one feed to
  // another.
  const list = (
    <PostList
      key={kind}
      name={kind}
      posts={posts}
      kind={CARD_KINDS.feed}
      onHashtag={(tag) => openHashtag(hub, tag)}
    >
      {newPosts}
    </PostList>
  );
  // An empty feed of the reader's own topics does not end here: its notice appears below the
  // profile header.
  if (kind !== "myTopics") return posts.length > 0 ? list : <EmptyFeed kind={kind} />;
  return (
    <>
      <div className="community__me">
        <MyProfileHeader profile={profile.data} onProfileUpdate={() => void profile.refetch()} />
      </div>
      {posts.length > 0 ? (
        <MyTopics hub={hub} userId={profile.data.user_id} posts={list} />
      ) : (
        <EmptyFeed kind={kind} />
      )}
    </>
  );
}

/**
 * One shared array, so that posts keeps the same identity between renders while there is no data.
 * A literal [] in the component would look like a new list each time.
 */
const NONE: never[] = [];
