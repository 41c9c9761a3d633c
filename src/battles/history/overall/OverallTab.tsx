/*
 * Puts the performance figures above the market shares; each part loads and fails on its own, for
 * the same account.
 */
import { MarketsBreakdown } from "./MarketsBreakdown";
import { OverallPerformance } from "./OverallPerformance";
import "./OverallTab.css";

/** An account's results, summed up. */
export default function OverallTab({ accountId }: { accountId?: number }) {
  return (
    <div className="overall">
      <OverallPerformance accountId={accountId} />
      <MarketsBreakdown accountId={accountId} />
    </div>
  );
}
