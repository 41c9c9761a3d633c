import { type RefObject, useLayoutEffect, useRef } from "react";
import { usePostPageStore } from "./postPageStore";

/**
 * Where a reader is in a long list. Posts far from the window have only a guessed height, so the
 * distance from the top of the page says little: what counts is the post that was being read.
 */
export interface Place {
  postId: string;
  /** From the window's upper edge. */
  top: number;
}

/** The place that is being put right, until it stands. */
let settling: Place | null = null;

function currentPlace(): Place | null {
  if (settling) return settling;
  for (const post of document.querySelectorAll<HTMLElement>("article[data-topic]")) {
    const { top, bottom } = post.getBoundingClientRect();
    if (bottom > 0 && window.scrollY > 0) return { postId: post.dataset.topic ?? "", top };
  }
  return null;
}

/** Posts around it take their real height while they come into view: it is put right until they stand. */
function returnTo(place: Place | null | undefined, frames = 5): void {
  const post =
    place && document.querySelector<HTMLElement>(`article[data-topic="${CSS.escape(place.postId)}"]`);
  settling = post && frames > 0 ? place : null;
  if (!post) return;
  // With a guessed height a tall post would end above the window, and never take its own.
  post.style.contentVisibility = settling ? "visible" : "";
  window.scrollBy({ top: post.getBoundingClientRect().top - place.top, behavior: "instant" });
  if (frames > 0) requestAnimationFrame(() => returnTo(place, frames - 1));
}

/** Leads back to where the reader was when the list of this name was left. */
export function useKeptPlace(name: unknown): void {
  const page = usePostPageStore();
  useLayoutEffect(() => {
    const { places } = page.getState();
    returnTo(places.get(name));
    return () => void places.set(name, currentPlace());
  }, [page, name]);
}

let isGoingUp = false;

/** Leads up to posts that are on their way. Holding the reader's place as they come in would break that off. */
export async function goUpTo(posts: Promise<unknown>): Promise<void> {
  const { style } = document.documentElement;
  isGoingUp = true;
  style.setProperty("overflow-anchor", "none");
  window.scrollTo({ top: 0, behavior: "smooth" });
  await posts;
  // They are drawn a moment after they have come.
  setTimeout(() => {
    isGoingUp = false;
    style.removeProperty("overflow-anchor");
  });
}

/**
 * Posts that come in above the reader must not push away what is being read. Most browsers see to that
 * by themselves; for the others this does.
 */
export function useHeldPlace(list: RefObject<HTMLElement | null>): void {
  const first = useRef<{ post: HTMLElement; offset: number }>(null);
  useLayoutEffect(() => {
    if (CSS.supports("overflow-anchor: auto") || !list.current) return;
    const pushed = first.current?.post.isConnected ? first.current.post.offsetTop - first.current.offset : 0;
    if (pushed > 0 && !isGoingUp && list.current.getBoundingClientRect().top < 0) {
      if (!settling) window.scrollBy({ top: pushed, behavior: "instant" });
      returnTo(currentPlace());
    }
    const post = list.current.querySelector<HTMLElement>("article");
    first.current = post && { post, offset: post.offsetTop };
  });
}
