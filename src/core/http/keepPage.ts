const harmless = new WeakSet<object>();

/**
 * A failure that leads away from the page does not, where whoever asked gets by without the answer
 * or shows the failure, and says so here as soon as it hears of it.
 */
export function keepPage(error: unknown): void {
  if (error instanceof Error) harmless.add(error);
}

/** For what is asked beside a form, a search or a battle: nobody loses the page with it over the answer. */
export function staying(error: unknown): never {
  keepPage(error);
  throw error;
}

export function mayKeepPage(error: Error): boolean {
  return harmless.has(error);
}
