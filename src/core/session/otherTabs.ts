/** Needs no room on the device, so that even a full one lets the tabs of a browser go together. */
const channel = "BroadcastChannel" in globalThis ? new BroadcastChannel("session") : null;

/** The stored session has changed: the other tabs look at it anew. */
export function tellOtherTabs(): void {
  channel?.postMessage(null);
}

/** A page that comes back from the browser's memory has heard nothing meanwhile. */
export function onOtherTabs(follow: () => void): () => void {
  const catchUp = ({ persisted }: PageTransitionEvent) => persisted && follow();
  channel?.addEventListener("message", follow);
  window.addEventListener("pageshow", catchUp);
  return () => {
    channel?.removeEventListener("message", follow);
    window.removeEventListener("pageshow", catchUp);
  };
}
