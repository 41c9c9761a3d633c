/**
 * Where a reader is in a long list. Posts far from the window have only a guessed height, so the
 * distance from the top of the page says little: what counts is the post that was being read.
 */
export interface Place {
  postId: string;
  /** From the window's upper edge. */
  top: number;
}

export function currentPlace(): Place | null {
  for (const post of document.querySelectorAll<HTMLElement>("article[data-topic]")) {
    const { top, bottom } = post.getBoundingClientRect();
    if (bottom > 0 && window.scrollY > 0) return { postId: post.dataset.topic ?? "", top };
  }
  return null;
}

/** Posts around it take their real height while they come into view: it is put right until they stand. */
export function returnTo(place: Place | null, frames = 5): void {
  const post = place && document.querySelector(`article[data-topic="${CSS.escape(place.postId)}"]`);
  if (!post) return;
  window.scrollBy({ top: post.getBoundingClientRect().top - place.top, behavior: "instant" });
  if (frames > 0) requestAnimationFrame(() => returnTo(place, frames - 1));
}
