import { endOfDay } from "date-fns/endOfDay";
import type { BattleHistoryFilter, HistorySortField } from "../../core/api/battles/types";
import { parseMoment } from "../../core/format/date";
import type { Sort } from "../../ui/SortableHeader/sort";

export type HistorySort = Sort<HistorySortField>;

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
