const harmless = new WeakSet<object>();

/**
 * A server that fails for a moment leads to the error page, unless whoever asked gets by without
 * the answer and says so here, as soon as it hears of the failure.
 */
export function keepPage(error: unknown): void {
  if (error instanceof Error) harmless.add(error);
}

export function mayKeepPage(error: Error): boolean {
  return harmless.has(error);
}
