import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "../Button/Button";
import { FormSelect } from "../FormSelect/FormSelect";

function twoDigitOptions(from: number, to: number) {
  return Array.from({ length: to - from + 1 }, (_, index) => {
    const value = String(from + index).padStart(2, "0");
    return { value, label: value };
  });
}

const HOURS_12 = twoDigitOptions(1, 12);
const HOURS_24 = twoDigitOptions(0, 23);
const MINUTES = twoDigitOptions(0, 59);

interface TimePickerProps {
  /** "hh:mm", the time at which the picker opens. */
  time: string;
  use24HourFormat: boolean;
  forceTheme?: string;
  onSet: (time: string) => void;
}

export function TimePicker({ time, use24HourFormat, forceTheme, onSet }: TimePickerProps) {
  const { t } = useTranslation();
  const [openedHour, openedMinute] = time.split(":");
  const [hour, setHour] = useState(openedHour || "12");
  const [minute, setMinute] = useState(openedMinute || "00");

  return (
    <div className="time-picker">
      <FormSelect
        label={t("common.hoursUpper")}
        options={use24HourFormat ? HOURS_24 : HOURS_12}
        value={hour}
        onChange={setHour}
        forceTheme={forceTheme}
      />
      <FormSelect
        label={t("common.minutesUpper")}
        options={MINUTES}
        value={minute}
        onChange={setMinute}
        forceTheme={forceTheme}
      />
      <Button size="lg" onClick={() => onSet(`${hour}:${minute}`)}>
        {t("common.set")}
      </Button>
    </div>
  );
}
