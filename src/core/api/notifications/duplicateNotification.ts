import { parseMoment } from "../../format/date";
import type { NotificationInput, StoredNotification } from "./types";

const SAME_EVENT_MS = 300_000;
/** Larger numbers are milliseconds, others seconds. */
const LARGEST_SECONDS = 1e12;

/**
 * The live channel and the API tell of the same event, often under different ids: then
 * the texts, what it concerns and roughly the time agree.
 */
export function isDuplicateNotification(
  input: NotificationInput,
  stored: readonly StoredNotification[],
): boolean {
  if (stored.some(({ id }) => id === input.id)) return true;
  const time = toMilliseconds(input.timestamp);
  return stored.some(
    (item) =>
      // A time that cannot be read is near to nothing.
      Math.abs(toMilliseconds(item.timestamp) - time) < SAME_EVENT_MS &&
      item.title === input.title &&
      item.content === input.message &&
      (!item.concernTrigger || item.concernTrigger === input.concernTrigger) &&
      (!input.battleId || item.battleId === input.battleId) &&
      (!input.battleInvitationId || item.battle_invitation?.id === input.battleInvitationId),
  );
}

function toMilliseconds(timestamp: number | string): number {
  if (typeof timestamp === "string" && !/^\d+$/.test(timestamp)) {
    return parseMoment(timestamp)?.getTime() ?? Number.NaN;
  }
  const value = Number(timestamp);
  return value > LARGEST_SECONDS ? value : value * 1000;
}
