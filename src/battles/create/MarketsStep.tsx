/*
 * Renders the wizard step with the market selector, the cover selector and the terms checkbox, set
 * inside StepFrame. The three inputs bind to the same form control, so the values live in the form
 * and not here.
 */
import { type Control, useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { SERVICE_WEBSITE } from "../../settings";
import { FormCheckbox } from "../../ui/FormCheckbox/FormCheckbox";
import { BattleCoverSelector } from "./BattleCoverSelector";
import type { BattleForm } from "./battleForm";
import { MarketTypeSelector } from "./MarketTypeSelector";
import { StepFrame } from "./StepFrame";

interface MarketsStepProps {
  control: Control<BattleForm>;
  /** Addresses of the default covers. */
  covers: string[];
  /**
   * Unread here: it reaches StepFrame together with `next` through the rest props in `frame`.
   */
  onPrevious: () => void;
  next: string;
}

/** What is traded, the battle's picture and the terms. */
export function MarketsStep({ control, covers, ...frame }: MarketsStepProps) {
  const { t } = useTranslation();
  // Subscribes to the form's errors, so a failed validation renders the step again with the
  // messages.
  const { errors } = useFormState({ control });
  return (
    <StepFrame title={t("createBattle.setTradingMarket")} {...frame}>
      <MarketTypeSelector control={control} error={errors.market_type} />
      <BattleCoverSelector control={control} defaultImages={covers} error={errors.battle_cover} />
      <FormCheckbox
        control={control}
        name="terms"
        text={t("auth.form.readAndAgreeToThe")}
        linkText={t("auth.form.termsAndConditions")}
        link={`${SERVICE_WEBSITE}/terms-and-conditions`}
        error={errors.terms}
      />
    </StepFrame>
  );
}
