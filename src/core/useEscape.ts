import { useEffect, useEffectEvent } from "react";

/**
 * For what floats over a page without being a popover or a modal of the controls' library: it closes by
 * Escape, which the phone's back button sends too.
 */
export function useEscape(isNeeded: boolean, close: () => void): void {
  const closeNow = useEffectEvent(close);
  useEffect(() => {
    if (!isNeeded) return;
    const listen = ({ key }: KeyboardEvent) => {
      if (key === "Escape") closeNow();
    };
    window.addEventListener("keydown", listen);
    return () => window.removeEventListener("keydown", listen);
  }, [isNeeded]);
}
