import { existsSync } from "node:fs";
import { resolve } from "node:path";
import { loadEnv, type Plugin, type Rolldown } from "vite";

/*
 * The two pages that a visit begins with, the login page and the lobby, download in few large
 * files, all at once: the host page names them, where the browser would otherwise find them one
 * behind the other.
 */

/** What loads on demand soon after the start, by what it serves. */
const PARTS = {
  login: ["src/auth/LoginPage.tsx"],
  signIn: ["src/auth/loginResolver.ts", "src/core/api/auth/authService.ts"],
  frame: [
    "src/shell/PrivateArea.tsx",
    "src/shell/PageFrame/PageFrame.tsx",
    "src/shell/GlobalModals.tsx",
    "src/core/session/SessionFollowUp.tsx",
    "src/core/live/presence.ts",
    // Most other pages use these too. Without this, each would load all that login or the lobby consists of.
    "src/core/clock.ts",
    "src/core/useDebouncedValue.ts",
    "src/core/format/money.ts",
    "src/i18n/useDateFormat.ts",
    "src/ui/ActionButton/ActionButton.tsx",
    "src/ui/Field/Field.tsx",
    "src/ui/LoadFailure/LoadFailure.tsx",
    "src/ui/Table/Table.tsx",
    "src/ui/Tabs/Tabs.tsx",
  ],
  lobby: ["src/battles/lobby/BattlesPage.tsx"],
  unasked: [
    "src/shell/Toasts/Toasts.tsx",
    "src/shell/BlockingAlerts.tsx",
    "src/shell/NotificationsPanel/NotificationsPanel.tsx",
    "src/shell/UnsavedChanges/UnsavedChangesModal.tsx",
  ],
};
const ALWAYS = ["src/core/platform/secureStorageWeb.ts"];
const SIGNED_IN = [...PARTS.frame, "src/i18n/catalogues/en.json?lobby"];

type Context = Parameters<Rolldown.CodeSplittingNameFunction>[1];

/** Modules that the same parts need share a file; those that most need are taken out first. */
function partsThatNeed(): Rolldown.CodeSplittingGroup[] {
  let needed: [string, Set<string>][] | undefined;
  function owners(id: string, context: Context): string {
    needed ??= Object.entries(PARTS).map(([part, files]) => [part, withImports(files, context)]);
    return needed.flatMap(([part, modules]) => (modules.has(id) ? part : [])).join("-");
  }
  const names: string[][] = [[]];
  for (const part of Object.keys(PARTS)) names.push(...names.map((set) => [...set, part]));
  return names
    .sort((a, b) => b.length - a.length)
    .slice(0, -1)
    .map((set, index) => {
      const name = set.join("-");
      return {
        name: (id, context) => (owners(id, context) === name ? name : null),
        debugName: name,
        priority: names.length - index,
      };
    });
}

function withImports(files: string[], context: Context): Set<string> {
  const modules = new Set(files.map((file) => resolve(file)));
  for (const id of modules) {
    // It leads to every icon, whichever a module takes.
    if (id.endsWith("/lucide-react.mjs")) continue;
    for (const imported of context.getModuleInfo(id)?.importedIds ?? []) {
      // Only a dialog's trigger needs menus and popovers, and nothing here uses it.
      if (id.endsWith("/Dialog.mjs") && /\/(Menu|Popover)\.mjs$/.test(imported)) continue;
      modules.add(imported);
    }
  }
  return modules;
}

export const chunkGroups: Rolldown.CodeSplittingGroup[] = [
  { name: "start", tags: ["$initial"], priority: 99 },
  {
    name: "icons",
    test: /[\\/]lucide-react[\\/]/,
    priority: 50,
    entriesAware: true,
    entriesAwareMergeThreshold: 1000,
  },
  // A language's dates come before the first page, and must not lead to the files of all the others.
  {
    name: "dates",
    test: /date-fns[\\/](locale[\\/]_lib|_lib[\\/](normalizeDates|defaultOptions)|(isSameWeek|startOfWeek|toDate|constructFrom|constants)\.js)/,
    priority: 50,
  },
  ...partsThatNeed(),
  // Of the rest, a page loads what it needs and no more: merged, small files lead to large ones of other pages.
  { name: "shared", minShareCount: 2, entriesAware: true },
];

