let logout: (() => Promise<void>) | null = null;

/** The session fills this slot, so that code below it can end the session. */
export function registerLogoutHandler(handler: () => Promise<void>): void {
  logout = handler;
}

export function logoutFromOutside(): Promise<void> | undefined {
  return logout?.();
}
