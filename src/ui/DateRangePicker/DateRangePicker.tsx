import { parseDate } from "@internationalized/date";
import { CalendarDays } from "lucide-react";
import { useContext, useEffect, useEffectEvent } from "react";
import { Button } from "react-aria-components/Button";
import {
  DateRangePicker as AriaDateRangePicker,
  DateInput,
  type DateRange,
  type DateRangePickerState,
  DateRangePickerStateContext,
  DateSegment,
  Group,
  RangeCalendar,
} from "react-aria-components/DateRangePicker";
import { Dialog, Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { Month } from "../Calendar/Month";
import { retypeInLatinDigits } from "../Field/enterLatinDigits";
import { FieldMessage } from "../Field/FieldMessage";
import "./DateRangePicker.css";
import "../Button/BaseButton.css";
import "../IconButton/IconButton.css";
import "../Field/Field.css";

interface DateRangePickerProps {
  /** Days in the form "2024-01-05", both included. A time that follows is not looked at. */
  startDate?: string | null;
  endDate?: string | null;
  /** The new first and last day in the same form. A range may lack its last day; without the first it is none. */
  onDateRangeChange: (startDate?: string, endDate?: string) => void;
  label?: string;
}

type EnteredRange = DateRangePickerState["value"];

function readDay(text: string | null | undefined) {
  try {
    return text ? parseDate(text.slice(0, 10)) : null;
  } catch {
    return null;
  }
}

const isBackwards = ({ start, end }: EnteredRange) => Boolean(start && end && end.compare(start) < 0);

/** What counts of a range: without its first day nothing, and no last day that comes before it. */
function daysOf(range: EnteredRange): [start?: string, end?: string] {
  const { start, end } = range;
  if (!start) return [];
  return [start.toString(), isBackwards(range) ? undefined : end?.toString()];
}

export function DateRangePicker({ startDate, endDate, onDateRangeChange, label }: DateRangePickerProps) {
  const { t } = useTranslation();
  const range = { start: readDay(startDate), end: readDay(endDate) };

  return (
    <AriaDateRangePicker
      aria-label={label ?? t("common.dateRange")}
      className="field"
      defaultValue={range as DateRange}
    >
      <Group ref={retypeInLatinDigits} className="field__frame date-range">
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
      <HalfRanges range={range} onDateRangeChange={onDateRangeChange} />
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

interface HalfRangesProps extends Pick<DateRangePickerProps, "onDateRangeChange"> {
  range: EnteredRange;
}

/**
 * The picker itself tells only of whole ranges, and takes no others. This keeps it and its owner in step,
 * and says what is wrong with a range.
 */
function HalfRanges({ range, onDateRangeChange }: HalfRangesProps) {
  const { t } = useTranslation();
  const picker = useContext(DateRangePickerStateContext) as DateRangePickerState;
  const given = daysOf(range).join();
  const entered = daysOf(picker.value).join();

  const tell = useEffectEvent(() => {
    if (entered !== given) onDateRangeChange(...daysOf(picker.value));
  });
  const show = useEffectEvent(() => {
    if (entered !== given) picker.setValue(range as DateRange);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is entered is the occasion
  useEffect(() => tell(), [entered]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: likewise what is given
  useEffect(() => show(), [given]);

  // A year is typed digit by digit, and 202 comes before any.
  const isYearTyped = (picker.value.end?.year ?? 0) > 999;
  if (!isBackwards(picker.value) || !isYearTyped) return null;
  return <FieldMessage>{t("validation.endDateMustBeAfterStartDate")}</FieldMessage>;
}
