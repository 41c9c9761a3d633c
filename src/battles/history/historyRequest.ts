/*
 * Merges filters, searched name and sorting into one request.
 */
import type { BattleHistoryFilter, HistorySortField } from "../../core/api/battles/types";
import { momentsOf } from "../../core/format/dayRange";
import type { Sort } from "../../ui/SortableHeader/sort";

export type HistorySort = Sort<HistorySortField>;

export function historyRequest(
  filters: BattleHistoryFilter,
  battleName: string,
  { field, order }: HistorySort,
): BattleHistoryFilter {
  // The moments must follow the filters to replace their plain days. The sort field becomes a key,
  // as in `sortDate: "desc"`.
  return { ...filters, ...momentsOf(filters), battleName, [field]: order };
}
