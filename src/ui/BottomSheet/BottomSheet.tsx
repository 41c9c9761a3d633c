import { type CSSProperties, type ReactNode, type TouchEvent, useState } from "react";
import { Dialog } from "react-aria-components/Dialog";
import { Modal } from "react-aria-components/Modal";
import { ModalOverlay } from "../ModalOverlay/ModalOverlay";
import "../ModalWrapper/ModalWrapper.css";
import "./BottomSheet.css";

interface BottomSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Name for screen readers where the content has no title. */
  label?: string;
  className?: string;
  children: ReactNode;
}

/** A sheet dragged down further than this closes; otherwise it springs back, however swift the drag. */
const CLOSING_DRAG_PX = 100;

/** Slides up over a phone's page; the backdrop, Escape and a drag downwards close it. */
export function BottomSheet({ isOpen, onClose, label, className = "", children }: BottomSheetProps) {
  const [dragStart, setDragStart] = useState<number>();
  const [drag, setDrag] = useState(0);

  function follow(event: TouchEvent) {
    const y = event.touches[0]?.clientY;
    if (y !== undefined && dragStart !== undefined) setDrag(Math.max(0, y - dragStart));
  }

  function release() {
    if (drag > CLOSING_DRAG_PX) onClose();
    setDragStart(undefined);
    setDrag(0);
  }

  return (
    <ModalOverlay
      className="modal-backdrop bottom-sheet-backdrop"
      isOpen={isOpen}
      onOpenChange={(open) => !open && onClose()}
      isDismissable
    >
      <Modal
        className="bottom-sheet"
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
        {({ isExiting }) => (
          <Dialog className={`bottom-sheet__content ${className}`} aria-label={label} inert={isExiting}>
            <div className="bottom-sheet__handle" aria-hidden="true" />
            {children}
          </Dialog>
        )}
      </Modal>
    </ModalOverlay>
  );
}
