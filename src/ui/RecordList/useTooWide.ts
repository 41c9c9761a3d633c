import { type RefObject, useCallback, useEffect, useLayoutEffect, useState } from "react";

/**
 * Whether what a frame holds needs more room than there is, by new texts, figures or fonts as well.
 * A frame that only gets narrower doesn't change its mind: beside an opened panel a list stays as it was.
 */
export function useTooWide(frame: RefObject<HTMLElement | null>, isShown: boolean): boolean {
  const [tooNarrow, setTooNarrow] = useState(0);

  const measure = useCallback(() => {
    if (!frame.current) return;
    const { scrollWidth, clientWidth } = frame.current;
    setTooNarrow((former) => {
      if (scrollWidth > clientWidth) return clientWidth;
      return clientWidth < former ? former : 0;
    });
  }, [frame]);

  // Before it is seen.
  useLayoutEffect(measure);

  useEffect(() => {
    if (!isShown || !frame.current) return;
    const observer = new ResizeObserver(measure);
    for (const element of [frame.current, ...frame.current.children]) observer.observe(element);
    return () => observer.disconnect();
  }, [frame, isShown, measure]);

  return tooNarrow > 0;
}
