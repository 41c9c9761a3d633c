import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { type HtmlTagDescriptor, loadEnv, type Plugin } from "vite";

/**
 * Scripts of others that the host page loads, each only where a setting names it:
 * advertising, analytics and live chat on the web alone, the payment provider's
 * everywhere. For a run in the browser as a phone, a double of the native shell
 * goes in first.
 */
export function hostScripts(): Plugin {
  let settings: Record<string, string> = {};
  return {
    name: "host-scripts",
    config(_, { mode }) {
      settings = loadEnv(mode, process.cwd(), "QUELLORS_");
    },
    transformIndexHtml() {
      const everywhere = addresses(settings.QUELLORS_PAYMENT_SCRIPT_URL);
      const webOnly = addresses(settings.QUELLORS_WEB_SCRIPT_URLS);
      const tags: HtmlTagDescriptor[] = [];
      if (settings.QUELLORS_NATIVE_PLATFORM) {
        const shell = readFileSync(fileURLToPath(new URL("./phoneShell.js", import.meta.url)), "utf8");
        const platform = JSON.stringify(settings.QUELLORS_NATIVE_PLATFORM);
        tags.push({
          tag: "script",
          injectTo: "head-prepend",
          children: `window.__PHONE__ = ${platform};\n${shell}`,
        });
      }
      if (everywhere.length + webOnly.length > 0) {
        tags.push({ tag: "script", injectTo: "head", children: loader(everywhere, webOnly) });
      }
      return tags;
    },
  };
}

function addresses(setting = ""): string[] {
  return setting
    .split(",")
    .map((entry) => entry.trim())
    .filter(Boolean);
}

function loader(everywhere: string[], webOnly: string[]): string {
  const json = (list: string[]) => JSON.stringify(list).replaceAll("<", "\\u003c");
  return `for (const src of ${json(everywhere)}.concat(window.__IS_NATIVE__ ? [] : ${json(webOnly)}))
  document.head.append(Object.assign(document.createElement("script"), { src, async: true }));`;
}
