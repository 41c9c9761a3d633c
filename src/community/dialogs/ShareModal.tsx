/*
 * Offers a post's link for copying or sharing. Sharing goes through the system's share sheet where
 * there is one; elsewhere the press swaps the two buttons for a list of networks and email. Link
 * and text are worked out once per render and serve all of these ways. The dialog closes after a
 * copy, a completed share or the choice of a target.
 */
import { Copy, Share2 } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { CommunityPost } from "../../core/api/community/types";
import { shareContent } from "../../core/platform/share";
import { communityTopicUrl } from "../../core/shareLinks";
import { IS_NATIVE_PLATFORM } from "../../settings";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { Button } from "../../ui/Button/Button";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "../../ui/ModalWrapper/ModalWrapper.css";
import { PostPreview } from "./PostPreview";
import { SHARE_TARGETS } from "./shareTargets";
import "./dialogs.css";

/**
 * In characters, and applied only to posts without a title.
 */
const SHARE_TEXT_LENGTH = 100;

interface ShareModalProps {
  isOpen: boolean;
  post: CommunityPost;
  onClose: () => void;
  onCopyLink: (link: string) => Promise<void>;
}

export function ShareModal({ isOpen, post, onClose, onCopyLink }: ShareModalProps) {
  const { t } = useTranslation();
  // Nothing sets it back, so the list of targets stays until the component is mounted anew.
  const [hasFallback, setHasFallback] = useState(false);
  const url = communityTopicUrl(post.id);
  // A title wins at its full length. Without one, a post of 250 characters is shared as its first
  // 100, and a post with neither title nor content gives an empty text. The || treats an empty
  // title like a missing one.
  const text = post.title || (post.content ?? "").slice(0, SHARE_TEXT_LENGTH);

  async function share() {
    // A native app skips the test of navigator.share, because shareContent is used there in any
    // case. In a browser that lacks the function, the list of targets appears instead and nothing
    // is shared yet.
    if (!IS_NATIVE_PLATFORM && !navigator.share) return setHasFallback(true);
    const dialogTitle = t("community.community.sharePost");
    const isShared = await shareContent({
      title: post.title || post.author.username,
      text,
      url,
      dialogTitle,
    });
    // A share that did not go through leaves the dialog open, with copying the link still at hand.
    if (isShared) onClose();
  }

  return (
    <ModalWrapper
      isOpen={isOpen}
      modalName="share-modal"
      title={t("community.community.sharePost")}
      onDismiss={onClose}
    >
      <PostPreview post={post} title={post.title} pictures="grid" />
      {hasFallback ? (
        <section className="share-modal__targets">
          <p>{t("community.community.shareVia")}</p>
          {SHARE_TARGETS.map(({ id, label, address }) => (
            <Button
              key={id}
              variant="quiet"
              size="md"
              className={`share-modal-fallback-${id}`}
              onPress={() => {
                // Called straight from the press, as browsers tend to block windows opened without
                // one. The features keep the new page from reaching this one through window.opener
                // and from receiving its address as referrer.
                window.open(address(url, text), "_blank", "noopener,noreferrer");
                onClose();
              }}
            >
              {label}
            </Button>
          ))}
        </section>
      ) : (
        <footer className="modal__actions">
          <ActionButton
            variant="secondary"
            icon={<Copy className="icon" />}
            onPress={async () => {
              // The dialog waits for the copy to finish before it goes.
              await onCopyLink(url);
              onClose();
            }}
          >
            {t("community.community.copyLink")}
          </ActionButton>
          <ActionButton icon={<Share2 className="icon" />} onPress={() => void share()}>
            {t("community.community.sharePostVia")}
          </ActionButton>
        </footer>
      )}
    </ModalWrapper>
  );
}
