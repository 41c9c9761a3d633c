import { VIMEO_PLAYER_APP_ID, VIMEO_PLAYER_ORIGIN } from "../../settings";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import "./PageGuideVideoModal.css";

interface PageGuideVideoModalProps {
  isOpen: boolean;
  onDismiss: () => void;
  title: string;
  videoId: string;
}

export function PageGuideVideoModal({ isOpen, onDismiss, title, videoId }: PageGuideVideoModalProps) {
  const query = new URLSearchParams({
    badge: "0",
    autopause: "0",
    player_id: "0",
    app_id: VIMEO_PLAYER_APP_ID,
  });
  return (
    <ModalWrapper modalName="page-guide compact" isOpen={isOpen} onDismiss={onDismiss} title={title}>
      <iframe
        className="page-guide__video"
        src={`${VIMEO_PLAYER_ORIGIN}/video/${encodeURIComponent(videoId)}?${query}`}
        title={title}
        allow="autoplay; fullscreen; picture-in-picture; clipboard-write; encrypted-media; web-share"
        referrerPolicy="strict-origin-when-cross-origin"
      />
    </ModalWrapper>
  );
}
