/*
 * Draws the net profit of each period as a bar on one side, in money or in percent. The side comes
 * from the trend and not from the sign of the value, and valueRange then works out the scale from
 * the finished bars.
 */
import { useTranslation } from "react-i18next";
import { useProfitBattlesChart } from "../../../core/api/battles/battleQueries";
import { BattleBars, type ChartProps } from "./BattleBars";
import { valueRange } from "./valueRange";

/** Gains upwards, losses downwards. */
export function ProfitChart({ filter, valueType }: ChartProps) {
  const { t } = useTranslation();
  const answer = useProfitBattlesChart(filter);
  // With any other trend both sides stay undefined: the period keeps its place but adds nothing to
  // the range.
  const bars = answer.data?.map(({ period, netProfit, netProfitPercent, trend }) => {
    const value = valueType === "percentage" ? netProfitPercent : netProfit;
    return {
      moment: period,
      won: trend === "up" ? value : undefined,
      lost: trend === "down" ? value : undefined,
    };
  });
  return (
    <BattleBars
      title={t("battlesHistory.net_profit")}
      wonLabel={t("common.win")}
      lostLabel={t("common.spend")}
      bars={bars}
      range={valueRange(bars?.flatMap(({ won, lost }) => [won, lost]) ?? [])}
      period={filter.period}
      isPercentage={valueType === "percentage"}
      answer={answer}
    />
  );
}
