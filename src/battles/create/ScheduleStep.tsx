/*
 * Renders the wizard step for a battle's timing and participants. The watched values decide which
 * fields appear: a dual battle asks for an opponent, other types for a participant limit and, if
 * late joining is on, a late fee. The end date is asked for only with a custom duration and a
 * start that can be parsed. An effect moves the end along when the start is set past it.
 */
import { addHours } from "date-fns/addHours";
import { useEffect } from "react";
import { type UseFormReturn, useFormState, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { BattleType } from "../../core/api/enums";
import { parseMoment } from "../../core/format/date";
import { DateTimeField } from "../../ui/DateTimeField/DateTimeField";
import { FormCheckbox } from "../../ui/FormCheckbox/FormCheckbox";
import { FormInput } from "../../ui/FormInput/FormInput";
import { FormSelect } from "../../ui/FormSelect/FormSelect";
import { getDurationOptions } from "../duration";
import type { BattleForm } from "./battleForm";
import { DualOpponentField } from "./DualOpponentField";
import { StepFrame } from "./StepFrame";
import "./StepFrame.css";

interface ScheduleStepProps {
  /**
   * The whole form is taken, not just its control, because the step also writes values itself: it
   * corrects end_date, and it clears late_entry_fee when late joining is switched off, as that
   * input then disappears.
   */
  form: UseFormReturn<BattleForm>;
  onPrevious: () => void;
  next: string;
}

/** When the battle takes place and who can take part. */
export function ScheduleStep({ form: { control, setValue }, ...frame }: ScheduleStepProps) {
  const { t } = useTranslation();
  const { errors } = useFormState({ control });
  // The names and the variables must stay in the same order, because the values come back by
  // position.
  const [battleType, start, end, duration, lateJoin] = useWatch({
    control,
    name: ["battle_type", "start_date", "end_date", "duration", "late_join"],
  });
  const isDual = battleType === BattleType.DUAL;
  const startsAt = parseMoment(start);
  // A missing end falls back to the start, so the comparison is false and nothing is corrected. A
  // start of 12:00 with an end of 11:00 on the same day gives true.
  const isStartAfterEnd = startsAt && startsAt > (parseMoment(end) ?? startsAt);

  useEffect(() => {
    // Afterwards both moments are equal, so the condition turns false and the effect settles. For
    // a custom duration the schema still refuses an equal end, so the user has to pick a later
    // one.
    if (isStartAfterEnd) setValue("end_date", start);
  }, [isStartAfterEnd, start, setValue]);

  // The fee is left out of a dual battle's title, as the late fee input is not shown for it.
  const title = t("createBattle.setBattleDuration");
  return (
    <StepFrame title={isDual ? title : `${title} ${t("createBattle.andFee")}`} {...frame}>
      <div className="create-step__fields">
        {isDual && <DualOpponentField control={control} error={errors.quellors_name} />}
        <DateTimeField
          control={control}
          name="start_date"
          label={t("createBattle.startingDateAndTime")}
          timeLimit
          required
          error={errors.start_date}
        />
        <FormSelect
          control={control}
          name="duration"
          label={t("createBattle.duration")}
          placeholder={t("common.select")}
          options={getDurationOptions(t)}
          required
          error={errors.duration}
        />
        {duration === "custom" && startsAt && (
          <DateTimeField
            control={control}
            name="end_date"
            label={t("createBattle.endingDateAndTime")}
            timeLimit
            timeLimitDate={addHours(startsAt, 1)}
            required
            error={errors.end_date}
          />
        )}
        {!isDual && (
          <>
            <FormInput
              control={control}
              name="max_participants"
              type="number"
              label={t("createBattle.maxParticipants")}
              required
              error={errors.max_participants}
            />
            <FormCheckbox
              control={control}
              name="late_join"
              className="create-step__wide"
              text={t("createBattle.lateJoin")}
              onValueChange={(isOn) => isOn || setValue("late_entry_fee", undefined)}
            />
            {lateJoin && (
              <FormInput
                control={control}
                name="late_entry_fee"
                type="number"
                label={t("createBattle.lateEntryFee")}
                placeholder={t("createBattle.entryFeePlaceholder")}
                required
                error={errors.late_entry_fee}
              />
            )}
          </>
        )}
      </div>
    </StepFrame>
  );
}
