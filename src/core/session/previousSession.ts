import { StorageKey, StorageService } from "../storage/storageService";

const HELD_FOR_MS = 5000;

let previousSessionId: string | null = null;
let forgetTimer: ReturnType<typeof setTimeout> | undefined;

export const getSessionId = () => StorageService.get(StorageKey.SESSION_ID);
export const clearSessionId = () => StorageService.remove(StorageKey.SESSION_ID);

/**
 * A new sign-in makes the server end the session that this device held before. Its id is
 * kept for a moment, so that the forced logout sent for it does not end the new one.
 */
export async function savePreviousSessionId(): Promise<void> {
  const sessionId = await getSessionId();
  if (!sessionId) return;
  clearPreviousSessionId();
  previousSessionId = sessionId;
  forgetTimer = setTimeout(clearPreviousSessionId, HELD_FOR_MS);
}

export function shouldIgnoreForceLogout(sessionId: string): boolean {
  return previousSessionId !== null && previousSessionId === sessionId;
}

export function clearPreviousSessionId(): void {
  clearTimeout(forgetTimer);
  previousSessionId = null;
}
