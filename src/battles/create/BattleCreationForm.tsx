/*
 * Runs the creation of a battle from the first field to the payment, with one form instance whose
 * values outlive the step on screen. The parent owns the step, and this component asks for a
 * change through onStepChange. A submit goes through goOn, which checks the current step and leads
 * on, or creates the battle on the payment step. A form taken from storage is put back before the
 * browser paints and leads straight to payment. Once the creation hook returns a battle, the
 * confirmation replaces the whole wizard.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import { type FormEvent, useLayoutEffect, useState } from "react";
import { type Resolver, useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useBattleCovers } from "../../core/api/battles/battleQueries";
import { useErrorsInLanguage } from "../../i18n/useErrorsInLanguage";
import { BattleCreated } from "./BattleCreated";
import { BattlePaymentStep } from "./BattlePaymentStep";
import { BattleReview } from "./BattleReview";
import { type BattleForm, CREATE_BATTLE_DEFAULTS } from "./battleForm";
import { selectCreateBattleSchema } from "./battleSchemas";
import { CreateBattleNotices } from "./CreateBattleNotices";
import { InfoStep } from "./InfoStep";
import { MarketsStep } from "./MarketsStep";
import { PrizeDistribution } from "./PrizeDistribution";
import { prizeDistribution, splitsFor } from "./prizeSplit";
import { ScheduleStep } from "./ScheduleStep";
import { StepFrame } from "./StepFrame";
import { takeSavedForm } from "./savedForm";
import { useBattleCreation } from "./useBattleCreation";
import { stepBeside, type WizardStep } from "./wizardSteps";

interface BattleCreationFormProps {
  step: WizardStep;
  onStepChange: (step: WizardStep) => void;
}

/** One form over all steps: moving between them keeps what was filled in. */
export function BattleCreationForm({ step, onStepChange }: BattleCreationFormProps) {
  const { t } = useTranslation();
  // The rules depend on the step and on the values that they check.
  const resolver: Resolver<BattleForm> = (values, context, options) => {
    // The schema is built anew for each validation, so a change of step, language or value counts
    // at once.
    const check = zodResolver(selectCreateBattleSchema(step, values, t)) as unknown as Resolver<BattleForm>;
    return check(values, context, options);
  };
  const form = useForm<BattleForm>({ resolver, mode: "onChange", defaultValues: CREATE_BATTLE_DEFAULTS });
  const { control, formState, getValues, reset, setValue, trigger } = form;
  useErrorsInLanguage(formState.errors, trigger);
  // Asked for here, so that they are there when their step comes.
  const { data: covers = [] } = useBattleCovers();
  const { create, battle, isPending, error, forgetFailure } = useBattleCreation();
  // The creation notice shows from the start, while the accept notice waits for a submit of the
  // markets step.
  const [notices, setNotices] = useState({ accept: false, creation: true });

  // Not while rendering: what is taken from the storage must not be lost with a discarded render.
  useLayoutEffect(() => {
    const saved = takeSavedForm();
    if (!saved) return;
    // Goes before the change of step, so that payment opens over the restored values. With nothing
    // saved, the defaults stay.
    reset(saved);
    onStepChange("payment");
  }, [reset, onStepChange]);

  // Stands below the hooks, because React needs the same hooks in the same order on each render.
  if (battle) return <BattleCreated battle={battle} />;

  function show(next: WizardStep) {
    // Each arrival at the breakdown, forwards or backwards, selects the first split for the type
    // and the participants as they are now, since one set earlier may belong to other values.
    if (next === "breakdown") {
      const { battle_type, max_participants } = getValues();
      setValue("prize_distribution", prizeDistribution(splitsFor(battle_type, max_participants)[0]));
    }
    onStepChange(next);
  }

  /** Also what Enter in a field does: before the last step it leads on and never pays. */
  async function goOn(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page again.
    event.preventDefault();
    // There is no step after payment, so the submit ends here and doesn't reach trigger or show.
    if (step === "payment") return create(getValues());
    // Runs before the check, so the notice follows the terms whether or not the step passes: not
    // accepted shows it, accepted hides it.
    if (step === "markets") setNotices({ ...notices, accept: !getValues("terms") });
    // Without a field name, trigger runs the whole schema of the step, and shouldFocus moves the
    // focus to a field that failed. The step changes only on a pass.
    if (await trigger(undefined, { shouldFocus: true })) show(stepBeside(step, 1));
  }

  const frame = {
    // The way back isn't validated, so half-filled fields don't hold anyone on a step.
    onPrevious: () => show(stepBeside(step, -1)),
    next: t("common.next"),
  };

  return (
    <>
      <CreateBattleNotices
        notices={notices}
        onClose={(notice) => setNotices({ ...notices, [notice]: false })}
      />
      <form key={step} noValidate onSubmit={goOn}>
        {step === "info" && <InfoStep form={form} {...frame} />}
        {step === "schedule" && <ScheduleStep form={form} {...frame} />}
        {step === "markets" && (
          <MarketsStep control={control} covers={covers.map(({ url }) => url)} {...frame} />
        )}
        {step === "breakdown" && (
          <StepFrame title={t("createBattle.financialBreakdown")} {...frame}>
            <p>
              {t("createBattle.step3SubTitle_1")} {t("createBattle.step3SubTitle_2")}
            </p>
            <PrizeDistribution control={control} />
          </StepFrame>
        )}
        {step === "review" && (
          <StepFrame title={t("createBattle.battleReview")} {...frame} next={t("createBattle.payment")}>
            <BattleReview control={control} />
          </StepFrame>
        )}
        {step === "payment" && (
          <BattlePaymentStep
            control={control}
            isPending={isPending}
            error={error}
            onStartAgain={() => {
              // The creation hook lives in this component, so its error would outlast the change
              // of step and still be there on the next arrival at payment.
              forgetFailure();
              show("info");
            }}
          />
        )}
      </form>
    </>
  );
}
