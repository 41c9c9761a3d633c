import { useClock } from "../../core/clock";
import { formatRelativeTime } from "../../core/format/relativeTime";

/** "5 min ago", kept up to date while it shows. */
export function RelativeTime({ timestamp }: { timestamp: string }) {
  const text = useClock(() => formatRelativeTime(timestamp));
  return <time dateTime={timestamp}>{text}</time>;
}
