import { type ComponentType, lazy } from "react";
import { loadAllTexts } from "../i18n/translator";

type PageModule = Record<string, ComponentType>;

const modules = import.meta.glob<PageModule>([
  "./pages/*Page.tsx",
  "../{auth,battles,training,community,account}/**/*Page.tsx",
]);

/** The one page whose texts are there from the start. */
const FIRST_PAGE = "auth/LoginPage";

const RELOADED_AT = "reloadedForPage";
const RELOAD_PAUSE_MS = 60_000;

/**
 * A page by its file, such as "battles/BattlesPage", in a chunk of its own. The component
 * bears the file's name. `preload` starts the download before the page renders.
 */
export function lazyPage(file: string): { Page: ComponentType; preload: () => void } {
  const load = modules[`../${file}.tsx`] ?? modules[`./${file.replace("shell/", "")}.tsx`];
  const name = file.split("/").at(-1) ?? "";
  const Page = lazy(async () => {
    const [module] = await Promise.all([
      load?.().catch(reloadOnce) ?? { [name]: () => null },
      file === FIRST_PAGE ? null : loadAllTexts().catch(reloadOnce),
    ]);
    const page = module[name];
    if (!page) throw new Error(`${file} has no ${name}`);
    return { default: page };
  });
  const preload = () => {
    load?.().catch(() => {});
    if (file !== FIRST_PAGE) loadAllTexts().catch(() => {});
  };
  return { Page, preload };
}

/**
 * People keep the client open for hours. After a release the chunks of the old one are
 * gone, and only a reload brings the page.
 */
function reloadOnce(error: unknown): Promise<PageModule> {
  const last = Number(sessionStorage.getItem(RELOADED_AT));
  if (Date.now() - last < RELOAD_PAUSE_MS) throw error;
  sessionStorage.setItem(RELOADED_AT, String(Date.now()));
  window.location.reload();
  return new Promise(() => {});
}
