import { type RefObject, useLayoutEffect, useRef } from "react";
import { wantsLessMotion } from "../core/wantsLessMotion";

const MOVE: KeyframeAnimationOptions = { duration: 300, easing: "cubic-bezier(0.2, 0, 0, 1)" };

/** Lets the rows of a list glide to their new places when the order changes; new ones fade in. */
export function useGlidingRows(list: RefObject<HTMLElement | null>, order: string[]): void {
  const formerOrder = useRef<string[]>([]);

  useLayoutEffect(() => {
    const formerPlaces = new Map(formerOrder.current.map((id, place) => [id, place]));
    formerOrder.current = order;
    if (!list.current || !formerPlaces.size || wantsLessMotion()) return;

    const rows = [...list.current.children] as HTMLElement[];
    // All are read before the first one moves: the browser lays the list out once.
    const tops = rows.map((row) => row.offsetTop);
    const windowTop = list.current.offsetTop - list.current.getBoundingClientRect().top;
    const isInView = (top: number) => top > windowTop - 100 && top < windowTop + innerHeight;
    for (const [place, id] of order.entries()) {
      const formerPlace = formerPlaces.get(id);
      if (formerPlace === place) continue;
      const top = tops[place] ?? 0;
      const formerTop = formerPlace === undefined ? top : (tops[formerPlace] ?? top);
      if (!isInView(top) && !isInView(formerTop)) continue;
      if (formerPlace === undefined) rows[place]?.animate({ opacity: [0, 1] }, MOVE);
      else rows[place]?.animate({ translate: [`0 ${formerTop - top}px`, "0 0"] }, MOVE);
    }
  }, [list, order]);
}
