/*
 * Shows the user's profit for one period at a time, with a list to switch between month, week and
 * day. The query gives an array with an entry per period, so a choice only changes which entry is
 * looked up. While the data is missing, or has no entry for the chosen period, the figures are
 * left out and the selector stays usable.
 */
import { ChevronDown, TrendingDown, TrendingUp } from "lucide-react";
import { useId, useState } from "react";
import { useTranslation } from "react-i18next";
import { StatsPeriod } from "../../core/api/enums";
import type { PeriodProfit } from "../../core/api/wallet/types";
import { useUserProfitLoss } from "../../core/api/wallet/walletQueries";
import { formatCurrency } from "../../core/format/money";
import { Button } from "../../ui/Button/Button";
import { DollarAmount } from "../../ui/DollarAmount/DollarAmount";
import "./PeriodProfitFigures.css";

/**
 * Sets the order of the list. The chosen period is filtered out of it, so two of the three are on
 * offer at a time.
 */
const PROFIT_PERIODS = [StatsPeriod.MONTH, StatsPeriod.WEEK, StatsPeriod.DAY];

/** The profit of a month, a week or a day. */
export function PeriodProfitFigures() {
  const { t } = useTranslation();
  // Ties the selector to its list through `aria-controls`; a generated id stays unique even if the
  // component is on a page twice.
  const listId = useId();
  const { data: profits } = useUserProfitLoss();
  const [period, setPeriod] = useState<StatsPeriod>(StatsPeriod.MONTH);
  const [isListOpen, setListOpen] = useState(false);
  // Undefined both before the profits arrive and when none matches the period; either way the
  // figures are not rendered.
  const selected = profits?.find((profit) => profit.period === period);

  return (
    <section className="period-profit">
      <div className="period-profit__choice">
        <button
          type="button"
          className="period-profit__selector"
          aria-expanded={isListOpen}
          aria-controls={listId}
          onClick={() => setListOpen(!isListOpen)}
        >
          {t("wallet.profit")} / {t(`wallet.${period}`)}
          <ChevronDown className="icon" />
        </button>
        {/* Beside the selector, where it covers nothing: it stays open until a period is chosen. */}
        <div id={listId} className="period-profit__periods" hidden={!isListOpen}>
          {PROFIT_PERIODS.filter((other) => other !== period).map((other) => (
            <Button
              key={other}
              variant="quiet"
              size="md"
              onPress={() => {
                setPeriod(other);
                // Has to be closed by hand: nothing else but another press on the selector hides
                // the list.
                setListOpen(false);
              }}
            >
              {t(`wallet.${other}`)}
            </Button>
          ))}
        </div>
      </div>
      {selected && (
        <div className="period-profit__figures">
          <p className="period-profit__value">
            <DollarAmount value={selected.profit} />
          </p>
          <Change percent={selected.profitPercent} />
        </div>
      )}
    </section>
  );
}

/**
 * Zero counts as a gain for the arrow and the colour but gets no plus sign. The minus of a loss
 * comes from the formatter, so 12.5 reads "+12.50%" and -3.2 reads "-3.20%".
 */
function Change({ percent }: { percent: PeriodProfit["profitPercent"] }) {
  const Arrow = percent >= 0 ? TrendingUp : TrendingDown;
  return (
    <p className={`period-profit__change figure figure--${percent >= 0 ? "profit" : "loss"}`}>
      <Arrow className="icon" />
      {percent > 0 && "+"}
      {formatCurrency({ value: percent, showCurrency: false })}%
    </p>
  );
}
