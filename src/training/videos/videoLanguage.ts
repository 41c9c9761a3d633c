/** The language in which videos are asked for, by the language of the texts. */
export function videoLanguage(language: string): string {
  if (/^zh-(hans|CN$)/i.test(language)) return "zh-hans";
  if (/^zh/i.test(language)) return "zh";
  if (/^pt-br/i.test(language)) return "pt-br";
  return (language.split("-")[0] ?? "").toLowerCase();
}