/**
 * Whether somebody is signed in, the stored user tells before any script has loaded; the language,
 * the cookie or else the browser.
 */
export function firstPages(): Plugin {
  let connection = "";
  return {
    name: "first-pages",
    apply: "build",
    config(_, { mode }) {
      const { QUELLORS_API_ORIGIN: api } = loadEnv(mode, process.cwd(), "QUELLORS_");
      if (api) connection = `<link rel="preconnect" href="${encodeURI(api)}" crossorigin>`;
      // The package gives out its development variant, warnings and all, also to a build.
      const router = resolve("node_modules/react-router/dist/production");
      return {
        resolve: {
          alias: [
            { find: /^react-router$/, replacement: `${router}/index.mjs` },
            { find: /^react-router\/dom$/, replacement: `${router}/dom-export.mjs` },
          ],
        },
      };
    },
    buildStart() {
      // Without its file, a part would load late and nobody would notice.
      const missing = [...ALWAYS, ...Object.values(PARTS).flat()].filter((file) => !existsSync(file));
      if (missing.length)
        this.error(`scripts/firstPages.ts names files that are gone: ${missing.join(", ")}`);
    },
    transformIndexHtml: {
      order: "post",
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === "chunk");
        const start = chunks.find(({ isEntry }) => isEntry);
        if (!start) return html;
        const found = new Set(withChunks([start.fileName]));
        function add(files: string[]): string[] {
          const ids = files.map((file) => resolve(file));
          const first = chunks.filter(({ moduleIds }) => ids.some((id) => moduleIds.includes(id)));
          return withChunks(first.map(({ fileName }) => fileName)).filter((file) => !found.has(file));
        }
        function withChunks(names: string[]): string[] {
          const all = new Set(names);
          for (const name of all) {
            const chunk = bundle[name];
            if (chunk?.type !== "chunk") continue;
            for (const file of [...chunk.imports, ...(chunk.viteMetadata?.importedCss ?? [])]) all.add(file);
          }
          return [...all];
        }
        const lists = [add(ALWAYS), add(PARTS.login), add(SIGNED_IN), add([...SIGNED_IN, ...PARTS.lobby])];
        const languages: Record<string, string[]> = {};
        for (const { facadeModuleId } of chunks) {
          const language = /catalogues\/(.+)-[^-]+\.json$/.exec(facadeModuleId ?? "")?.[1]?.toLowerCase();
          if (!language || !facadeModuleId) continue;
          languages[language] = add([facadeModuleId, `node_modules/date-fns/locale/${language}.js`]);
        }
        const tag = `<script>(${preload})(${JSON.stringify(lists)}, ${JSON.stringify(languages)})</script>`;
        // A style sheet holds up whatever comes after it: this script, and the logo in the host page.
        let sheet = "";
        const head = html.replace(/<link rel="stylesheet".*?>/, (link) => {
          sheet = link;
          return connection + tag;
        });
        return head.replace("</body>", `${sheet}</body>`);
      },
    },
  };
}

/**
 * Runs in the host page, so it leans on nothing here. The browser takes long to gather its
 * locales when the first of them is asked for: better while the scripts are on their way.
 */
const preload = `([always, login, signedIn, lobby], languages) => {
  let user;
  try { user = localStorage.getItem("user-storage")?.includes('"user":{'); } catch {}
  const files = !user ? login : /^\\/(battles)?$/.test(location.pathname) ? lobby : signedIn;
  const chosen = /quellors-lang=([^;]+)/.exec(document.cookie);
  const language = (chosen ? [chosen[1]] : navigator.languages.map((code) => code.split("-")[0]))
    .find((code) => languages[code]);
  for (const file of always.concat(files, languages[language] || [])) {
    const isStyle = file.endsWith(".css");
    const link = document.createElement("link");
    link.rel = isStyle ? "preload" : "modulepreload";
    if (isStyle) link.as = "style";
    link.crossOrigin = "";
    link.href = "/" + file;
    document.head.append(link);
  }
  setTimeout(() => Intl.DateTimeFormat.supportedLocalesOf("en"));
}`.replace(/\n\s*/g, " ");
