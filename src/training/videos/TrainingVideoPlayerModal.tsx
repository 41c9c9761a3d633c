/*
 * Plays one training video in a modal, with its description below when it has one. The video and
 * isOpen are separate inputs, because title and text have to stay in place while the modal closes
 * and the player is already gone.
 */
import type { TrainingVideo } from "../../core/api/training/types";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { videoEmbedUrl } from "./videoAddresses";
import "./TrainingVideoPlayerModal.css";

interface TrainingVideoPlayerModalProps {
  isOpen: boolean;
  onDismiss: () => void;
  /**
   * Keep it set after closing: without it the whole modal vanishes at once.
   */
  video?: TrainingVideo;
}

export default function TrainingVideoPlayerModal({
  isOpen,
  onDismiss,
  video,
}: TrainingVideoPlayerModalProps) {
  // An open modal without a video shows nothing either.
  if (!video) return null;
  return (
    <ModalWrapper isOpen={isOpen} onDismiss={onDismiss} title={video.title} modalName="video-player">
      <div className="video-player__frame">
        {/* Falls silent at once, while the modal still moves out. */}
        {isOpen && (
          <iframe
            src={videoEmbedUrl(video)}
            title={video.title}
            allow="autoplay; fullscreen; picture-in-picture; clipboard-write; encrypted-media"
            allowFullScreen
            referrerPolicy="strict-origin-when-cross-origin"
          />
        )}
      </div>
      {video.description && <p>{video.description}</p>}
    </ModalWrapper>
  );
}
