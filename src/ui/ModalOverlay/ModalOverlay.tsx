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
    if (!isOpen || !overlay.current) return;
    // Firefox tells of no blur when the focused element goes. A popover that closes gives the focus back first.
    const observer = new MutationObserver(() => requestAnimationFrame(() => keepFocus(overlay.current)));
    observer.observe(overlay.current, { childList: true, subtree: true });
    return () => observer.disconnect();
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

function keepFocus(overlay: HTMLElement | null) {
  if (document.activeElement === document.body)
    overlay?.querySelector<HTMLElement>("[role$=dialog]")?.focus();
}
