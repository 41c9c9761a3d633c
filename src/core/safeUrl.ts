/**
 * An address that came from outside, when it leads to the web; otherwise nothing. A link to
 * "javascript:..." would run in the reader's session.
 */
export function safeUrl(address: unknown): string | undefined {
  if (typeof address !== "string") return undefined;
  try {
    const { protocol } = new URL(address, window.location.origin);
    return protocol === "https:" || protocol === "http:" ? address : undefined;
  } catch {
    return undefined;
  }
}
