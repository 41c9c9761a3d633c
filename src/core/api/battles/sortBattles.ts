import { parseMoment } from "../../format/date";
import type { Battle } from "./types";

/**
 * Sorts by the first entry of a list query's `sort`, such as "endDate,desc". A battle
 * without a readable date stays where the server put it.
 */
export function sortBattles(battles: Battle[], sort: string[] = []): Battle[] {
  const [field, direction = "asc"] = (sort[0] ?? "startDate,asc").split(",");
  const dateField = field === "endDate" ? "end_date" : "start_date";
  const sign = direction.toLowerCase() === "desc" ? -1 : 1;

  const times = new Map(battles.map((battle) => [battle, parseMoment(battle[dateField])?.getTime()]));
  const hasTime = (battle: Battle) => times.get(battle) !== undefined;
  const time = (battle: Battle) => times.get(battle) ?? 0;
  const sorted = battles
    .filter(hasTime)
    .sort((a, b) => sign * (time(a) - time(b)))
    .values();
  return battles.map((battle) => (hasTime(battle) ? (sorted.next().value ?? battle) : battle));
}
