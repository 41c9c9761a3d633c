/*
 * Lets the reader pass a post on, with a field for a comment above a preview of the post. As with
 * replies, useTextSubmit owns the text, the draft and the sending, and onSubmit's answer decides
 * whether the dialog closes. The difference is that an empty comment is valid here.
 */
import { useTranslation } from "react-i18next";
import type { CommunityPost, CommunityProfile } from "../../core/api/community/types";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { Avatar } from "../../ui/Avatar/Avatar";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { REPOST_MAX_LENGTH } from "../limits";
import { PostPreview } from "./PostPreview";
import { useTextSubmit } from "./useTextSubmit";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./dialogs.css";

interface RepostModalProps {
  isOpen: boolean;
  post: CommunityPost;
  /**
   * Undefined until the profile has loaded; the avatar then gets an empty name and no address.
   */
  me?: CommunityProfile;
  onClose: () => void;
  onSubmit: (comment: string) => Promise<boolean>;
}

/** Passes a post on, with or without a comment. */
export function RepostModal({ isOpen, post, me, onClose, onSubmit }: RepostModalProps) {
  const { t } = useTranslation();
  // With canBeEmpty the only bar to sending is a submission already under way, so canSubmit is not
  // needed here and the button has no disabled state. A comment left blank reaches onSubmit as an
  // empty string.
  const { text, field, isSubmitting, submit, dismiss } = useTextSubmit({
    draftName: `repost ${post.id}`,
    maxLength: REPOST_MAX_LENGTH,
    canBeEmpty: true,
    onSubmit,
    onClose,
  });
  // The preview gets no title and shows its pictures in the "row" layout. The character count
  // appears with the first character, so an untouched field shows no zero.
  return (
    <ModalWrapper
      isOpen={isOpen}
      modalName="post-dialog"
      title={t("community.community.repostBtn")}
      isBusy={isSubmitting}
      onDismiss={dismiss}
    >
      <div className="post-dialog__writing">
        <Avatar url={me?.avatar_url} name={me?.username ?? ""} alt="Your avatar" />
        <textarea
          {...field}
          className="post-dialog__text"
          rows={2}
          aria-label={t("community.community.repostPlaceholder")}
          placeholder={t("community.community.repostPlaceholder")}
        />
      </div>
      <PostPreview post={post} pictures="row" />
      <footer className="modal__actions">
        {text && <span className="post-dialog__count figure">{text.length.toLocaleString("en-US")}</span>}
        <ActionButton pending={isSubmitting} onPress={submit}>
          {t(isSubmitting ? "community.community.reposting" : "community.community.repostBtn")}
        </ActionButton>
      </footer>
    </ModalWrapper>
  );
}
