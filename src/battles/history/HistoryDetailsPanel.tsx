/*
 * Wraps HistoryDetails in a labelled aside and hands all its props through unchanged, so closing
 * is decided wholly by the parent.
 */
import { HistoryDetails, type HistoryDetailsProps } from "./HistoryDetails";
import "./HistoryDetails.css";
import "./HistoryDetailsPanel.css";

/** Stands beside the table. */
export function HistoryDetailsPanel(props: HistoryDetailsProps) {
  return (
    <aside className="history-details history-panel" aria-label={props.battle.battleName}>
      <HistoryDetails {...props} />
    </aside>
  );
}
