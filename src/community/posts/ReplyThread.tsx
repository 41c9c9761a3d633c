/*
 * Draws the replies that the page store holds for one card, and loads nothing itself. Where the
 * page's rules name a member in threadsOf, a reply folds by itself through expandedReplies, and
 * its answers are picked out of the same loaded array. On other pages DirectReply takes over each
 * direct reply.
 */
import { useTranslation } from "react-i18next";
import type { CommunityPost } from "../../core/api/community/types";
import { DirectReply } from "./DirectReply";
import { mark, usePostPage, usePostPageStore } from "./postPageStore";
import { RepliesToggle } from "./RepliesToggle";
import { ReplyEntry } from "./ReplyEntry";
import { answersTo, descendantsOf } from "./threadOrder";
import "./PostCard.css";

/** The loaded replies under a card: the direct ones, and below each, unfolded, all that followed. */
export function ReplyThread({ postId }: { postId: string }) {
  const { t } = useTranslation();
  const replies = usePostPage(({ threads }) => threads.get(postId));
  const isOfMember = usePostPage(({ rules }) => Boolean(rules.threadsOf));
  // A thread that is not in the store and one that was loaded empty both end here.
  if (!replies?.length) return <p className="thread thread--empty">{t("community.topic.noReplies")}</p>;
  return (
    <ul className="thread">
      {answersTo(postId, replies).map((reply) =>
        isOfMember ? (
          <MembersReply key={reply.id} reply={reply} replies={replies} />
        ) : (
          <DirectReply key={reply.id} reply={reply} />
        ),
      )}
    </ul>
  );
}

interface MembersReplyProps {
  reply: CommunityPost;
  /** All that the member has said there. */
  replies: CommunityPost[];
}

function MembersReply({ reply, replies }: MembersReplyProps) {
  const page = usePostPageStore();
  const isExpanded = usePostPage(({ expandedReplies }) => expandedReplies.has(reply.id));
  // Counts the direct answers, while unfolding lists the whole descent flat: if r2 answers r1 and
  // r3 answers r2, the toggle under r1 says 1 and two entries appear.
  const { length: count } = answersTo(reply.id, replies);
  return (
    <ReplyEntry
      reply={reply}
      toggle={
        count > 0 && (
          <RepliesToggle
            isExpanded={isExpanded}
            count={count}
            onPress={() => mark(page, "expandedReplies", reply.id, !isExpanded)}
          />
        )
      }
    >
      {isExpanded && count > 0 && (
        <ul className="thread__deeper">
          {descendantsOf(reply.id, replies).map((answer) => (
            <ReplyEntry key={answer.id} reply={answer} />
          ))}
        </ul>
      )}
    </ReplyEntry>
  );
}
