import type { TFunction } from "i18next";

/** The name under which the back end stores the free practice battle. */
export const PRACTICE_BATTLE_NAME = "Free Practice Battle";

/** A battle's name as given by its creator; the practice battle's own is translated. */
export function battleDisplayName(name: string | null | undefined, t: TFunction): string {
  if (name === PRACTICE_BATTLE_NAME) return t("practiceArena.title", PRACTICE_BATTLE_NAME);
  return name ?? "";
}
