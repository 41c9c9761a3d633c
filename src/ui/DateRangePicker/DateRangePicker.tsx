import { parseDate } from "@internationalized/date";
import { CalendarDays } from "lucide-react";
import { Button } from "react-aria-components/Button";
import {
  DateRangePicker as AriaDateRangePicker,
  DateInput,
  DateSegment,
  Group,
  RangeCalendar,
} from "react-aria-components/DateRangePicker";
import { Dialog, Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { Month } from "../Calendar/Month";
import "./DateRangePicker.css";
import "../Button/BaseButton.css";
import "../IconButton/IconButton.css";
import "../Field/Field.css";

interface DateRangePickerProps {
  /** Days in the form "2024-01-05", both included. A time that follows is not looked at. */
  startDate?: string | null;
  endDate?: string | null;
  /** The new first and last day in the same form; nothing once the range is removed. */
  onDateRangeChange: (startDate?: string, endDate?: string) => void;
  label?: string;
}

function readDay(text: string | null | undefined) {
  try {
    return text ? parseDate(text.slice(0, 10)) : null;
  } catch {
    return null;
  }
}

export function DateRangePicker({ startDate, endDate, onDateRangeChange, label }: DateRangePickerProps) {
  const { t } = useTranslation();
  const start = readDay(startDate);
  const end = readDay(endDate);

  return (
    <AriaDateRangePicker
      aria-label={label ?? t("common.dateRange")}
      value={start && end && { start, end }}
      onChange={(range) => onDateRangeChange(range?.start.toString(), range?.end.toString())}
    >
      <Group className="field__frame date-range">
        <DateInput slot="start" className="date-range__day">
          {(segment) => <DateSegment segment={segment} className="date-range__segment" />}
        </DateInput>
        <span aria-hidden="true">–</span>
        <DateInput slot="end" className="date-range__day">
          {(segment) => <DateSegment segment={segment} className="date-range__segment" />}
        </DateInput>
        <Button className="icon-button date-range__button">
          <CalendarDays className="icon" />
        </Button>
      </Group>
      <Popover className="popover date-range__popover" placement="bottom end">
        <Dialog>
          <RangeCalendar data-range>
            <Month />
          </RangeCalendar>
        </Dialog>
      </Popover>
    </AriaDateRangePicker>
  );
}
