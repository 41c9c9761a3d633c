/*
 * Lets the user put a time together before it counts: the selects change only local state, and the
 * button hands hour and minute over as one text.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "../Button/Button";
import { TimeSelects } from "../TimeSelects/TimeSelects";
import "./FormInput.css";

interface TimePickerProps {
  /** "hh:mm", the time at which the picker opens. */
  time: string;
  use24HourFormat: boolean;
  forceTheme?: string;
  onSet: (time: string) => void;
}

export function TimePicker({ time, use24HourFormat, forceTheme, onSet }: TimePickerProps) {
  const { t } = useTranslation();
  // An empty time has no minute part and an empty hour, so the picker opens at 12:00. State takes
  // these values at mount only; a `time` that changes later is not followed.
  const [openedHour, openedMinute] = time.split(":");
  const [hour, setHour] = useState(openedHour || "12");
  const [minute, setMinute] = useState(openedMinute || "00");

  return (
    <div className="time-picker">
      <TimeSelects
        hour={hour}
        minute={minute}
        use24HourFormat={use24HourFormat}
        forceTheme={forceTheme}
        onChange={(nextHour, nextMinute) => {
          setHour(nextHour);
          setMinute(nextMinute);
        }}
      />
      <Button size="lg" onPress={() => onSet(`${hour}:${minute}`)}>
        {t("common.set")}
      </Button>
    </div>
  );
}
