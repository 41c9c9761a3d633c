/*
 * Lets the user choose a day and a time apart from each other and joins them on "Set". Both states
 * begin at `start`, but only the date of `day` and the clock of `time` are meant to count;
 * `mergeDateAndTime` puts them together. Nothing leaves the component before `onSet`.
 */
import { CalendarDate, getLocalTimeZone } from "@internationalized/date";
import { isSameDay } from "date-fns/isSameDay";
import { useState } from "react";
import { Calendar } from "react-aria-components/Calendar";
import { useTranslation } from "react-i18next";
import { Button } from "../Button/Button";
import { Month } from "../Calendar/Month";
import { TimeSelects } from "../TimeSelects/TimeSelects";
import { mergeDateAndTime } from "./dateTime";
import "../ModalWrapper/ModalWrapper.css";
import "./DateTimeField.css";

interface DateTimePickerProps {
  /** The moment that stands chosen at first. */
  start?: Date;
  /**
   * Bounds the calendar by its day, and the time only while that same day is chosen.
   */
  minimum?: Date;
  onCancel: () => void;
  onSet: (moment: string) => void;
}

const twoDigits = (value: number) => String(value).padStart(2, "0");

function toCalendarDate(date: Date) {
  // `Date` counts months from 0 and `CalendarDate` from 1, so January goes from 0 to 1.
  return new CalendarDate(date.getFullYear(), date.getMonth() + 1, date.getDate());
}

export function DateTimePicker({ start, minimum, onCancel, onSet }: DateTimePickerProps) {
  const { t } = useTranslation();
  // `start` is read at mounting only; a later change of it does not move the choice.
  const [day, setDay] = useState(start);
  const [time, setTime] = useState(start);
  const timeMinimum = minimum && day && isSameDay(day, minimum) ? minimum : undefined;

  function chooseDay(date: CalendarDate) {
    const next = date.toDate(getLocalTimeZone());
    setDay(next);
    const moment = mergeDateAndTime(next, time);
    // A time that suited a later day may be too early on the minimum's day: with a minimum of
    // 14:30 on the 10th and 09:00 chosen, pressing the 10th moves the time to 14:30.
    if (minimum && moment && new Date(moment) < minimum) setTime(minimum);
  }

  function chooseTime(hour: string, minute: string) {
    // The date is a mere carrier, since only hours and minutes are read from `time`.
    setTime(new Date(2000, 0, 1, Number(hour), Number(minute)));
  }

  function set() {
    const moment = mergeDateAndTime(day, time);
    if (moment) onSet(moment);
  }

  return (
    <div className="date-time-picker">
      <Calendar
        aria-label={t("common.select")}
        value={day ? toCalendarDate(day) : null}
        minValue={minimum && toCalendarDate(minimum)}
        onChange={(date) => date && chooseDay(date)}
      >
        <Month />
      </Calendar>
      <div className="date-time-picker__time">
        <TimeSelects
          hour={time ? twoDigits(time.getHours()) : ""}
          minute={time ? twoDigits(time.getMinutes()) : ""}
          minimum={timeMinimum && { hour: timeMinimum.getHours(), minute: timeMinimum.getMinutes() }}
          onChange={chooseTime}
        />
      </div>
      <div className="modal__actions">
        <Button size="md" variant="tertiary" onPress={onCancel}>
          {t("common.cancel")}
        </Button>
        <Button size="md" disabled={!day || !time} onPress={set}>
          {t("common.set")}
        </Button>
      </div>
    </div>
  );
}
