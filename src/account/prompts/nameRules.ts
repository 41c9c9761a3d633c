/*
 * Counts and cuts text by the characters that people see, and builds the schema for first and last
 * names on that count.
 */
import type { TFunction } from "i18next";
import * as z from "zod/mini";

/** The longest first name, and last name, in characters as people count them. */
export const NAME_MAX_GRAPHEMES = 8;

function graphemes(text: string, language = "en"): string[] {
  // Without a segmenter the text falls into UTF-16 units, so a flag emoji counts as four and not
  // as one.
  if (!("Segmenter" in Intl)) return text.split("");
  const segments = new Intl.Segmenter(language, { granularity: "grapheme" }).segment(text);
  return Array.from(segments, ({ segment }) => segment);
}

/**
 * A missing text counts as empty, which gives 0.
 */
export function countGraphemes(text: string | null | undefined, language?: string): number {
  return graphemes(text ?? "", language).length;
}

export function truncateGraphemes(text: string | null | undefined, limit: number, language?: string): string {
  return graphemes(text ?? "", language)
    .slice(0, limit)
    .join("");
}

export function namesSchema(t: TFunction, language: string) {
  // Trimming comes first: a name of spaces then fails as missing, and the parsed names carry no
  // outer spaces.
  const name = (missing: string) =>
    z.string().check(
      z.trim(),
      z.minLength(1, missing),
      z.refine(
        (text) => countGraphemes(text, language) <= NAME_MAX_GRAPHEMES,
        t("accountSettings.validation.max8Characters"),
      ),
    );
  return z.object({
    firstName: name(t("accountSettings.validation.firstNameRequired")),
    lastName: name(t("accountSettings.validation.lastNameRequired")),
  });
}
