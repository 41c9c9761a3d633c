/*
 * Puts the overall performance above a breakdown by market, which is left out once the markets are
 * known to be empty.
 */
import { useOverallMarkets } from "../../core/api/battles/battleQueries";
import { MarketsBreakdown } from "../history/overall/MarketsBreakdown";
import { OverallPerformance } from "../history/overall/OverallPerformance";
import "./WelcomePage.css";
import "../history/overall/OverallTab.css";

/** The signed-in user's results, summed up. */
export function PerformanceWidget() {
  const { data: markets } = useOverallMarkets();
  // Unknown markets count as traded, so the breakdown stays while there is no data; an empty
  // object removes it.
  const hasTraded = !markets || Object.keys(markets).length > 0;
  return (
    <div className="welcome-performance">
      <OverallPerformance gainFrom={0} />
      {hasTraded && <MarketsBreakdown />}
    </div>
  );
}
