import { type ReactNode, Suspense, useState } from "react";

/**
 * Around a modal whose code is a chunk of its own. It loads when the modal first opens and stays from
 * then on, so that the modal can close with its own movement.
 */
export function LazyModal({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  return <Suspense>{wasOpened && children}</Suspense>;
}
