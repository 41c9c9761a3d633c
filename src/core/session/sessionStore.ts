import { create } from "zustand";
import type { SessionUser } from "./sessionUser";

interface SessionState {
  user: SessionUser | null;
  accessToken: string | null;
  /** The stored session has been read; no guarded page shows before. */
  isInitialized: boolean;
  isSocialAuth: boolean;
  /** A social session was just adopted; the back end is told of it a moment later. */
  hasSocialFollowUp: boolean;
}

/** The session in memory. Only `session.ts` writes it. */
export const useSessionStore = create<SessionState>()(() => ({
  user: null,
  accessToken: null,
  isInitialized: false,
  isSocialAuth: false,
  hasSocialFollowUp: false,
}));

export function isSignedIn({ user }: SessionState): boolean {
  return Boolean(user?.email);
}

export function sessionReady(): Promise<void> {
  return new Promise((resolve) => {
    if (useSessionStore.getState().isInitialized) return resolve();
    const stop = useSessionStore.subscribe(({ isInitialized }) => {
      if (!isInitialized) return;
      stop();
      resolve();
    });
  });
}
