let isFree = false;

/** Navigation that unsaved changes never hold: after failures, a logout, or a tapped push message. */
export function withoutAsking(navigate: () => void): void {
  isFree = true;
  try {
    // The router asks its blockers before the call returns.
    navigate();
  } finally {
    isFree = false;
  }
}

export function mustAsk(): boolean {
  return !isFree;
}
