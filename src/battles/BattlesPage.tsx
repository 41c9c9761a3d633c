/*
 * Shows the lobby as two grids, upcoming battles and the user's active ones, above a link to the
 * history. One hook supplies both lists and another the handlers, and the page itself keeps no
 * state of its own.
 */
import { ChevronRight } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { AppRoute } from "../core/routes";
import { useBattleHandlers } from "./useBattleHandlers";
import { useLobbyLists } from "./useLobbyLists";
import { BattleGridView } from "./views/BattleGridView";
import "./BattlesPage.css";

/** The lobby: where signed-in users land. */
export function BattlesPage() {
  const { t } = useTranslation();
  // Only the upcoming list is wired for loading more; the active grid shows what `active.data`
  // holds.
  const { upcoming, active } = useLobbyLists(0);
  // Both grids get the same handlers. They are spread before the named props, so a named prop wins
  // where the two share a name.
  const handlers = useBattleHandlers();

  return (
    <>
      <BattleGridView
        {...handlers}
        title={t("battleTabs.allUpcoming")}
        emptyMessage={t("battleTabs.noUpcomingBattlesHint")}
        battles={upcoming.data}
        isLoading={upcoming.loading}
        error={upcoming.error}
        hasMore={upcoming.hasMore}
        isLoadingMore={upcoming.isLoadingMore}
        onLoadMore={upcoming.loadMore}
      />
      <BattleGridView
        {...handlers}
        title={t("battleTabs.yourActive")}
        emptyMessage={t("searchAndFilters.noActiveBattles")}
        battles={active.data}
        isLoading={active.loading}
        error={active.error}
      />
      <Link className="battles-page__history button button--tertiary" to={AppRoute.BATTLES_HISTORY}>
        {t("battleHistoryCard.title")}
        <ChevronRight className="icon icon--directional" />
      </Link>
    </>
  );
}
