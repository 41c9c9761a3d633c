import { type FocusEvent, type PointerEvent, useEffect, useRef } from "react";

/** A pointer on its way to somewhere else has left by then. */
const HOVER_DELAY_MS = 150;

/** Expands the rail for a mouse that rests on it and for the keyboard in it, not for a passing finger. */
export function useExpandUnder(setHovered: (isHovered: boolean) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A rail that is taken away hears of no pointer that leaves.
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      setHovered(false);
    },
    [setHovered],
  );

  function settle(isHovered: boolean) {
    clearTimeout(timer.current);
    setHovered(isHovered);
  }

  return {
    onPointerEnter({ pointerType }: PointerEvent) {
      if (pointerType === "mouse") timer.current = setTimeout(() => setHovered(true), HOVER_DELAY_MS);
    },
    onPointerDown: ({ pointerType }: PointerEvent) => pointerType === "mouse" && settle(true),
    onPointerLeave: () => settle(false),
    onFocus: ({ target }: FocusEvent) => target.matches(":focus-visible") && settle(true),
    onBlur: ({ currentTarget, relatedTarget }: FocusEvent) =>
      !currentTarget.contains(relatedTarget) && settle(currentTarget.matches(":hover")),
  };
}
