/*
 * Draws one reply as a list item with its text, its author and the buttons to delete and to answer
 * it. Both buttons only put a dialog into the page's store. `DirectReply` uses it twice: around
 * the reply itself, with `toggle` and `children` filled, and for each answer below, with neither,
 * so the answers there cannot be unfolded further.
 */
import { Reply, Trash2 } from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { useMyCommunityProfile } from "../../core/api/community/communityQueries";
import type { CommunityPost } from "../../core/api/community/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { memberPath } from "../communityPaths";
import { PostText } from "./PostText";
import { openDialog, usePostPageStore } from "./postPageStore";
import "./PostCard.css";

interface ReplyEntryProps {
  reply: CommunityPost;
  onHashtag?: (tag: string) => void;
  /** Unfolds the replies to this one. */
  toggle?: ReactNode;
  /**
   * Comes after the footer but inside the `li`, so a nested list of answers belongs to this reply
   * in the markup too.
   */
  children?: ReactNode;
}

/** A reply in a thread, with what can be done about it. */
export function ReplyEntry({ reply, onHashtag, toggle, children }: ReplyEntryProps) {
  const { t } = useTranslation();
  // Answering hands the whole reply to the dialog as its `post`, the same way a post is answered,
  // while deleting hands over only the id.
  const page = usePostPageStore();
  // Serves to offer deletion on the member's own replies. It is undefined until the profile has
  // loaded, so the delete button can appear after the first render.
  const { data: me } = useMyCommunityProfile();
  const { author } = reply;
  return (
    <li className="thread__reply">
      <PostText text={reply.content} onHashtag={onHashtag} />
      <div className="thread__footer">
        <Link to={memberPath(author.user_id || "unknown")}>
          <span>
            by <bdi>@{author.username}</bdi>
          </span>
          <Avatar url={author.avatar_url} name={author.username} alt="" />
        </Link>
        <span>
          {toggle}
          {author.user_id === me?.user_id && (
            <IconButton
              label={t("community.community.deleteReply")}
              onPress={() => openDialog(page, { kind: "deleteReply", id: reply.id })}
            >
              <Trash2 className="icon" />
            </IconButton>
          )}
          <Button
            variant="tertiary"
            icon={<Reply className="icon icon--directional" />}
            onPress={() => openDialog(page, { kind: "reply", post: reply })}
          >
            {t("community.community.reply")}
          </Button>
        </span>
      </div>
      {children}
    </li>
  );
}
