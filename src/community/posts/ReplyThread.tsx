import { useTranslation } from "react-i18next";
import { mark, usePostPage, usePostPageStore } from "./postPageStore";
import { RepliesToggle } from "./RepliesToggle";
import { ReplyEntry } from "./ReplyEntry";
import { answersTo, descendantsOf } from "./threadOrder";
import "./PostCard.css";

/** The loaded replies under a card: the direct ones, and below each, unfolded, all that followed. */
export function ReplyThread({ postId }: { postId: string }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const replies = usePostPage(({ threads }) => threads.get(postId));
  const expandedReplies = usePostPage((state) => state.expandedReplies);
  if (!replies?.length) return <p className="thread thread--empty">{t("community.topic.noReplies")}</p>;
  return (
    <ul className="thread">
      {answersTo(postId, replies).map((reply) => {
        const { length: count } = answersTo(reply.id, replies);
        const isExpanded = expandedReplies.has(reply.id);
        return (
          <ReplyEntry
            key={reply.id}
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
      })}
    </ul>
  );
}
