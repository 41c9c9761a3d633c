import { useState } from "react";

/**
 * What a modal was opened with. It stays while the modal fades out, though its store has forgotten
 * it by then. `key` changes with each opening: content with this key starts anew.
 */
export function useOpening<Opened extends { isShow: boolean }>(
  state: Opened,
): { key: number; opened: Opened } {
  const [opening, setOpening] = useState({ key: 0, opened: state });
  if (!state.isShow || state === opening.opened) return opening;
  const next = { key: opening.key + 1, opened: state };
  setOpening(next);
  return next;
}
