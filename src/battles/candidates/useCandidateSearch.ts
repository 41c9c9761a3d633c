/*
 * Searches for users with the query as it stood once typing paused, and hides results that do not
 * belong to the current text.
 */
import { useBattleUserSearch } from "../../core/api/battles/battleQueries";
import type { InviteCandidate } from "../../core/api/battles/types";
import { useDebouncedValue } from "../../core/useDebouncedValue";

const SEARCH_DELAY_MS = 500;
/**
 * One shared array, so that an empty result keeps its identity between renders.
 */
const NOBODY: InviteCandidate[] = [];

/** Users by name or e-mail address, asked for once the typing rests. */
export function useCandidateSearch(query: string): { found: InviteCandidate[]; isSearching: boolean } {
  const settledQuery = useDebouncedValue(query, SEARCH_DELAY_MS);
  const { data = NOBODY, loading } = useBattleUserSearch(settledQuery);
  // While the text is ahead of the settled query, results at hand answer an older text; they count
  // as still searching and are withheld.
  const isSearching = loading || query !== settledQuery;
  return { found: isSearching ? NOBODY : data, isSearching };
}
