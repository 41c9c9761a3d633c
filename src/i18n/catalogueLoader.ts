import type { Language } from "./languages";

/**
 * A language's texts, in the shape of the English ones. What a catalogue lacks shows in
 * English.
 */
type Catalogue = { [section: string]: string | Catalogue };

type CatalogueModule = { default: Catalogue };

const catalogues = import.meta.glob<CatalogueModule>(["./catalogues/*.json", "!./catalogues/en.json"]);

/** The catalogue file of each language apart from English, which is always there. */
const FILES: Partial<Record<Language, string>> = {
  ru: "ru-Russian",
  fr: "fr-French",
  es: "es-Spanish",
  "zh-hans": "zh-Hans-Simplified_Chinese",
  zh: "zh-Mandarin_Chinese",
  ar: "ar-Arabic",
  hi: "hi-Hindi",
  pt: "pt-Portuguese",
  "pt-br": "pt-BR-Portuguese_Brazil",
  de: "de-German",
  ja: "ja-Japanese",
  tr: "tr-Turkish",
  it: "it-Italian",
  ko: "ko-Korean",
  vi: "vi-Vietnamese",
  pl: "pl-Polish",
  da: "da-Danish",
  sv: "sv-Swedish",
  no: "no-Norwegian",
  ms: "ms-Malay",
  id: "id-Indonesian",
  tl: "tl-Tagalog",
  sk: "sk-Slovak",
  cs: "cs-Czech",
  ro: "ro-Romanian",
  hu: "hu-Hungarian",
  th: "th-Thai",
  nl: "nl-Dutch",
  el: "el-Greek",
};

/** A language's catalogue from its own chunk; none where English, always there, has to do. */
export async function loadCatalogue(code: string): Promise<CatalogueModule | null> {
  const load = catalogues[`./catalogues/${FILES[code as Language]}.json`];
  return load ? load() : null;
}
