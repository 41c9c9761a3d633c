import { useEffect, useRef, useState } from "react";
import { ModalOverlay as AriaModalOverlay, type ModalOverlayProps } from "react-aria-components/Modal";
import "./ModalOverlay.css";

const DOUBLE_CLICK_MS = 400;

/**
 * Under everything modal. Whoever opens it by a double click presses nothing in it and does not close
 * it again, and its keys work whatever becomes of the control that was pressed last.
 */
export function ModalOverlay({ isOpen = false, ...rest }: ModalOverlayProps) {
  const overlay = useRef<HTMLDivElement>(null);
  const [isSettled, setSettled] = useState(false);

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setSettled(true), DOUBLE_CLICK_MS);
    return () => {
      clearTimeout(timer);
      setSettled(false);
    };
  }, [isOpen]);

  useEffect(() => {
    const frame = overlay.current;
    if (!isOpen || !frame) return;
    let focused = document.activeElement;
    const noteFocus = () => {
      focused = document.activeElement;
    };
    // Firefox tells of no blur when the focused element goes. A popover that closes gives the focus back first.
    // What still stands was left on purpose: screen readers on Android do so while they move on.
    const keepFocus = () => {
      if (document.activeElement === document.body && !focused?.isConnected)
        frame.querySelector<HTMLElement>("[role$=dialog]")?.focus();
    };
    const observer = new MutationObserver(() => requestAnimationFrame(keepFocus));
    observer.observe(frame, { childList: true, subtree: true });
    frame.addEventListener("focusin", noteFocus);
    return () => {
      observer.disconnect();
      frame.removeEventListener("focusin", noteFocus);
    };
  }, [isOpen]);

  return (
    <AriaModalOverlay
      {...rest}
      ref={overlay}
      isOpen={isOpen}
      shouldCloseOnInteractOutside={() => isSettled}
      data-just-opened={!isSettled || undefined}
    />
  );
}
