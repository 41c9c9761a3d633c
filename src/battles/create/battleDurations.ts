/*
 * Keeps the preset battle lengths and derives the select options and a battle's end from them. The
 * value of a preset is both the text stored in the form and the key by which its length is found.
 */
import { add } from "date-fns/add";
import type { TFunction } from "i18next";
import { type Moment, parseMoment } from "../../core/format/date";

/**
 * The label takes its number from the first word of `value`, so value, length and unit have to
 * agree.
 */
const PRESETS = [
  { value: "1 hour", length: { hours: 1 }, unit: "common.hour" },
  { value: "6 hours", length: { hours: 6 }, unit: "common.hours" },
  { value: "1 day", length: { days: 1 }, unit: "common.day" },
  { value: "3 days", length: { days: 3 }, unit: "common.days" },
  { value: "7 days", length: { days: 7 }, unit: "common.days" },
] as const;

export type BattleDuration = (typeof PRESETS)[number]["value"] | "custom";

export function getDurationOptions(t: TFunction): { value: BattleDuration; label: string }[] {
  return [
    ...PRESETS.map(({ value, unit }) => ({ value, label: `${value.split(" ")[0]} ${t(unit)}` })),
    { value: "custom", label: t("createBattle.customEndDate") },
  ];
}

/** When a battle of a preset duration ends. */
export function computeEndDate(start: Moment, duration: string): Date | undefined {
  // A custom battle has no preset length to add, so callers must handle it beforehand.
  if (duration === "custom") throw new Error("Custom end date is required when duration is 'custom'");
  // A duration that is not in the list yields the start itself.
  const preset = PRESETS.find(({ value }) => value === duration);
  const date = parseMoment(start);
  return date && preset ? add(date, preset.length) : date;
}
