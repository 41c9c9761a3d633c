/*
 * Guards the catalogues in two ways. The English one is pinned by exact counts, so adding or
 * removing texts means changing the numbers here. Each translation is then compared with English
 * key by key, both flattened by `keyPaths` into paths and texts.
 */
import { expect, test } from "vitest";
import { loadCatalogue } from "./catalogueLoader";
import englishCatalogue from "./catalogues/en.json";
import { SUPPORTED_LANGUAGES } from "./languages";

type Texts = { [key: string]: string | Texts };

/** Texts that a few translations hold and English does not; no screen asks for them. */
const ONLY_TRANSLATED = [
  "accountSettings.kycStatus",
  "battleDetail.totalWining",
  "battleRules.rule9",
  "battleRules.rule10",
  "menu.moreWinners",
  "menu.profit",
  "menu.rulesTooltip",
  "missions.activeMission.missionFallback",
  "trainingCamp.marketAnalysis",
  "upcomingBattle.grandPrizeInfo",
  "upcomingBattle.grandPrizeInfoActive",
  "upcomingBattle.rulesTooltip",
];

/**
 * Calls itself for each nested section with the path so far, so `{ menu: { profit: "x" } }` gives
 * the path `["menu", "profit"]`.
 */
function keyPaths(texts: Texts, path: string[] = []): { path: string[]; text: string }[] {
  return Object.entries(texts).flatMap(([key, value]) =>
    typeof value === "string" ? [{ path: [...path, key], text: value }] : keyPaths(value, [...path, key]),
  );
}

const placeholders = (text = ""): string[] => text.match(/\{\{.*?\}\}/g) ?? [];

test("the English catalogue is complete", () => {
  const texts = keyPaths(englishCatalogue);
  // The path's length is the depth, and the four counts add up to 2198 texts.
  const byDepth = [2, 3, 4, 5].map((depth) => texts.filter(({ path }) => path.length === depth).length);
  const names = new Set(texts.flatMap(({ text }) => text.match(/(?<=\{\{)\w+(?=\}\})/g) ?? []));
  const fromSettings = ["supportEmail", "marketingEmail", "serviceDomain"];

  expect(Object.keys(englishCatalogue)).toHaveLength(56);
  expect(byDepth).toEqual([1202, 827, 155, 14]);
  expect(texts.filter(({ text }) => text.includes("\n"))).toHaveLength(6);
  expect([...names].filter((name) => !fromSettings.includes(name))).toHaveLength(45);
  expect(texts.filter(({ text }) => !text.trim())).toEqual([]);
});

test("each translation holds texts that English has, with no placeholder of its own", async () => {
  const english = new Map(keyPaths(englishCatalogue).map(({ path, text }) => [path.join("."), text]));
  const faults: string[] = [];
  for (const code of SUPPORTED_LANGUAGES.filter((code) => code !== "en")) {
    // A catalogue that fails to resolve counts as empty and is reported as having 0 texts.
    const texts = keyPaths((await loadCatalogue(code))?.default ?? {});
    // Gaps are allowed, as they show in English, but only down to 1900 texts.
    if (texts.length < 1900) faults.push(`${code} has ${texts.length} texts`);
    for (const { path, text } of texts) {
      const key = path.join(".");
      const known = placeholders(english.get(key));
      if (!english.has(key) && !ONLY_TRANSLATED.includes(key)) faults.push(`${code} ${key}: unknown`);
      // A translation may leave a placeholder out but not bring in another. Keys that English
      // lacks have no known placeholders, so one in their text is a fault.
      if (!placeholders(text).every((name) => known.includes(name))) faults.push(`${code} ${key}: ${text}`);
      // Some languages write places without an ending.
      if (!text.trim() && !key.startsWith("battles.modals.placeSuffixes."))
        faults.push(`${code} ${key}: empty`);
    }
  }
  // Faults are gathered first, so one run lists them for all languages.
  expect(faults).toEqual([]);
});
