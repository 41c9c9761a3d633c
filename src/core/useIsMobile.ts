import { useSyncExternalStore } from "react";

function onResize(listener: () => void) {
  window.addEventListener("resize", listener);
  return () => window.removeEventListener("resize", listener);
}

/** True while the window is at most `breakpoint` pixels wide, the style sheets' own limit for phones. */
export function useIsMobile(breakpoint = 768): boolean {
  return useSyncExternalStore(onResize, () => window.innerWidth <= breakpoint);
}
