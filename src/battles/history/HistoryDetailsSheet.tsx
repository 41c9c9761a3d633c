import { type CSSProperties, type TouchEvent, useState } from "react";
import { Dialog } from "react-aria-components/Dialog";
import { Modal, ModalOverlay } from "react-aria-components/Modal";
import { HistoryDetails, type HistoryDetailsProps } from "./HistoryDetails";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./HistoryDetails.css";
import "./HistoryDetailsSheet.css";

interface HistoryDetailsSheetProps extends HistoryDetailsProps {
  isOpen: boolean;
}

/** A sheet dragged down further than this closes; otherwise it springs back. */
const CLOSING_DRAG_PX = 100;

/** Slides up over the cards on a phone. */
export function HistoryDetailsSheet({ isOpen, ...props }: HistoryDetailsSheetProps) {
  const [dragStart, setDragStart] = useState<number>();
  const [drag, setDrag] = useState(0);

  function follow(event: TouchEvent) {
    const y = event.touches[0]?.clientY;
    if (y !== undefined && dragStart !== undefined) setDrag(Math.max(0, y - dragStart));
  }

  function release() {
    if (drag > CLOSING_DRAG_PX) props.onClose();
    setDragStart(undefined);
    setDrag(0);
  }

  return (
    <ModalOverlay
      className="modal-backdrop history-sheet-backdrop"
      isOpen={isOpen}
      onOpenChange={(open) => !open && props.onClose()}
      isDismissable
    >
      <Modal
        className="history-details history-sheet"
        style={{ "--drag": `${drag}px` } as CSSProperties}
        data-dragging={dragStart !== undefined || undefined}
        onTouchStart={(event) => {
          // Where the sheet itself has been scrolled, a drag scrolls it back.
          if (event.currentTarget.scrollTop <= 0) setDragStart(event.touches[0]?.clientY);
        }}
        onTouchMove={follow}
        onTouchEnd={release}
        onTouchCancel={release}
      >
        <div className="history-sheet__handle" aria-hidden="true" />
        <Dialog className="history-sheet__dialog" aria-label={props.battle.battleName}>
          <HistoryDetails {...props} />
        </Dialog>
      </Modal>
    </ModalOverlay>
  );
}
