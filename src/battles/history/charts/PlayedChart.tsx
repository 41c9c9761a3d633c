/*
 * Turns the answer of the battles-played query into won and lost bars for BattleBars, as counts or
 * as rates. The bars stay undefined until data has arrived, while the answer itself goes along
 * from the start.
 */
import { useTranslation } from "react-i18next";
import { useBattlesPlayedChart } from "../../../core/api/battles/battleQueries";
import { BattleBars, type ChartProps } from "./BattleBars";

const HUNDRED_PERCENT = { lowest: 0, highest: 100, ticks: [0, 25, 50, 75, 100] };

/** Won battles with the lost ones on top. */
export function PlayedChart({ filter, valueType }: ChartProps) {
  const { t } = useTranslation();
  const answer = useBattlesPlayedChart(filter);
  const isPercentage = valueType === "percentage";
  // Both sides switch together, so a bar does not mix a rate with a count. The rates get the fixed
  // scale of 0 to 100 below; counts hand over no range.
  const bars = answer.data?.map(({ period, winRate, lossRate, battlesWon, battlesLoss }) => ({
    moment: period,
    won: isPercentage ? winRate : battlesWon,
    lost: isPercentage ? lossRate : battlesLoss,
  }));
  return (
    <BattleBars
      title={t("battlesHistory.battles_played")}
      wonLabel={t("common.wins")}
      lostLabel={t("common.looses")}
      bars={bars}
      range={isPercentage ? HUNDRED_PERCENT : undefined}
      period={filter.period}
      isPercentage={isPercentage}
      answer={answer}
    />
  );
}
