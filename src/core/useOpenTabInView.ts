import { useEffect, useRef } from "react";

/** Narrow windows cut a row of tabs off: the open one shows in its middle, its neighbours beside it. */
export function useOpenTabInView(tab: string) {
  const row = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (window.innerWidth > 768) return;
    const button = row.current?.querySelector(`[data-key="${tab}"]`);
    button?.scrollIntoView({ behavior: "smooth", inline: "center", block: "nearest" });
  }, [tab]);
  return row;
}
