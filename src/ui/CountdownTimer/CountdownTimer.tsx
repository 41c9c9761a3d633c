import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { useTimeLeft } from "../../core/clock";
import type { Moment } from "../../core/format/date";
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
    <span className="countdown" role="timer">
      {parts.map(({ value, unit }, index) => (
        <Fragment key={index}>
          {index > 0 && (variant === "default" ? <span>:</span> : " ")}
          <span className={`${itemClassName} ${index < firstThatCounts ? "countdown__spent" : ""}`}>
            {value}
            <span className="countdown__unit">{unit}</span>
          </span>
        </Fragment>
      ))}
    </span>
  );
}
