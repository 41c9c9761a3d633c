/*
 * Draws the member filters: levels, a calendar for a range of days, and two spans of numbers.
 * `FilterPanel` passes the filters to its child function together with `change`, and each section
 * answers an input with just the field that differs. The rules for ranges and bounds lie in
 * `memberFilters`: a press or a drag goes through `chooseDay` or `moveBound`, and the outcome
 * comes back as a prop. The components here keep only the month on show and the unfinished text of
 * a number box.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import { useState } from "react";
import { Button as DayButton } from "react-aria-components/Button";
import { CheckboxGroup } from "react-aria-components/CheckboxGroup";
import { Slider, SliderThumb, SliderTrack } from "react-aria-components/Slider";
import { useTranslation } from "react-i18next";
import { withLatinDigits } from "../../core/format/digits";
import { Checkbox } from "../../ui/Checkbox/Checkbox";
import { FilterPanel } from "../../ui/FilterSidebar/FilterPanel";
import { FilterSection } from "../../ui/FilterSidebar/FilterSection";
import { IconButton } from "../../ui/IconButton/IconButton";
import {
  chooseDay,
  DEFAULT_MEMBER_FILTERS,
  dayClass,
  EARNINGS_SCALE,
  MEMBER_LEVELS,
  type MemberFilters,
  monthCells,
  moveBound,
  type Scale,
  type Span,
  WINNING_RATE_SCALE,
} from "./memberFilters";
import "../../ui/Field/Field.css";
import "../../ui/RangeField/RangeField.css";
import "../../ui/ModalWrapper/ModalWrapper.css";
import "./MemberFilterPanel.css";

interface MemberFilterPanelProps {
  isOpen: boolean;
  onClose: () => void;
}

/** The back end does not take member filters yet: both ways out only close the panel. */
export default function MemberFilterPanel({ isOpen, onClose }: MemberFilterPanelProps) {
  const { t } = useTranslation();
  // Starts between 0 and 11, but is not wrapped at the ends of the year: a step forward from
  // December gives 12, a step back from January gives -1.
  const [month, setMonth] = useState(new Date().getMonth());
  return (
    <FilterPanel
      isOpen={isOpen}
      onClose={onClose}
      filters={DEFAULT_MEMBER_FILTERS}
      defaults={DEFAULT_MEMBER_FILTERS}
      onApply={onClose}
    >
      {({ quellorLevels, memberSince, totalEarnings, winningRateScale }, change) => (
        <>
          <FilterSection title={t("community.filters.quellorLevel")}>
            <CheckboxGroup
              className="member-filters__levels"
              aria-label={t("community.filters.quellorLevel")}
              value={quellorLevels}
              onChange={(levels) => change({ quellorLevels: levels })}
            >
              {MEMBER_LEVELS.map((level) => (
                <Checkbox key={level} value={level}>
                  {level}
                </Checkbox>
              ))}
            </CheckboxGroup>
          </FilterSection>
          <FilterSection title={t("community.filters.memberSince")}>
            <Calendar
              month={month}
              onMonthChange={setMonth}
              range={memberSince}
              onChoose={(day) => change({ memberSince: chooseDay(memberSince, day) })}
            />
          </FilterSection>
          <FilterSection title={t("community.filters.totalEarnings")}>
            <SpanField
              label={t("community.filters.totalEarnings")}
              span={totalEarnings}
              scale={EARNINGS_SCALE}
              write={(value) => `$${value}`}
              hasBoxes
              onChange={(span) => change({ totalEarnings: span })}
            />
          </FilterSection>
          <FilterSection title={t("community.filters.winningRateScale")}>
            <SpanField
              label={t("community.filters.winningRateScale")}
              span={winningRateScale}
              scale={WINNING_RATE_SCALE}
              write={(value) => `${value}%`}
              onChange={(span) => change({ winningRateScale: span })}
            />
          </FilterSection>
        </>
      )}
    </FilterPanel>
  );
}

/**
 * Weeks begin on Monday. Two of the letters occur twice, so the list below takes the index as its
 * key.
 */
const WEEKDAYS = ["m", "t", "w", "t", "f", "s", "s"];

interface CalendarProps {
  /** Counted from January of this year; it may lie in another one. */
  month: number;
  onMonthChange: (month: number) => void;
  /**
   * Both bounds may still be open; `dayClass` turns the range into the look of each day.
   */
  range: MemberFilters["memberSince"];
  /**
   * Gets the day in the form in which `monthCells` writes it, ready for `chooseDay`.
   */
  onChoose: (day: string) => void;
}

