import { readFileSync } from "node:fs";
import type { Plugin } from "vite";

/** Sections that are read before anybody has signed in, and by the controls on those screens. */
const FIRST = ["auth", "common", "actionBlocked"];

/** Sections that the lobby and what stands around it show. One that is missing here shows late. */
const LOBBY = [
  ...["menu", "header", "bottomNav", "accountSettings", "customerSupport", "pointsRewards", "leavingApp"],
  ...["battleTabs", "battles", "battleItem", "battleCard", "battleRules", "battleHistoryCard"],
  ...["upcomingBattle", "activeBattle", "practiceArena", "searchAndFilters"],
];

/** Goes on in Arabic after a Latin word or a value. */
const STARTS_OTHERWISE = /^[^\u0600-\u06ff]*(?:[a-z]|\{\{).*[\u0600-\u06ff]/is;

/**
 * Every text reads in the direction of its first letter. An invisible mark before the Arabic texts
 * whose first letter is no Arabic one keeps them from reading from left to right.
 */
export function arabicTexts(): Plugin {
  return {
    name: "arabic-texts",
    enforce: "pre",
    load(id) {
      if (!id.endsWith("/catalogues/ar-Arabic.json")) return;
      const texts = JSON.parse(readFileSync(id, "utf8"), (_, text) =>
        STARTS_OTHERWISE.test(text) ? `\u200f${text}` : text,
      );
      return JSON.stringify(texts);
    },
  };
}

/**
 * The English catalogue is one file, but the first pages do not wait for all of it: `en.json?first`
 * and `en.json?lobby` hold the sections above, `en.json?rest` the others.
 */
export function catalogueParts(): Plugin {
  return {
    name: "catalogue-parts",
    enforce: "pre",
    load(id) {
      const [file, part] = id.split("?");
      if (!file?.endsWith("/catalogues/en.json") || !part) return;
      const sections = Object.entries(JSON.parse(readFileSync(file, "utf8")));
      const chosen = sections.filter(([section]) => partOf(section) === part);
      const json = JSON.stringify(JSON.stringify(Object.fromEntries(chosen)));
      return { code: `export default JSON.parse(${json})`, moduleType: "js", map: null };
    },
  };
}

function partOf(section: string): string {
  if (FIRST.includes(section)) return "first";
  return LOBBY.includes(section) ? "lobby" : "rest";
}
