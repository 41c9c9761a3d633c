import type { TFunction } from "i18next";

const NAME_KEYS = [
  "accountSettings.tier1",
  "accountSettings.tier2",
  "accountSettings.tier3",
  "accountSettings.tier4",
  "accountSettings.tier5",
] as const;

/** The name of a reward tier, 1 to 5; any other number has the first one's. */
export function tierName(tier: number, t: TFunction): string {
  return t(NAME_KEYS[tier - 1] ?? NAME_KEYS[0]);
}
