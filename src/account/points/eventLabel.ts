import type { TFunction } from "i18next";
import type { PointsTransaction } from "../../core/api/ranking/types";

/** An event type as the catalogues name it; points that were changed or moved by hand keep their event. */
export function normalizeEventKey(eventType: string): string {
  return eventType
    .trim()
    .replace(/^(edited:\s*)+/i, "")
    .replace(/^(transferred:\s*)+/i, "")
    .replace(/\s+/g, "_")
    .toUpperCase();
}

/** What the points are for, in the server's words where it has some. */
export function eventLabel({ description, eventType }: PointsTransaction, t: TFunction): string {
  return (
    description || t(`pointsRewards.calculator.events.${normalizeEventKey(eventType)}` as never, eventType)
  );
}
