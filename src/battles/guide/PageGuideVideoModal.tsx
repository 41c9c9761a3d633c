/*
 * Plays a page's guide video in a modal, inside a Vimeo player frame whose address is built from
 * `videoId`. The parent owns the open state, and the title names both the modal and the frame for
 * screen readers.
 */
import { vimeoPlayerUrl } from "../../core/vimeoPlayerUrl";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "./PageGuideVideoModal.css";

interface PageGuideVideoModalProps {
  isOpen: boolean;
  onDismiss: () => void;
  title: string;
  videoId: string;
}

export function PageGuideVideoModal({ isOpen, onDismiss, title, videoId }: PageGuideVideoModalProps) {
  return (
    <ModalWrapper modalName="page-guide compact" isOpen={isOpen} onDismiss={onDismiss} title={title}>
      <iframe
        className="page-guide__video"
        src={vimeoPlayerUrl(videoId)}
        title={title}
        allow="autoplay; fullscreen; picture-in-picture; clipboard-write; encrypted-media; web-share"
        referrerPolicy="strict-origin-when-cross-origin"
      />
    </ModalWrapper>
  );
}
