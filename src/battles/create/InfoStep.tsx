/*
 * Collects the basic facts of a battle. The inputs write their fields through control, one by one,
 * while a change of type replaces the whole form with what withBattleType makes of the current
 * values. Only the label of the next button is taken from the frame, so this step offers no way
 * back.
 */
import { type UseFormReturn, useFormState, useWatch } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { FormInput } from "../../ui/FormInput/FormInput";
import { BattleTypeSelector } from "./BattleTypeSelector";
import { type BattleForm, withBattleType } from "./battleForm";
import { StepFrame } from "./StepFrame";
import "./StepFrame.css";

interface InfoStepProps {
  form: UseFormReturn<BattleForm>;
  next: string;
}

/** What the battle is: its type, name, entry fee and description. */
export function InfoStep({ form: { control, getValues, reset }, next }: InfoStepProps) {
  const { t } = useTranslation();
  // Subscribes to the errors here, so that the messages follow a validation without relying on a
  // render of the parent.
  const { errors } = useFormState({ control });
  // Watched, so that the selector is drawn again after a change of type. That change goes through
  // reset, which sets all values at once, makes them the new defaults and clears the errors.
  // Passing getValues() to withBattleType gives it what has been typed so far.
  const battleType = useWatch({ control, name: "battle_type" });
  return (
    <StepFrame title={t("createBattle.battleInfo")} next={next}>
      <div className="create-step__part">
        <h2>{t("createBattle.typeOfBattle")}</h2>
        <BattleTypeSelector
          value={battleType}
          onChange={(type) => reset(withBattleType(getValues(), type))}
        />
      </div>
      <div className="create-step__fields">
        <FormInput
          control={control}
          name="battle_name"
          label={t("createBattle.battleName")}
          placeholder={t("createBattle.greatBattle")}
          required
          error={errors.battle_name}
        />
        <FormInput
          control={control}
          name="entry_fee"
          type="number"
          label={t("upcomingBattle.entryFee")}
          placeholder={t("createBattle.entryFeePlaceholder")}
          required
          error={errors.entry_fee}
        />
        <FormInput
          control={control}
          name="description"
          type="textarea"
          rows={3}
          autoGrow
          className="create-step__wide"
          label={t("createBattle.description")}
          placeholder={t("createBattle.description")}
          required
          error={errors.description}
        />
      </div>
    </StepFrame>
  );
}
