/*
 * Offers a fixed set of periods as pills, of which the owner marks one or none.
 */
import { useTranslation } from "react-i18next";
import { Pill } from "./Pill";

const HISTORY_PERIODS = ["7d", "1m", "3m"] as const;
export type HistoryPeriod = (typeof HISTORY_PERIODS)[number];

interface PeriodPillsProps {
  chosen?: HistoryPeriod;
  onChange: (period: HistoryPeriod) => void;
}

/** How far back a history goes. */
export function PeriodPills({ chosen, onChange }: PeriodPillsProps) {
  const { t } = useTranslation();
  // The new on/off state is ignored, so pressing the chosen pill reports its period again.
  return HISTORY_PERIODS.map((period) => (
    <Pill key={period} isSelected={period === chosen} onChange={() => onChange(period)}>
      {t(`battlesHistory.${period}`)}
    </Pill>
  ));
}
