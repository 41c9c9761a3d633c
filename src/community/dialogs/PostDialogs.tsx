/*
 * Turns the dialog described in the page's store into the matching component and connects its
 * buttons to the post actions. The store supplies three things: what the dialog is about, whether
 * it is open, and a number that identifies this opening. The number serves as React key on the way
 * in and as the argument of closeDialog on the way out. Actions that can fail report back through
 * their promise, and the dialogs stay or go by that answer.
 */
import { useTranslation } from "react-i18next";
import { useMyCommunityProfile } from "../../core/api/community/communityQueries";
import { copyLink } from "../posts/copyLink";
import { blockMember, deletePost, reply, repost } from "../posts/postActions";
import { closeDialog, usePostPage, usePostPageStore } from "../posts/postPageStore";
import { ConfirmModal } from "./ConfirmModal";
import { ReplyModal } from "./ReplyModal";
import { ReportModal } from "./ReportModal";
import { RepostModal } from "./RepostModal";
import { ShareModal } from "./ShareModal";

/** The dialog that the page has open. */
export default function PostDialogs() {
  const number = usePostPage(({ dialogNumber }) => dialogNumber);
  // A new number mounts a new component, so that local state such as a chosen reason or a busy
  // flag does not pass from one dialog to the next.
  return <Dialog key={number} number={number} />;
}

function Dialog({ number }: { number: number }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const dialog = usePostPage((state) => state.dialog);
  // Kept apart from the dialog's description: what is rendered below depends on the kind alone, so
  // the content can still be there while isOpen is already false.
  const isOpen = usePostPage(({ isDialogOpen }) => isDialogOpen);
  const { data: me } = useMyCommunityProfile();
  // Names the opening it belongs to. An action that ends late thus asks to close its own dialog,
  // not whichever one was opened since.
  const close = () => closeDialog(page, number);
  const common = { isOpen, onClose: close };

  switch (dialog?.kind) {
    case "reply":
      return (
        <ReplyModal
          {...common}
          post={dialog.post}
          me={me}
          onSubmit={(text) => reply(page, dialog.post.id, text)}
        />
      );
    case "repost":
      return (
        <RepostModal
          {...common}
          post={dialog.post}
          me={me}
          onSubmit={(text) => repost(dialog.post.id, text)}
        />
      );
    case "share":
      return <ShareModal {...common} post={dialog.post} onCopyLink={copyLink} />;
    case "deletePost":
    // Both kinds share one question. The flag picks the words and tells deletePost which of the
    // two is going.
    case "deleteReply": {
      const isReply = dialog.kind === "deleteReply";
      return (
        <ConfirmModal
          {...common}
          title={t(isReply ? "community.community.deleteReplyTitle" : "community.community.deletePostTitle")}
          message={t(
            isReply ? "community.community.deleteReplyConfirm" : "community.community.deletePostConfirm",
          )}
          confirmLabel={t(isReply ? "community.community.deleteReply" : "community.community.deletePost")}
          onConfirm={async () => {
            await deletePost(page, dialog.id, isReply);
            // Comes after the await, so the question stays visible and busy until the deletion has
            // been dealt with.
            close();
          }}
        />
      );
    }
    case "block": {
      const { userId, username } = dialog;
      return (
        <ConfirmModal
          {...common}
          title={t("community.profile.blockConfirmTitle", { username })}
          message={t("community.profile.blockConfirmMessage")}
          confirmLabel={t("community.community.blockUser", { username })}
          onConfirm={async () => {
            // A false answer leaves the dialog open; ConfirmModal then drops its busy flag, and
            // the reader can try again or cancel.
            if (await blockMember(page, userId)) close();
          }}
        />
      );
    }
    case "reportPost":
      return <ReportModal {...common} type="post" targetId={dialog.id} />;
    case "reportUser":
      return <ReportModal {...common} type="user" targetId={dialog.id} targetName={dialog.username} />;
    default:
      return null;
  }
}
