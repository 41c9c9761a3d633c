interface Session {
  /** Each sign-in and each logout begins the next: whatever was asked for an earlier one is dropped. */
  current: () => number;
  /** Renews the session after a refused request; gives the new token, or none. */
  refresh: (refusedToken: string) => Promise<string | null>;
}

let session: Session = { current: () => 0, refresh: async () => null };
let logout: (() => Promise<void>) | null = null;

/** The session knows the requests; it fills this slot, so that they need not know it in turn. */
export function registerSession(handlers: Session): void {
  session = handlers;
}

export const currentSession = () => session.current();
export const refreshSession = (refusedToken: string) => session.refresh(refusedToken);

export function registerLogoutHandler(handler: () => Promise<void>): void {
  logout = handler;
}

export function logoutFromOutside(): Promise<void> | undefined {
  return logout?.();
}
