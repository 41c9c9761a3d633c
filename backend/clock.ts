let offset = 0;

/** The world's time in milliseconds. It runs like the real one, from wherever it was set. */
export function now(): number {
  return Date.now() + offset;
}

export function setClock(time: number): void {
  offset = time - Date.now();
}

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The date and time that lies `distance` milliseconds from now, as it travels. */
export function timeFromNow(distance: number): string {
  return new Date(now() + distance).toISOString();
}
