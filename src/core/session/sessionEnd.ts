import { describeError } from "../describeError";

const clearers = new Set<() => void>();

/**
 * Whatever holds data of the signed-in user in memory names here how to forget it,
 * so that the next account in the same tab sees nothing of the former one.
 */
export function onSessionEnd(clear: () => void): void {
  clearers.add(clear);
}

export function clearUserData(): void {
  for (const clear of clearers) {
    try {
      clear();
    } catch (error) {
      // Whatever else is held must still go.
      console.error("Failed to clear a part of the user's data:", describeError(error));
    }
  }
}
