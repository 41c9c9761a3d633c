/*
 * Reads a stored duration as pairs of count and unit and translates each unit.
 */
import type { TFunction } from "i18next";
import { durationUnit } from "../durationUnit";

const UNIT_OF_LETTER: Record<string, string> = { h: "hour", d: "day", m: "month" };

/** A battle's duration as its card says it, which also reads short forms such as "1d 6h". */
export function cardDuration(duration: string | null | undefined, t: TFunction): string {
  if (!duration) return "-";
  if (duration.toLowerCase() === "custom") return "custom";
  // "1d 6h" becomes 1, day, 6, hour, while "3 days" passes through as it is; either way counts and
  // units now alternate.
  const words = duration.split(" ").flatMap(spellOut);
  const pairs: string[] = [];
  // Steps by pairs, so a last word without a partner is left out.
  for (let index = 0; index + 1 < words.length; index += 2) {
    pairs.push(`${words[index]} ${durationUnit(words[index + 1] ?? "", t)}`);
  }
  return pairs.join(", ");
}

function spellOut(word: string): string[] {
  // Only words of up to three characters, such as "12h", are taken apart; longer ones stay whole.
  const [, count, letter] = (word.length <= 3 && word.match(/(\d+)([a-z])/i)) || [];
  if (!count || !letter) return [word];
  const unit = letter.toLowerCase();
  // A letter without an entry is passed on as the unit, in lower case.
  return [count, UNIT_OF_LETTER[unit] ?? unit];
}
