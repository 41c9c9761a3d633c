import { useEffect, useRef } from "react";
import { battleKeys } from "../../core/api/battles/battleQueries";
import { invalidate } from "../../core/api/invalidate";

/**
 * A complete ranking changes only by a press. What must not wait for one is asked for anew when the
 * news of it changes: who takes part, and what the battle has paid out. No news is undefined.
 */
export function useFreshRanking(battleId: string, news: unknown): void {
  const known = useRef(news);
  useEffect(() => {
    if (news === undefined) return;
    if (known.current !== undefined && known.current !== news) invalidate(battleKeys.ranking(battleId));
    known.current = news;
  }, [battleId, news]);
}
