import type { BattleListQuery } from "../../core/api/battles/types";

/** A list's own query, narrowed by the page's filters and search text. */
export function buildBattlesRequest(
  base: BattleListQuery,
  searchText: string,
  filters: BattleListQuery,
  page?: number,
): BattleListQuery {
  const name = searchText.trim();
  return { ...base, ...filters, ...(name && { name }), ...(page !== undefined && { page }) };
}
