import { type ComponentType, lazy, useState } from "react";
import { orReload } from "../core/orReload";

/** A page's file exports the page and nothing else. */
export type LoadPage = () => Promise<Record<string, ComponentType>>;

/**
 * A page in a chunk of its own. `preload` starts the download before the page renders; it settles
 * when the page is there or can't be had, which the page itself deals with.
 */
export function lazyPage(load: LoadPage): { Page: ComponentType; preload: () => Promise<void> } {
  let Loaded: ComponentType | undefined;
  async function loadOnly(): Promise<ComponentType> {
    const [page] = Object.values(await load());
    Loaded = page as ComponentType;
    return Loaded;
  }
  const Waiting = lazy(async () => ({ default: await orReload(loadOnly, true) }));

  /** What is there already renders at once, without a render for the wait. */
  function Page() {
    const [Content] = useState(() => Loaded ?? Waiting);
    return <Content />;
  }
  const preload = () =>
    loadOnly().then(
      () => {},
      () => {},
    );
  return { Page, preload };
}
