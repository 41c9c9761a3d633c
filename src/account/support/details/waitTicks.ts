import { type Moment, parseMoment } from "../../../core/format/date";

const TICK_MS = 10 * 60_000;
const MOST = 40;

/** How long one side let the other wait, as ticks of ten minutes each; what took less has none. */
export function waitTicks(asked: Moment, answered: Moment): number {
  const from = parseMoment(asked)?.getTime();
  const to = parseMoment(answered)?.getTime();
  if (from === undefined || to === undefined) return 0;
  return Math.min(MOST, Math.max(0, Math.floor((to - from) / TICK_MS)));
}
