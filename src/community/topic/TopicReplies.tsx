import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { repliesQuery } from "../../core/api/community/communityQueries";
import type { CommunityPost } from "../../core/api/community/types";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { mark, usePostPage, usePostPageStore } from "../posts/postPageStore";
import { RepliesToggle } from "../posts/RepliesToggle";
import { ReplyEntry } from "../posts/ReplyEntry";
import { answersTo } from "../posts/threadOrder";
import "./Topic.css";
import "../posts/PostCard.css";

interface TopicRepliesProps {
  topicId: string;
  replies: CommunityPost[];
  onHashtag: (tag: string) => void;
}

export function TopicReplies({ topicId, replies, onHashtag }: TopicRepliesProps) {
  const direct = answersTo(topicId, replies);
  if (direct.length === 0) return null;
  return (
    <ul className="thread">
      {direct.map((reply) => (
        <DirectReply key={reply.id} reply={reply} onHashtag={onHashtag} />
      ))}
    </ul>
  );
}

interface DirectReplyProps {
  reply: CommunityPost;
  onHashtag: (tag: string) => void;
}

/** Its own replies load when they are first asked for, and stay. */
function DirectReply({ reply, onHashtag }: DirectReplyProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const isExpanded = usePostPage(({ expandedReplies }) => expandedReplies.has(reply.id));
  const [wereAsked, setAsked] = useState(isExpanded);
  const answers = useQuery({ ...repliesQuery(reply.id), enabled: wereAsked });
  const count = reply.comment_count;

  function toggle() {
    mark(page, "expandedReplies", reply.id, !isExpanded);
    setAsked(true);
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

/** Holds the room of the replies while the topic can already be read. */
export function RepliesSkeleton() {
  const { t } = useTranslation();
  return (
    <div className="thread" role="status">
      <span className="visually-hidden">{t("community.topic.loadingTopic")}</span>
      {[14, 22, 18].map((width) => (
        <div key={width} className="thread__reply topic__coming" aria-hidden="true">
          <span className="skeleton" style={{ inlineSize: `${width}rem` }}>
            {"\u2007"}
          </span>
        </div>
      ))}
    </div>
  );
}
