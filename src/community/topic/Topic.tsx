/*
 * Shows one topic with its author, body, footer and direct replies, or a skeleton or a failure
 * message in their place. The post comes from one query and the replies from another, which runs
 * only with an access token. A copy of the post already held by the client is shown until the
 * server answers. Whether the replies are unfolded is kept in the visit store handed in by the
 * page, so that showing a new reply can unfold them from outside.
 */
import { useQuery } from "@tanstack/react-query";
import { isAxiosError } from "axios";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { type StoreApi, useStore } from "zustand";
import { findPost } from "../../core/api/community/changePosts";
import { communityKeys, repliesQuery, topicQuery } from "../../core/api/community/communityQueries";
import { useSessionStore } from "../../core/session/sessionStore";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { BackButton } from "../BackButton";
import { hashtagPath } from "../communityPaths";
import { CARD_KINDS } from "../posts/cardKinds";
import { PostAuthor } from "../posts/PostAuthor";
import { PostBody } from "../posts/PostBody";
import { PostFooter } from "../posts/PostFooter";
import { PostHeader } from "../posts/PostHeader";
import { PostListSkeleton } from "../posts/PostList";
import { PendingUpdatesStore, usePendingUpdates } from "../posts/pendingUpdates";
import { RelativeTime } from "../posts/RelativeTime";
import { RepliesToggle } from "../posts/RepliesToggle";
import { usePressedTopic } from "../posts/usePressedTopic";
import { ReadersFooter } from "./ReadersFooter";
import { RepliesSkeleton, TopicReplies } from "./TopicReplies";
import "../posts/figures.css";
import "../posts/PostCard.css";
import "../posts/PostList.css";
import "./Topic.css";

interface TopicProps {
  id: string;
  visit: StoreApi<{ hasReplies: boolean }>;
}

export function Topic({ id, visit }: TopicProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const openPressedTopic = usePressedTopic();
  // Only whether there is a token matters here, so exchanging one token for another does not
  // render the topic again.
  const isSignedIn = useSessionStore(({ accessToken }) => Boolean(accessToken));
  const hasReplies = useStore(visit, (state) => state.hasReplies);
  const topic = useQuery({
    ...topicQuery(id, isSignedIn),
    // As the list showed it from which the reader comes: there to read while it loads.
    initialData: () => {
      // Without a held copy this gives undefined, and the query starts with no data, which shows
      // the skeleton. With one, the update time of 0 below marks it as long out of date, so the
      // server is still asked.
      const held = findPost(id);
      return held && { posts: [held] };
    },
    initialDataUpdatedAt: 0,
  });
  // Without a token this query stays idle and has no error of its own, so isComplete must not wait
  // for it.
  const replies = useQuery({ ...repliesQuery(id), enabled: isSignedIn });
  usePendingUpdates(PendingUpdatesStore, communityKeys.topic(id), communityKeys.replies(id));

  const post = topic.data?.posts[0];
  // A signed-in reader needs both answers. If the post is held but the first load of the replies
  // fails, the page counts as incomplete and shows the failure.
  const isComplete = post && (replies.data || !isSignedIn);
  // One that was deleted is gone, also for those who still hold it.
  const isGone = isAxiosError(topic.error) && topic.error.response?.status === 404;
  // A failed fetch leaves the earlier data in the query, so a deleted post would still be found in
  // it; that is why isGone counts even when everything is loaded. Any other error on a complete
  // topic, such as a failed refresh, leaves it readable.
  const hasFailed = isGone || (!isComplete && (topic.isError || replies.isError));
  const openHashtag = (tag: string) => void navigate(hashtagPath(tag));

  // The retry checks isSignedIn itself because refetch runs even a disabled query; Promise.all
  // takes the false that is left otherwise. The skeleton for the replies needs a count above 0, so
  // a topic nobody answered does not promise any.
  return (
    <div className="topic">
      <BackButton>{t("community.topic.topic")}</BackButton>
      {hasFailed && (
        <LoadFailure
          message={t("community.topic.topicError")}
          onRetry={() => Promise.all([topic.refetch(), isSignedIn && replies.refetch()])}
        />
      )}
      {!hasFailed && !post && <PostListSkeleton label={t("community.topic.loadingTopic")} />}
      {!hasFailed && post && (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the link in a post that this one carries is for the keyboard
        <article className="feed post" onClick={openPressedTopic}>
          {isSignedIn ? (
            <PostHeader post={post} hasFollow hasFullMenu />
          ) : (
            <header className="post__header">
              <PostAuthor author={post.author}>
                <RelativeTime timestamp={post.created_at} />
              </PostAuthor>
            </header>
          )}
          <PostBody post={post} kind={CARD_KINDS.topic} onHashtag={openHashtag} />
          {isSignedIn ? (
            <PostFooter post={post} hasShare>
              {post.comment_count > 0 && (
                <RepliesToggle
                  isExpanded={hasReplies}
                  count={post.comment_count}
                  onPress={() => visit.setState({ hasReplies: !hasReplies })}
                />
              )}
            </PostFooter>
          ) : (
            <ReadersFooter post={post} />
          )}
          {hasReplies && replies.data && (
            <TopicReplies topicId={id} replies={replies.data.posts} onHashtag={openHashtag} />
          )}
          {hasReplies && !replies.data && post.comment_count > 0 && replies.isFetching && <RepliesSkeleton />}
        </article>
      )}
    </div>
  );
}
