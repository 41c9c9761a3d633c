import { useEffect, useRef } from "react";
import { ModalOverlay as AriaModalOverlay, type ModalOverlayProps } from "react-aria-components/Modal";

/** Under everything modal: its keys work whatever becomes of the control that was pressed last. */
export function ModalOverlay({ isOpen = false, ...rest }: ModalOverlayProps) {
  const overlay = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!isOpen || !overlay.current) return;
    // Firefox tells of no blur when the focused element goes. A popover that closes gives the focus back first.
    const observer = new MutationObserver(() => requestAnimationFrame(() => keepFocus(overlay.current)));
    observer.observe(overlay.current, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, [isOpen]);

  return <AriaModalOverlay {...rest} ref={overlay} isOpen={isOpen} />;
}

function keepFocus(overlay: HTMLElement | null) {
  if (document.activeElement === document.body)
    overlay?.querySelector<HTMLElement>("[role$=dialog]")?.focus();
}
