import { type RefObject, type TouchEvent, useEffect, useRef } from "react";
import { useEscape } from "../../core/useEscape";

/** How far to the left a swipe has to go to close the drawer. */
const SWIPE_PX = 50;

interface Gesture {
  x: number;
  y: number;
  isHorizontal?: boolean;
}

/**
 * The menu as a phone's drawer. Open, it takes the focus and gives it back when it closes;
 * Escape, the way back in the history and a swipe to the left close it.
 */
export function useDrawer(drawer: RefObject<HTMLElement | null>, isOpen: boolean, close: () => void) {
  useEscape(isOpen, close);
  useEffect(() => {
    if (!isOpen) return;
    const opener = document.activeElement;
    drawer.current?.focus({ preventScroll: true });
    window.addEventListener("popstate", close);
    return () => {
      window.removeEventListener("popstate", close);
      const hasFocus = drawer.current?.contains(document.activeElement);
      if (hasFocus && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [drawer, isOpen, close]);

  const gesture = useRef<Gesture | null>(null);

  function end({ currentTarget, changedTouches }: TouchEvent<HTMLElement>) {
    const { x = 0, isHorizontal } = gesture.current ?? {};
    gesture.current = null;
    currentTarget.style.transition = "";
    currentTarget.style.translate = "";
    const touch = changedTouches[0];
    if (isHorizontal && touch && touch.clientX - x < -SWIPE_PX) close();
  }

  return {
    onTouchStart({ touches }: TouchEvent<HTMLElement>) {
      const touch = touches[0];
      if (touch) gesture.current = { x: touch.clientX, y: touch.clientY };
    },
    onTouchMove({ currentTarget, touches }: TouchEvent<HTMLElement>) {
      const touch = touches[0];
      if (!touch || !gesture.current) return;
      const { x, y } = gesture.current;
      const distance = touch.clientX - x;
      // The first move decides; what goes up or down scrolls the menu.
      gesture.current.isHorizontal ??= Math.abs(distance) > Math.abs(touch.clientY - y);
      if (!gesture.current.isHorizontal) return;
      currentTarget.style.transition = "none";
      currentTarget.style.translate = `${Math.min(0, distance)}px`;
    },
    onTouchEnd: end,
  };
}
