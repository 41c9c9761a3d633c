import type { PageResponse } from "../page";
import { battleService } from "./battleService";
import type { Battle, BattleListQuery } from "./types";

/**
 * Asks for the pages of a list. A list that is asked for anew, from its first page on, is asked for
 * in one request as long as all the pages held: hundreds of battles would otherwise take dozens of
 * requests for each event, and could move from one page to the next between them.
 */
export function pagesAtOnce(query: BattleListQuery) {
  const ahead = new Map<number, PageResponse<Battle>>();

  return async (page: number, pagesHeld: number): Promise<PageResponse<Battle>> => {
    const { size } = query;
    if (page === 0) ahead.clear();
    if (page === 0 && size && pagesHeld > 1) {
      const answer = await battleService.getBattles({ ...query, page, size: size * pagesHeld });
      const { content } = answer;
      const totalElements = Math.max(answer.totalElements, content.length);
      const totalPages = Math.ceil(totalElements / size);
      for (let start = 0; start < content.length; start += size) {
        const part = content.slice(start, start + size);
        // A back end that gives fewer than asked for is asked for the rest page by page.
        const isWhole = part.length === size || start + part.length >= totalElements;
        if (isWhole) ahead.set(start / size, { content: part, totalPages, totalElements });
      }
    }
    const known = ahead.get(page);
    ahead.delete(page);
    return known ?? battleService.getBattles({ ...query, page });
  };
}
