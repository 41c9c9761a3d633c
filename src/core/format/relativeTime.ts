import { parseMoment } from "./date";

/** Above it a number counts milliseconds since 1970, below it seconds. */
const MILLISECONDS_FROM = 1e12;

/** How long ago a moment was, in English: "just now", "5 min ago", "2h ago", "1d ago". */
export function formatRelativeTime(timestamp: string | number, now = Date.now()): string {
  const isSeconds = typeof timestamp === "number" && timestamp <= MILLISECONDS_FROM;
  const moment = parseMoment(isSeconds ? timestamp * 1000 : timestamp);
  if (!moment) return "";
  const minutes = Math.floor((now - moment.getTime()) / 60_000);
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes} min ago`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.floor(hours / 24)}d ago`;
}
