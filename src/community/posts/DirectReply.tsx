/*
 * Shows one reply and, once unfolded, the answers to it. Whether it is unfolded lives in the
 * page's store under the reply's id, while the answers come from a query that stays off until they
 * are first wanted. A press runs `toggle`, which writes to the store, and the new value decides
 * whether the list, the failure or the loading line stands under the entry.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { repliesQuery } from "../../core/api/community/communityQueries";
import type { CommunityPost } from "../../core/api/community/types";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { mark, usePostPage, usePostPageStore } from "./postPageStore";
import { RepliesToggle } from "./RepliesToggle";
import { ReplyEntry } from "./ReplyEntry";
import "./PostCard.css";

interface DirectReplyProps {
  reply: CommunityPost;
  onHashtag?: (tag: string) => void;
}

/** A reply to the post itself. Its own replies load when they are first asked for, and stay. */
export function DirectReply({ reply, onHashtag }: DirectReplyProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const isExpanded = usePostPage(({ expandedReplies }) => expandedReplies.has(reply.id));
  // Starts as true when the store already holds this reply as unfolded, so a remount loads the
  // answers without a press. Nothing sets it back, so folding leaves the query enabled.
  const [wereAsked, setAsked] = useState(isExpanded);
  const answers = useQuery({ ...repliesQuery(reply.id), enabled: wereAsked });
  const count = reply.comment_count;

  function toggle() {
    mark(page, "expandedReplies", reply.id, !isExpanded);
    setAsked(true);
    // `isExpanded` is still the value from before the press, so this runs on unfolding only. After
    // a failure the query is already enabled and `setAsked` changes nothing, so the new attempt
    // has to be started by hand.
    if (!isExpanded && answers.isError) void answers.refetch();
  }

  return (
    <ReplyEntry
      reply={reply}
      onHashtag={onHashtag}
      toggle={count > 0 && <RepliesToggle isExpanded={isExpanded} count={count} onPress={toggle} />}
    >
      {isExpanded && answers.data && (
        <ul className="thread__deeper">
          {answers.data.posts.map((answer) => (
            <ReplyEntry key={answer.id} reply={answer} onHashtag={onHashtag} />
          ))}
        </ul>
      )}
      {isExpanded && !answers.data && answers.isError && (
        <LoadFailure message={t("community.topic.topicError")} onRetry={answers.refetch} />
      )}
      {isExpanded && answers.isLoading && (
        <p className="thread__loading" role="status">
          {t("community.topic.loadingTopic")}
        </p>
      )}
    </ReplyEntry>
  );
}
