import { type ComponentType, lazy } from "react";
import { orReload } from "../core/orReload";

/** A page's file exports the page and nothing else. */
export type LoadPage = () => Promise<Record<string, ComponentType>>;

/** A page in a chunk of its own. `preload` starts the download before the page renders. */
export function lazyPage(load: LoadPage): { Page: ComponentType; preload: () => void } {
  const Page = lazy(async () => {
    const [page] = Object.values(await orReload(load()));
    if (!page) throw new Error("A page's file exports no page");
    return { default: page };
  });
  return { Page, preload: () => void load().catch(() => {}) };
}
