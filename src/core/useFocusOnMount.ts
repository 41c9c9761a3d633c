import { useEffect, useRef } from "react";

/**
 * For what takes the place of the pressed control: the focus goes on there, and the page scrolls to it.
 * Whoever has pressed something else meanwhile stays with that.
 */
export function useFocusOnMount<Target extends HTMLElement>(isFocused = true) {
  const target = useRef<Target>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what appears takes the focus.
  useEffect(() => {
    if (isFocused && document.activeElement === document.body) target.current?.focus();
  }, []);
  return target;
}