function Calendar({ month, onMonthChange, range, onChoose }: CalendarProps) {
  const { t } = useTranslation();
  const now = new Date();
  // `Date` carries surplus months over: if this year is 2025, month 12 becomes January 2026 and -1
  // becomes December 2024. The title and the cells therefore take year and month from `first`, not
  // from `month`.
  const first = new Date(now.getFullYear(), month, 1);
  // Midnight by the reader's clock, so that the string stays the same all day. In UTC it may name
  // the day before: two hours east, 10 August is written as 22:00 on 9 August. Read back with
  // `getDate()`, it is the 10th again.
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate()).toISOString();
  // Such as "Aug, 2025". It also completes the label of each day button, which then reads "7 Aug,
  // 2025".
  const title = `${first.toLocaleString("en-US", { month: "short" })}, ${first.getFullYear()}`;
  // Holds null for each weekday before the first of the month; these become empty spans, so that
  // the days after them keep their places. Whether a day counts as pressed is read from its class:
  // names such as `range-start` or `range-middle` match, `today` alone does not.
  const cells = monthCells(first.getFullYear(), first.getMonth());
  return (
    <div className="member-calendar" dir="ltr">
      <header>
        <IconButton label={t("common.previous")} onPress={() => onMonthChange(month - 1)}>
          <ChevronLeft className="icon" />
        </IconButton>
        <span aria-live="polite">{title}</span>
        <IconButton label={t("common.next")} onPress={() => onMonthChange(month + 1)}>
          <ChevronRight className="icon" />
        </IconButton>
      </header>
      {WEEKDAYS.map((weekday, index) => (
        <span key={index} aria-hidden="true">
          {weekday}
        </span>
      ))}
      {cells.map((day, index) =>
        day ? (
          <DayButton
            key={day}
            className={dayClass(range, day, today)}
            aria-label={`${new Date(day).getDate()} ${title}`}
            aria-pressed={/range/.test(dayClass(range, day, today))}
            onPress={() => onChoose(day)}
          >
            {String(new Date(day).getDate()).padStart(2, "0")}
          </DayButton>
        ) : (
          <span key={index} />
        ),
      )}
    </div>
  );
}

interface SpanFieldProps {
  label: string;
  span: Span;
  scale: Scale;
  /**
   * Adds the unit to a figure. It takes text as well, because the upper end of the scale arrives
   * already grouped, as "10,000".
   */
  write: (value: string | number) => string;
  /**
   * Adds two boxes for typing the bounds, under the slider.
   */
  hasBoxes?: boolean;
  onChange: (span: Span) => void;
}

/** A stretch of numbers whose bounds keep their distance. */
function SpanField({ label, span, scale, write, hasBoxes, onChange }: SpanFieldProps) {
  const { t } = useTranslation();
  // The base for the bar's percentages, so the two ends of a scale must differ. On a scale from 0
  // to 100, a span from 20 to 80 starts at 20% and is 60% wide.
  const width = scale.max - scale.min;
  // Passes the typed text on unparsed, since `moveBound` reads text as well as numbers: for the
  // upper earnings bound, "800.9 $" becomes 800.
  const box = (bound: keyof Span) => (
    <NumberBox
      label={`${label}, ${t(bound === "min" ? "common.min" : "common.max")}`}
      value={span[bound]}
      onChange={(value) => onChange(moveBound(span, bound, value, scale))}
    />
  );
  // The slider reports both values at each move, while `moveBound` wants the one that changed. An
  // unchanged minimum means that the upper thumb moved: from 500 to 7500, a report of [500, 800]
  // moves the maximum and [600, 7500] the minimum. A value that is absent from the report falls
  // back on the present bound.
  return (
    // Figures run left to right in every language, and so does their scale.
    <div className="member-span" dir="ltr">
      <div className="figure">
        <strong>{write(span.min)}</strong>
        <strong>{write(span.max)}</strong>
      </div>
      <Slider
        aria-label={label}
        minValue={scale.min}
        maxValue={scale.max}
        value={[span.min, span.max]}
        onChange={([min = span.min, max = span.max]) =>
          onChange(min === span.min ? moveBound(span, "max", max, scale) : moveBound(span, "min", min, scale))
        }
      >
        <SliderTrack className="slider__track">
          <span
            className="member-span__bar"
            style={{
              left: `${((span.min - scale.min) / width) * 100}%`,
              width: `${((span.max - span.min) / width) * 100}%`,
            }}
          />
          <SliderThumb index={0} className="slider__thumb" aria-label={t("common.min")} />
          <SliderThumb index={1} className="slider__thumb" aria-label={t("common.max")} />
        </SliderTrack>
      </Slider>
      <div className="figure member-span__ends">
        <span>{write(scale.min)}</span>
        <span>{write(scale.max.toLocaleString("en-US"))}</span>
      </div>
      {hasBoxes && (
        <div>
          {box("min")}
          {t("common.to")}
          {box("max")}
        </div>
      )}
    </div>
  );
}

interface NumberBoxProps {
  label: string;
  value: number;
  /**
   * Gets text with Latin digits, not a number; the receiver has to read and limit it.
   */
  onChange: (text: string) => void;
}

/** Takes a number once it is complete: on the way to "700" a "7" would be corrected at once. */
function NumberBox({ label, value, onChange }: NumberBoxProps) {
  // Null means that nobody is typing, and the box shows `value`. An empty string is a draft too,
  // hence `??` in the input: with `||` a cleared box would fill itself again at once.
  const [draft, setDraft] = useState<string | null>(null);
  // Runs on Enter and on leaving the box. After Enter the draft is null, so leaving the box later
  // sends nothing a second time. Dropping the draft also brings the corrected bound into view:
  // "9990" typed as the minimum under a maximum of 7500 turns into 7400.
  const finish = () => {
    if (draft !== null) onChange(withLatinDigits(draft));
    setDraft(null);
  };
  return (
    <input
      className="field__frame field__input range-field__box"
      inputMode="numeric"
      aria-label={label}
      value={draft ?? value}
      onChange={({ target }) => setDraft(target.value)}
      onBlur={finish}
      onKeyDown={({ key }) => key === "Enter" && finish()}
    />
  );
}
