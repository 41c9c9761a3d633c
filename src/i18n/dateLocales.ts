/*
 * Fetches date-fns locales on demand, each by a dynamic import, and keeps them in a map that
 * rendering code can read synchronously. `loadDateLocale` fills the map, while `dateLocale` only
 * reads it and starts no load, so a language must be loaded before its dates are written. `showIn`
 * in `language.ts` awaits this load along with the texts before it switches the translator, so
 * what renders again on the switch finds the locale in place.
 */
import type { Locale } from "date-fns";
import type { Language } from "./languages";

type LocaleLoader = () => Promise<Locale>;

const chinese: LocaleLoader = async () => (await import("date-fns/locale/zh-CN")).zhCN;
const portuguese: LocaleLoader = async () => (await import("date-fns/locale/pt")).pt;
const czech: LocaleLoader = async () => (await import("date-fns/locale/cs")).cs;

/** Date locales by language; the languages that are missing here write dates in English. */
const DATE_LOCALES: Partial<Record<Language, LocaleLoader>> = {
  ru: async () => (await import("date-fns/locale/ru")).ru,
  es: async () => (await import("date-fns/locale/es")).es,
  fr: async () => (await import("date-fns/locale/fr")).fr,
  de: async () => (await import("date-fns/locale/de")).de,
  zh: chinese,
  "zh-hans": chinese,
  ar: async () => (await import("date-fns/locale/ar")).ar,
  hi: async () => (await import("date-fns/locale/hi")).hi,
  pt: portuguese,
  "pt-br": portuguese,
  ja: async () => (await import("date-fns/locale/ja")).ja,
  tr: async () => (await import("date-fns/locale/tr")).tr,
  it: async () => (await import("date-fns/locale/it")).it,
  ko: async () => (await import("date-fns/locale/ko")).ko,
  vi: async () => (await import("date-fns/locale/vi")).vi,
  pl: async () => (await import("date-fns/locale/pl")).pl,
  da: async () => (await import("date-fns/locale/da")).da,
  sv: async () => (await import("date-fns/locale/sv")).sv,
  // date-fns keeps Norwegian Bokmål under `nb`, while the client's own code is `no`.
  no: async () => (await import("date-fns/locale/nb")).nb,
  sk: czech,
  cs: czech,
  ro: async () => (await import("date-fns/locale/ro")).ro,
  hu: async () => (await import("date-fns/locale/hu")).hu,
  nl: async () => (await import("date-fns/locale/nl")).nl,
  el: async () => (await import("date-fns/locale/el")).el,
};

const loaded = new Map<Language, Locale>();

/** Brings in a language's date locale; it comes with the language's texts. */
export async function loadDateLocale(language: Language): Promise<void> {
  const load = DATE_LOCALES[language];
  // A language without a loader, such as "th", resolves at once and leaves no entry. A failed
  // import rejects before `set`, so a later call tries again.
  if (load && !loaded.has(language)) loaded.set(language, await load());
}

/** None means English, which the date library has by itself. */
export function dateLocale(language: Language): Locale | undefined {
  return loaded.get(language);
}
