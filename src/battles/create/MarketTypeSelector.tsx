/*
 * Shows the markets as toggle buttons over one array in the form, market_type. A button is pressed
 * when its market is in the array, and a press writes a new array back, so there is no state here
 * beside the form's. The error belongs to the group as a whole and stands below it.
 */
import { Banknote, Bitcoin, ChartCandlestick, ChartLine, Fuel } from "lucide-react";
import { useId } from "react";
import { ToggleButton } from "react-aria-components/ToggleButton";
import { type Control, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Market } from "../../core/api/enums";
import type { FieldProblem } from "../../ui/Field/Field";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import type { BattleForm } from "./battleForm";
import "./StepFrame.css";
import "./MarketTypeSelector.css";

/**
 * Keyed by the values of Market, so a new market needs an icon here.
 */
const ICONS = {
  FOREX: Banknote,
  CRYPTO: Bitcoin,
  INDICES: ChartLine,
  COMMODITIES: Fuel,
  SHARES: ChartCandlestick,
};

interface MarketTypeSelectorProps {
  control: Control<BattleForm>;
  error?: FieldProblem;
}

/** The markets of a battle, in the order in which they are picked. */
export function MarketTypeSelector({ control, error }: MarketTypeSelectorProps) {
  const { t } = useTranslation();
  const id = useId();
  // The group takes field.ref, so the form can move the focus to it when the check fails; its
  // tabIndex of -1 allows that without adding a tab stop.
  const { field } = useController({ control, name: "market_type" });
  // No value yet counts as nothing chosen. A picked market goes to the end and a removed one
  // leaves the others in order: from FOREX, CRYPTO, dropping FOREX and picking it again gives
  // CRYPTO, FOREX.
  const chosen = field.value ?? [];
  return (
    <div className="create-step__part">
      <h2 id={id}>{t("createBattle.selectTradingMarket")}</h2>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a legend of its own */}
      <div ref={field.ref} tabIndex={-1} role="group" aria-labelledby={id} className="market-types">
        {Object.values(Market).map((market) => {
          const Icon = ICONS[market];
          return (
            <ToggleButton
              key={market}
              className="market-type"
              isSelected={chosen.includes(market)}
              onChange={(isSelected) =>
                field.onChange(isSelected ? [...chosen, market] : chosen.filter((other) => other !== market))
              }
            >
              <Icon className="icon" />
              {t(`market.${market}`)}
            </ToggleButton>
          );
        })}
      </div>
      {error && <FieldMessage>{error.message}</FieldMessage>}
    </div>
  );
}
