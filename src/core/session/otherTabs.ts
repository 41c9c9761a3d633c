/** Needs no room on the device, so that even a full one lets the tabs of a browser go together. */
const channel = "BroadcastChannel" in globalThis ? new BroadcastChannel("session") : null;

/** The stored session has changed: the other tabs look at it anew. */
export function tellOtherTabs(): void {
  channel?.postMessage(null);
}

export function onOtherTabs(follow: () => void): () => void {
  channel?.addEventListener("message", follow);
  return () => channel?.removeEventListener("message", follow);
}
