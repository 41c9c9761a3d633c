import { useTranslation } from "react-i18next";
import { useTimeLeft } from "../../core/clock";
import type { Moment } from "../../core/format/date";
import { Countdown } from "./Countdown";
import "./CountdownTimer.css";

export interface CountdownTimerProps {
  until: Moment;
  /** "battle-card" sets the parts side by side, "default" puts colons between them. */
  variant?: "default" | "battle-card";
  itemClassName?: string;
}

/** Days, hours and minutes left until a moment. */
export function CountdownTimer({ until, variant = "default", itemClassName = "" }: CountdownTimerProps) {
  const { t } = useTranslation();
  const { days, hours, minutes } = useTimeLeft(until, "minute");
  const parts = [
    { value: days, unit: t("common.dayShort") },
    { value: hours, unit: t("common.hourShort") },
    { value: minutes, unit: t("common.minuteShort") },
  ];

  // Units before the first that counts say little.
  const firstThatCounts = parts.findIndex(({ value }, index) => value > 0 || index === parts.length - 1);

  return (
    <Countdown
      hasColons={variant === "default"}
      parts={parts.map((part, index) => ({
        ...part,
        className: `${itemClassName} ${index < firstThatCounts ? "countdown__spent" : ""}`,
      }))}
    />
  );
}
