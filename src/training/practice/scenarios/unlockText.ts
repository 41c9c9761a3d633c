/*
 * Words the way to open a locked level by its price or its number of battles.
 */
import type { TFunction } from "i18next";
import type { LevelAccessStatus, SkillLevel } from "../../../core/api/training/types";

/** What opens a locked level; nothing where nobody told. */
export function unlockText(
  level: SkillLevel,
  levelAccess: LevelAccessStatus | null,
  t: TFunction,
): string | undefined {
  if (level === "BEGINNER") return undefined;
  // Whatever is neither beginner nor intermediate is looked up as advanced.
  const id = level === "INTERMEDIATE" ? "intermediate" : "advanced";
  const access = levelAccess?.[id];
  // Access that is not loaded counts like an unlocked level: no text.
  if (!access || access.unlocked) return undefined;
  return t(`provingGrounds.scenarios.unlock.${id}`, {
    price: `$${access.price.toFixed(2)}`,
    battles: access.battles_needed,
  });
}
