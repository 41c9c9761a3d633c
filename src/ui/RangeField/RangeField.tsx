/*
 * Edits a lower and an upper bound through a two-knob slider and two number boxes, all driven by
 * the owner's from and to. A missing bound puts its knob at that end of the range and leaves its
 * box empty. Knob moves are settled at once, whereas a box stores what is typed and settles it
 * only on leaving, so that half-typed numbers survive.
 */
import { Slider, SliderThumb, SliderTrack } from "react-aria-components/Slider";
import { useTranslation } from "react-i18next";
import "../Field/Field.css";
import { enterLatinDigits } from "../Field/enterLatinDigits";
import "./RangeField.css";
import { type NumericRange, settleBound, sliderStop } from "./rangeRules";

interface RangeFieldProps {
  label: string;
  range: NumericRange;
  from?: number;
  to?: number;
  onChange: (from: number | undefined, to: number | undefined) => void;
}

/** A stretch of numbers, set by two knobs or by typing into two boxes. */
export function RangeField({ label, range, from, to, onChange }: RangeFieldProps) {
  const { t } = useTranslation();
  const { min, max, unit = "" } = range;
  const clamp = (value: number) => Math.min(max, Math.max(min, value));
  // While a box is being edited the stored values may cross; the knobs must not.
  const low = clamp(from ?? min);
  // With 500 and 100 stored in a range from 10 to 10000, both knobs stand at 500.
  const high = Math.max(low, clamp(to ?? max));

  // Each knob is brought to a stop and then held at the other's last position, so they can meet
  // but not pass. Both bounds are reported, which turns a missing one into a number.
  function moveKnobs([nextLow = low, nextHigh = high]: number[]) {
    onChange(
      Math.min(sliderStop(nextLow, low, range), high),
      Math.max(sliderStop(nextHigh, high, range), low),
    );
  }

  // Here other is the opposite bound, needed to settle this one on leaving; store passes that
  // bound on as it was.
  function box(side: "from" | "to", value: number | undefined, other: number | undefined) {
    const store = (next: number | undefined) => (side === "from" ? onChange(next, to) : onChange(from, next));
    return (
      <input
        className="field__frame field__input range-field__box"
        type="number"
        inputMode="numeric"
        aria-label={`${label}, ${t(side === "from" ? "common.min" : "common.max")}`}
        value={value ?? ""}
        min={min}
        max={max}
        onBeforeInput={enterLatinDigits}
        onChange={({ target }) => {
          // An empty box stores no bound instead of jumping to the minimum. Numbers under the
          // minimum are let through, since with a minimum of 10 the "5" of "50" comes first; below
          // zero they are refused unless the range itself goes there.
          if (target.value === "") store(undefined);
          else if (Number(target.value) >= Math.min(0, min)) store(Number(target.value));
        }}
        onBlur={({ target }) => store(settleBound(target.value, side, range, other))}
      />
    );
  }

  return (
    // Figures run left to right in every language, and so does their scale.
    <div className="range-field" dir="ltr">
      <Slider aria-label={label} minValue={min} maxValue={max} value={[low, high]} onChange={moveKnobs}>
        <SliderTrack className="slider__track">
          <SliderThumb index={0} className="slider__thumb" aria-label={t("common.min")} />
          <SliderThumb index={1} className="slider__thumb" aria-label={t("common.max")} />
        </SliderTrack>
      </Slider>
      <div className="range-field__bounds figure">
        <span>
          {unit}
          {min}
        </span>
        <span>
          {unit}
          {max.toLocaleString("en-US")}
        </span>
      </div>
      <div className="range-field__boxes">
        {box("from", from, to)}
        <span>{t("common.to")}</span>
        {box("to", to, from)}
      </div>
    </div>
  );
}
