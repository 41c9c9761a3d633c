import { useSyncExternalStore } from "react";
import { type Moment, parseMoment } from "./format/date";
import { secondsUntil, splitSeconds, type TimeLeft } from "./format/timeLeft";

/** One timer serves everything that counts, so that all figures on a page change together. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function tick() {
  timer = setTimeout(tick, 1000 - (Date.now() % 1000));
  for (const listener of listeners) listener();
}

/** Calls `listener` at the start of every second until the returned function is called. */
export function onEverySecond(listener: () => void): () => void {
  if (listeners.size === 0) timer = setTimeout(tick, 1000 - (Date.now() % 1000));
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) clearTimeout(timer);
  };
}

/** A value read from the clock; its component renders only in the seconds in which the value changes. */
export function useClock<T extends string | number | boolean>(read: () => T): T {
  return useSyncExternalStore(onEverySecond, read);
}

/** The time left until a moment, in steps of a second or, where no seconds are shown, of a minute. */
export function useTimeLeft(moment: Moment, step: "second" | "minute" = "second"): TimeLeft {
  const target = parseMoment(moment);
  const seconds = useClock(() => {
    const left = secondsUntil(target);
    return step === "minute" ? left - (left % 60) : left;
  });
  return splitSeconds(seconds);
}
