/*
 * Renders an hour list and a minute list as one controlled time field: both values come from the
 * props, and a choice in either list reports the full pair through onChange. The minute list
 * starts at the minimum's minute only while the hour is the minimum's; other hours offer 00 to 59.
 */
import { useTranslation } from "react-i18next";
import { FormSelect } from "../FormSelect/FormSelect";

interface TimeSelectsProps {
  /** Two digits each; empty while nothing is chosen. */
  hour: string;
  minute: string;
  onChange: (hour: string, minute: string) => void;
  use24HourFormat?: boolean;
  /** The earliest time on offer. */
  minimum?: { hour: number; minute: number };
  forceTheme?: string;
}

function twoDigitOptions(from: number, to: number) {
  return Array.from({ length: to - from + 1 }, (_, index) => {
    const value = String(from + index).padStart(2, "0");
    return { value, label: value };
  });
}

export function TimeSelects({
  hour,
  minute,
  onChange,
  use24HourFormat = true,
  minimum = { hour: 0, minute: 0 },
  forceTheme,
}: TimeSelectsProps) {
  const { t } = useTranslation();
  const firstMinute = (ofHour: string) => (Number(ofHour) === minimum.hour ? minimum.minute : 0);

  function chooseHour(next: string) {
    const earliest = firstMinute(next);
    // With a minimum of 9:30, going from 10:15 to 09 lifts the minute to 30, the first one that
    // hour offers. An empty minute counts as 0 here.
    onChange(next, Number(minute) < earliest ? String(earliest).padStart(2, "0") : minute || "00");
  }

  return (
    <>
      <FormSelect
        label={t("common.hoursUpper")}
        options={use24HourFormat ? twoDigitOptions(minimum.hour, 23) : twoDigitOptions(1, 12)}
        value={hour}
        onChange={chooseHour}
        forceTheme={forceTheme}
      />
      <FormSelect
        label={t("common.minutesUpper")}
        options={twoDigitOptions(firstMinute(hour), 59)}
        value={minute}
        onChange={(next) => onChange(hour || String(minimum.hour).padStart(2, "0"), next)}
        forceTheme={forceTheme}
      />
    </>
  );
}
