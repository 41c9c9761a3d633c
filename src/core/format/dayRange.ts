import { endOfDay } from "date-fns/endOfDay";
import { parseMoment } from "./date";

interface DayRange {
  startDateFrom?: string;
  startDateTo?: string;
}

/** Pickers name days, requests the moments at which these begin and end here, all of the last day included. */
export function momentsOf({ startDateFrom, startDateTo }: DayRange): DayRange {
  const lastDay = parseMoment(startDateTo);
  return {
    startDateFrom: parseMoment(startDateFrom)?.toISOString(),
    startDateTo: lastDay && endOfDay(lastDay).toISOString(),
  };
}
