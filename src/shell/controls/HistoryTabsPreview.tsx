import { BattlesHistoryPage } from "../../battles/history/BattlesHistoryPage";
import { HISTORY_TABS } from "../../battles/history/historyOptions";

/** The battles history with the tabs that the page does not offer yet. */
export function HistoryTabsPreview() {
  return <BattlesHistoryPage tabs={HISTORY_TABS} />;
}
