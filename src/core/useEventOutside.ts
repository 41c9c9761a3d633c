import { type RefObject, useEffect, useEffectEvent } from "react";

/** Tells of presses, or of the focus, outside an element: what floats there closes by them. */
export function useEventOutside(
  event: "pointerdown" | "focusin",
  element: RefObject<HTMLElement | null>,
  isNeeded: boolean,
  react: () => void,
): void {
  const reactNow = useEffectEvent(react);
  useEffect(() => {
    if (!isNeeded) return;
    const listen = ({ target }: Event) => {
      if (!element.current?.contains(target as Node)) reactNow();
    };
    document.addEventListener(event, listen);
    return () => document.removeEventListener(event, listen);
  }, [event, element, isNeeded]);
}
