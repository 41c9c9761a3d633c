/*
 * Shows each market's share twice from one sorted list: as a strip of coloured widths and as a
 * legend with the numbers. The strip is hidden from screen readers because the legend says the
 * same. Until data arrives the strip is a skeleton and the legend is empty.
 */
import { useTranslation } from "react-i18next";
import { useOverallMarkets } from "../../../core/api/battles/battleQueries";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import "./OverallTab.css";
import "./MarketsBreakdown.css";

/** How an account's trading is spread over the markets, the largest share first. */
export function MarketsBreakdown({ accountId }: { accountId?: number }) {
  const { t } = useTranslation();
  const { data, isError, refetch } = useOverallMarkets(accountId);
  // Shares of 30 and 70 come out as 70, 30. The failure message needs missing data as well as an
  // error, so a failed reload keeps the shares that are there.
  const markets = Object.entries(data ?? {}).sort(([, a], [, b]) => b - a);
  return (
    <section className="overall__section">
      <h2>{t("battlesHistory.marketsBreakdown")}</h2>
      {!data && isError ? (
        <LoadFailure message={t("battles.error")} onRetry={refetch} />
      ) : (
        <>
          <div className={`markets ${data ? "" : "skeleton"}`} aria-hidden="true">
            {markets.map(([market, share]) => (
              <span key={market} style={{ inlineSize: `${share}%` }} />
            ))}
          </div>
          <ul className="markets__legend">
            {markets.map(([market, share]) => (
              <li key={market}>
                <span className="markets__key" />
                {market}: <span className="figure">{share}%</span>
              </li>
            ))}
          </ul>
        </>
      )}
    </section>
  );
}
