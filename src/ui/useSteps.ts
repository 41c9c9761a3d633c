import { startTransition, useEffect, useState } from "react";

/** More than a window shows, and few enough to render between two ticks of the clock. */
const STEP = 40;

/**
 * How many rows of a long list to draw by now. Hundreds follow in small steps: one big one would hold
 * up the page, or be interrupted for ever. Each step renders the list anew, so its rows take a memo.
 */
export function useSteps(total: number): number {
  const [count, setCount] = useState(STEP);
  // After an emptied list comes another one.
  if (total === 0 && count > STEP) setCount(STEP);

  const hasMore = count < total;
  useEffect(() => {
    if (hasMore) startTransition(() => setCount(count + STEP));
  }, [hasMore, count]);
  return count;
}
