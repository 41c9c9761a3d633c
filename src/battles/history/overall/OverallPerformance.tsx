/*
 * Loads an account's overall results and lays them out as labelled figures with two comparison
 * bars. Answer chooses between the waiting block, the failure message and the figures, so Figures
 * can count on having data. The small helpers at the end decide how numbers are written and
 * whether they look like a profit or a loss.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { useOverallPerformance } from "../../../core/api/battles/battleQueries";
import type { OverallPerformance as OverallPerformanceFigures } from "../../../core/api/battles/types";
import { formatCurrency } from "../../../core/format/money";
import { Answer } from "../../../ui/Answer/Answer";
import { VersusBar } from "./VersusBar";
import "./OverallTab.css";

interface OverallPerformanceProps {
  accountId?: number;
  /** From how many dollars on the total prize counts as a gain. */
  gainFrom?: number;
}

/**
 * The heading stands outside Answer and therefore stays in place while the figures load or fail.
 */
export function OverallPerformance({ accountId, gainFrom = 50 }: OverallPerformanceProps) {
  const { t } = useTranslation();
  return (
    <section className="overall__section">
      <h2>{t("common.total")}</h2>
      <Answer
        of={useOverallPerformance(accountId)}
        waiting={
          <div className="skeleton overall__waiting" role="status">
            {t("common.loading")}
          </div>
        }
        failure={t("battles.error")}
      >
        {(performance) => <Figures data={performance} gainFrom={gainFrom} />}
      </Answer>
    </section>
  );
}

/**
 * The first VersusBar compares numbers of battles, the second compares amounts. Losing battles and
 * losses have a fixed loss look, whatever their value, while the other coloured figures go through
 * `signed`.
 */
function Figures({ data, gainFrom }: { data: OverallPerformanceFigures; gainFrom: number }) {
  const { t } = useTranslation();
  return (
    <>
      <dl>
        <Figure label={t("battlesHistory.dailyPrize")} look={signed(data.dailyRealizedPrize)}>
          {plain(data.dailyRealizedPrize)}%
        </Figure>
        <Figure label={t("battlesHistory.lastPrize")} look={signed(data.lastThirtyDaysPrize)}>
          {plain(data.lastThirtyDaysPrize)}%
        </Figure>
        <Figure label={t("battlesHistory.totalBattlesParticipated")}>
          {count(data.totalBattlesParticipated)}
        </Figure>
        <Figure label={t("battlesHistory.winRate")} look={signed(data.winRate, 50)}>
          {plain(data.winRate)}%
        </Figure>
      </dl>
      <VersusBar won={data.profitableBattles} lost={data.losingBattles} />
      <dl>
        <Figure label={t("battlesHistory.profitableBattles")}>{count(data.profitableBattles)}</Figure>
        <Figure label={t("battlesHistory.losingBattles")} look="loss">
          {count(data.losingBattles)}
        </Figure>
      </dl>
      <dl className="overall__prize">
        <Figure label={t("battlesHistory.totalPrize")} look={signed(data.totalPrize, gainFrom)}>
          {formatCurrency({ value: data.totalPrize })}
        </Figure>
      </dl>
      <VersusBar won={data.prize} lost={data.loss} />
      <dl>
        <Figure label={t("battlesHistory.prize")}>{plain(data.prize)}</Figure>
        <Figure label={t("battlesHistory.loss")} look="loss">
          {plain(data.loss)}
        </Figure>
      </dl>
    </>
  );
}

type Look = "profit" | "loss";

/**
 * The threshold itself counts as a profit: a win rate of 50 against 50 is one, 49.9 is not. With
 * the default of 0, a result of exactly 0 looks like a profit too.
 */
function signed(value: number, threshold = 0): Look {
  return value >= threshold ? "profit" : "loss";
}

/**
 * Percentages also go through this, and the caller adds the % sign.
 */
const plain = (value: number) => formatCurrency({ value, showCurrency: false });
/**
 * Battles are whole things, so no decimals.
 */
const count = (value: number) => formatCurrency({ value, digits: 0, showCurrency: false });

/**
 * Without a look the figure keeps its neutral colour, as the number of battles taken part in does.
 */
function Figure({ label, look, children }: { label: string; look?: Look; children: ReactNode }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd className={`figure ${look ? `figure--${look}` : ""}`}>{children}</dd>
    </div>
  );
}
