const clearers = new Set<() => void>();

/** Whatever could make the client crash again, such as a cached answer, names here how to drop it. */
export function onCrashRecovery(clear: () => void): void {
  clearers.add(clear);
}

/** Before the screens are built anew after a crash. */
export function dropSuspects(): void {
  for (const clear of clearers) clear();
}
