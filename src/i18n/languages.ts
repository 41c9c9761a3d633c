/** The languages of the client, in the order in which they are offered. */
export const SUPPORTED_LANGUAGES = [
  "en",
  "ru",
  "es",
  "fr",
  "de",
  "zh",
  "zh-hans",
  "ar",
  "hi",
  "pt",
  "pt-br",
  "ja",
  "tr",
  "it",
  "ko",
  "vi",
  "pl",
  "da",
  "sv",
  "no",
  "ms",
  "id",
  "tl",
  "sk",
  "cs",
  "ro",
  "hu",
  "th",
  "nl",
  "el",
] as const;

export type Language = (typeof SUPPORTED_LANGUAGES)[number];

export const RTL_LANGUAGES: readonly Language[] = ["ar"];

/** Locale tags for pickers and number fields. */
export const LOCALE_TAGS: Record<Language, string> = {
  en: "en-GB",
  ru: "ru-RU",
  es: "es-ES",
  fr: "fr-FR",
  de: "de-DE",
  zh: "zh-CN",
  "zh-hans": "zh-CN",
  ar: "ar-SA",
  hi: "hi-IN",
  pt: "pt-PT",
  "pt-br": "pt-BR",
  ja: "ja-JP",
  tr: "tr-TR",
  it: "it-IT",
  ko: "ko-KR",
  vi: "vi-VN",
  pl: "pl-PL",
  da: "da-DK",
  sv: "sv-SE",
  no: "nb-NO",
  ms: "ms-MY",
  id: "id-ID",
  tl: "fil-PH",
  sk: "sk-SK",
  cs: "cs-CZ",
  ro: "ro-RO",
  hu: "hu-HU",
  th: "th-TH",
  nl: "nl-NL",
  el: "el-GR",
};

function isSupported(code: string): code is Language {
  return (SUPPORTED_LANGUAGES as readonly string[]).includes(code);
}

/** The supported language that a code from outside means; English when none does. */
export function normalizeLanguage(text: string): Language {
  const code = text.toLowerCase().replaceAll("_", "-");
  if (isSupported(code)) return code;
  const base = code.slice(0, 2);
  return isSupported(base) ? base : "en";
}
