/*
 * Lists the replies that answer a topic directly, and offers a placeholder for the time before
 * they arrive. Topic hands over all the replies it loaded, and answersTo picks those for the given
 * id.
 */
import { useTranslation } from "react-i18next";
import type { CommunityPost } from "../../core/api/community/types";
import { DirectReply } from "../posts/DirectReply";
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
  // With no direct answers there is no list at all, rather than an empty one for screen readers to
  // announce.
  if (direct.length === 0) return null;
  return (
    <ul className="thread">
      {direct.map((reply) => (
        <DirectReply key={reply.id} reply={reply} onHashtag={onHashtag} />
      ))}
    </ul>
  );
}

/** Holds the room of the replies while the topic can already be read. */
export function RepliesSkeleton() {
  const { t } = useTranslation();
  // The widths also serve as keys, so they must differ. The figure space does not collapse like a
  // normal one, which gives each bar the height of a line.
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
