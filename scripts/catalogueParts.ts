import { readFileSync } from "node:fs";
import type { Plugin } from "vite";

/** Sections that are read before anybody has signed in, and by the controls on those screens. */
const FIRST = ["auth", "common", "actionBlocked"];

/**
 * The English catalogue is one file, but the login page does not wait for all of it:
 * `en.json?first` holds the sections above, `en.json?rest` the others.
 */
export function catalogueParts(): Plugin {
  return {
    name: "catalogue-parts",
    enforce: "pre",
    load(id) {
      const [file, part] = id.split("?");
      if (!file?.endsWith("/catalogues/en.json") || (part !== "first" && part !== "rest")) return;
      const sections = Object.entries(JSON.parse(readFileSync(file, "utf8")));
      const chosen = sections.filter(([section]) => FIRST.includes(section) === (part === "first"));
      const json = JSON.stringify(JSON.stringify(Object.fromEntries(chosen)));
      return { code: `export default JSON.parse(${json})`, moduleType: "js", map: null };
    },
  };
}
