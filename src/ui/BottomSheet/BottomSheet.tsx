import type { ReactNode } from "react";
import { Sheet, SheetBackdrop, SheetContent, SheetOverlay } from "react-aria-components/Sheet";
import "./BottomSheet.css";

interface BottomSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /** Name for screen readers where the content has no title. */
  label?: string;
  className?: string;
  children: ReactNode;
}

/** A sheet dragged down further than this closes; otherwise it springs back. */
const CLOSING_DRAG_PX = 100;

/** Slides up over a phone's page; the backdrop, Escape and a drag downwards close it. */
export function BottomSheet({ isOpen, onClose, label, className = "", children }: BottomSheetProps) {
  return (
    <SheetOverlay
      className="bottom-sheet-overlay"
      isOpen={isOpen}
      onOpenChange={(open) => !open && onClose()}
    >
      <SheetBackdrop className="bottom-sheet-backdrop" swipeAnimation="bottom-sheet-backdrop" />
      <Sheet
        className="bottom-sheet"
        onTouchEnd={({ currentTarget }) => {
          const drag = currentTarget.getBoundingClientRect().bottom - window.innerHeight;
          if (drag > CLOSING_DRAG_PX) onClose();
        }}
      >
        <SheetContent className={`bottom-sheet__content ${className}`} aria-label={label}>
          <div className="bottom-sheet__handle" aria-hidden="true" />
          {children}
        </SheetContent>
      </Sheet>
    </SheetOverlay>
  );
}
