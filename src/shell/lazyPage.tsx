import { type ComponentType, lazy } from "react";
import { orReload } from "../core/orReload";
import { loadAllTexts } from "../i18n/translator";

type PageModule = Record<string, ComponentType>;

const modules = import.meta.glob<PageModule>([
  "./pages/*Page.tsx",
  "../{auth,battles,training,community,account}/**/*Page.tsx",
]);

/** The one page whose texts are there from the start. */
const FIRST_PAGE = "auth/LoginPage";

/** A chunk that shows only with its texts, so that no catalogue key is ever seen. */
export async function withTexts<Chunk>(chunk: Promise<Chunk>): Promise<Chunk> {
  const [loaded] = await Promise.all([chunk, loadAllTexts()]);
  return loaded;
}

/**
 * A page by its file, such as "battles/BattlesPage", in a chunk of its own. The component
 * bears the file's name. `preload` starts the download before the page renders.
 */
export function lazyPage(file: string): { Page: ComponentType; preload: () => void } {
  const find = modules[`../${file}.tsx`] ?? modules[`./${file.replace("shell/", "")}.tsx`];
  const name = file.split("/").at(-1) ?? "";
  const load = async () => {
    const chunk = find?.() ?? Promise.resolve<PageModule>({ [name]: () => null });
    return file === FIRST_PAGE ? chunk : withTexts(chunk);
  };
  const Page = lazy(async () => {
    const page = (await orReload(load()))[name];
    if (!page) throw new Error(`${file} has no ${name}`);
    return { default: page };
  });
  return { Page, preload: () => void load().catch(() => {}) };
}
