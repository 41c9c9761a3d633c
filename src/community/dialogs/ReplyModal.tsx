/*
 * Shows the post being answered above a text field and sends what is typed there. The text, its
 * limit, the busy state and the keyboard shortcut all come from useTextSubmit, so this component
 * only lays them out. Typing goes into a stored draft; submitting takes the draft away and hands
 * the trimmed text to onSubmit, whose answer decides between closing and putting the text back.
 */
import { useTranslation } from "react-i18next";
import type { CommunityPost, CommunityProfile } from "../../core/api/community/types";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { Avatar } from "../../ui/Avatar/Avatar";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { REPLY_MAX_LENGTH } from "../limits";
import { PostText } from "../posts/PostText";
import { RelativeTime } from "../posts/RelativeTime";
import { useTextSubmit } from "./useTextSubmit";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./dialogs.css";

interface ReplyModalProps {
  isOpen: boolean;
  post: CommunityPost;
  /** The reader's profile, once it is there. */
  me?: CommunityProfile;
  onClose: () => void;
  /**
   * True closes the dialog; false returns the text to the field for another attempt.
   */
  onSubmit: (text: string) => Promise<boolean>;
}

/** Answers a post or a reply. The dialog stays until the answer is safely sent. */
export function ReplyModal({ isOpen, post, me, onClose, onSubmit }: ReplyModalProps) {
  const { t } = useTranslation();
  // The post's id keeps drafts apart: answers to posts 7 and 8 are stored as "reply 7" and "reply
  // 8". The word in front separates them from a comment on a repost of the same post.
  const { text, field, isSubmitting, canSubmit, submit, dismiss } = useTextSubmit({
    draftName: `reply ${post.id}`,
    maxLength: REPLY_MAX_LENGTH,
    onSubmit,
    onClose,
  });
  const { author } = post;
  // While sending, canSubmit is false too, so the button's condition adds !isSubmitting: it is
  // then pending, and disabled is left for a text that is empty or blank. The count uses
  // text.length, the same measure by which the hook cuts at the limit, so one emoji can count as
  // two.
  return (
    <ModalWrapper
      isOpen={isOpen}
      modalName="post-dialog"
      title={t("community.community.reply")}
      isBusy={isSubmitting}
      onDismiss={dismiss}
    >
      <div className="post-dialog__answered">
        <Avatar url={author.avatar_url} name={author.username} alt="" />
        <div className="post-dialog__post">
          <p className="post-dialog__author">
            <bdi>{author.username}</bdi> <RelativeTime timestamp={post.created_at} />
          </p>
          <PostText text={post.content} />
          <p className="post-dialog__hint">
            {t("community.community.replyingTo")} <bdi>@{author.username}</bdi>
          </p>
        </div>
      </div>
      <div className="post-dialog__writing">
        <Avatar url={me?.avatar_url} name={me?.username ?? ""} alt="Your avatar" />
        <textarea
          {...field}
          className="post-dialog__text"
          rows={3}
          aria-label={t("community.community.replyPlaceholder")}
          placeholder={t("community.community.replyPlaceholder")}
        />
      </div>
      <footer className="modal__actions">
        {text && <span className="post-dialog__count figure">{text.length.toLocaleString("en-US")}</span>}
        <ActionButton pending={isSubmitting} disabled={!canSubmit && !isSubmitting} onPress={submit}>
          {t(isSubmitting ? "community.community.replying" : "community.community.reply")}
        </ActionButton>
      </footer>
    </ModalWrapper>
  );
}
