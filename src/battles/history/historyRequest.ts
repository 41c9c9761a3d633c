import { endOfDay } from "date-fns/endOfDay";
import type { BattleHistoryFilter, HistorySortField } from "../../core/api/battles/types";
import type { SortOrder } from "../../core/api/enums";
import { parseMoment } from "../../core/format/date";

export interface HistorySort {
  field: HistorySortField;
  order: SortOrder;
}

/** A new column starts with its highest values; the same one turns round. */
export function nextSort(sort: HistorySort, field: HistorySortField): HistorySort {
  return { field, order: field === sort.field && sort.order === "desc" ? "asc" : "desc" };
}

/** What the list asks for. The filters name days, the request the moments at which they begin and end. */
export function historyRequest(
  { startDateFrom, startDateTo, ...filters }: BattleHistoryFilter,
  battleName: string,
  { field, order }: HistorySort,
): BattleHistoryFilter {
  const lastDay = parseMoment(startDateTo);
  return {
    ...filters,
    startDateFrom: parseMoment(startDateFrom)?.toISOString(),
    startDateTo: lastDay && endOfDay(lastDay).toISOString(),
    battleName,
    [field]: order,
  };
}
