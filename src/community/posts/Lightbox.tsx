/*
 * Shows a list of pictures in a modal, one at a time, from a given index on. The buttons and the
 * arrow keys both go through `show`, which keeps the index within the list. The overlay never
 * closes by itself: `isOpen` is fixed, and dismissing it or pressing the close button only calls
 * `onClose`, after which the parent has to unmount it.
 */
import { ChevronLeft, ChevronRight, X } from "lucide-react";
import { useRef, useState } from "react";
import { Dialog } from "react-aria-components/Dialog";
import { Modal } from "react-aria-components/Modal";
import { IconButton } from "../../ui/IconButton/IconButton";
import { ModalOverlay } from "../../ui/ModalOverlay/ModalOverlay";
import "./Lightbox.css";

interface LightboxProps {
  images: string[];
  initialIndex: number;
  onClose: () => void;
}

/** A post's pictures over the whole window, one at a time. */
export default function Lightbox({ images, initialIndex, onClose }: LightboxProps) {
  const dialog = useRef<HTMLElement>(null);
  // `initialIndex` counts on mount only. A later change of the prop does not move the picture.
  const [index, setIndex] = useState(initialIndex);
  // Is 0 for a single picture, which hides the position and both arrows.
  const last = images.length - 1;

  function show(next: number) {
    // The arrow keys do not pass through the disabled buttons, so the bounds are checked here as
    // well. With three pictures `last` is 2, and a right arrow on the third asks for 3 and changes
    // nothing.
    if (next < 0 || next > last) return;
    setIndex(next);
    // The button that led here is disabled now, and would take the keys with it.
    if (next === 0 || next === last) dialog.current?.focus();
  }

  return (
    <ModalOverlay
      className="lightbox dark"
      isOpen
      isDismissable
      onOpenChange={onClose}
      UNSTABLE_portalContainer={document.getElementById("root") ?? undefined}
    >
      <Modal>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: keys that reach the dialog or any control in it */}
        <div
          onKeyDown={({ key }) => {
            // Left lowers the index and right raises it, whatever the writing direction of the
            // page.
            if (key === "ArrowLeft") show(index - 1);
            if (key === "ArrowRight") show(index + 1);
          }}
        >
          <Dialog ref={dialog} className="lightbox__dialog" aria-label={`Image ${index + 1}`}>
            <img className="lightbox__image" src={images[index]} alt="" draggable={false} />
            <IconButton className="lightbox__close" label="Close" onPress={onClose}>
              <X className="icon" />
            </IconButton>
            {last > 0 && (
              <>
                <p className="lightbox__position figure">
                  {index + 1} / {images.length}
                </p>
                <IconButton
                  className="lightbox__previous"
                  label="Previous image"
                  disabled={index === 0}
                  onPress={() => show(index - 1)}
                >
                  <ChevronLeft className="icon" />
                </IconButton>
                <IconButton
                  className="lightbox__next"
                  label="Next image"
                  disabled={index === last}
                  onPress={() => show(index + 1)}
                >
                  <ChevronRight className="icon" />
                </IconButton>
              </>
            )}
          </Dialog>
        </div>
      </Modal>
    </ModalOverlay>
  );
}
