/*
 * Builds the lobby from tabs, with the battles as rows of cards or as paged tables. The stored
 * view mode and the screen width choose between the two, and that choice decides which tabs exist.
 * The open tab lives in the store, the page number in this component, and useLobbyLists delivers
 * the lists for both views. All views share one set of handlers.
 */
import { ChevronRight } from "lucide-react";
import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { lazyPart } from "../../core/lazyPart";
import { AppRoute } from "../../core/routes";
import { type BattleTab, useBattleViewStore } from "../../core/stores/battleViewStore";
import { useIsMobile } from "../../core/useIsMobile";
import { withTexts } from "../../i18n/translator";
import { Button } from "../../ui/Button/Button";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { WaitingPage } from "../../ui/WaitingPage/WaitingPage";
import { BattleGridView } from "./BattleGridView";
import { useBattleHandlers } from "./useBattleHandlers";
import { useLobbyLists } from "./useLobbyLists";
import "./BattlesPage.css";
import "../../ui/Button/BaseButton.css";
import "../../ui/Button/Button.css";

// The rows come first: they are what most people see here.
const MissionsTab = lazyPart(() => withTexts(import("../missions/MissionsTab")));
/**
 * Loaded apart from the card rows. Its Suspense has no fallback, so the panel is empty until the
 * code is there.
 */
const BattleTableView = lazyPart(() => withTexts(import("./BattleTableView")));

/**
 * The keys serve as tab ids and as the LobbyTab type, so a new tab starts here and also needs a
 * panel with the same id.
 */
const TAB_LABELS = {
  upcoming: "battleTabs.battlesLabel",
  active: "battleTabs.activeBattles",
  missions: "battleTabs.missions",
} as const;

type LobbyTab = keyof typeof TAB_LABELS;

/** The lobby: where signed-in users land. */
export function BattlesPage() {
  const { t } = useTranslation();
  const { battleTab, setBattleTab, viewMode } = useBattleViewStore();
  const isMobile = useIsMobile();
  // A small screen gets the cards even if the table is the stored choice; the choice itself is
  // left as it is.
  const isTable = viewMode === "table" && !isMobile;
  // One page number serves both tables, counted from 0.
  const [page, setPage] = useState(0);
  // The plain lists feed the card rows and the two pages feed the tables.
  const { upcoming, active, upcomingPage, activePage } = useLobbyLists(page, isTable);
  const handlers = useBattleHandlers();

  // The rows stand on one tab, the tables on one each.
  const tabs: LobbyTab[] = isTable ? ["upcoming", "active", "missions"] : ["upcoming", "missions"];
  const tablePage = { currentPage: page, onPageChange: setPage };

  // True once both lists have come back empty without a failure. Then the upcoming row offers the
  // missions as something to do; a list that is loading or has failed does not count as empty.
  const hasNone = [upcoming, active].every(({ data, loading, error }) => !data.length && !loading && !error);

  // Used by the tabs and by the missions button, so both ways of changing tab behave alike.
  function openTab(tab: LobbyTab) {
    setBattleTab(tab);
    // Without this, page 3 of one table would carry over to the other, which may have fewer pages.
    setPage(0);
  }

  // The selected key must be among the tabs on show. With cards there is no "active" tab, so a
  // stored "active" falls back to "upcoming", where the running battles have their own row.
  return (
    <Tabs
      selectedKey={tabs.find((tab) => tab === lobbyTab(battleTab)) ?? "upcoming"}
      onSelectionChange={openTab}
    >
      <TabList aria-label={t("battleTabs.battlesLabel")}>
        {tabs.map((tab) => (
          <Tab key={tab} id={tab}>
            {t(TAB_LABELS[tab])}
          </Tab>
        ))}
      </TabList>

      <TabPanel id="upcoming">
        {isTable ? (
          <Suspense>
            <BattleTableView {...handlers} {...tablePage} list={upcomingPage} />
          </Suspense>
        ) : (
          <>
            <BattleGridView
              handlers={handlers}
              title={t("battleTabs.allUpcoming")}
              emptyMessage={t("battleTabs.noUpcomingBattlesHint")}
              list={upcoming}
            >
              {hasNone && (
                <Button size="md" onPress={() => openTab("missions")}>
                  {t("menu.missions")}
                </Button>
              )}
            </BattleGridView>
            <BattleGridView
              handlers={handlers}
              isActive
              title={t("battleTabs.yourActive")}
              emptyMessage={t("searchAndFilters.noActiveBattles")}
              list={active}
            />
            <Link className="battles-page__history button button--tertiary" to={AppRoute.BATTLES_HISTORY}>
              {t("battleHistoryCard.title")}
              <ChevronRight className="icon icon--directional" />
            </Link>
          </>
        )}
      </TabPanel>
      <TabPanel id="active">
        <Suspense>
          <BattleTableView {...handlers} {...tablePage} list={activePage} isActive />
        </Suspense>
      </TabPanel>
      <TabPanel id="missions">
        <Suspense fallback={<WaitingPage />}>
          <MissionsTab />
        </Suspense>
      </TabPanel>
    </Tabs>
  );
}

/** Other screens name the tab by the list they mean. */
function lobbyTab(tab: BattleTab): LobbyTab {
  // The check also narrows the type: what is left below names a list of battles.
  if (tab === "missions") return tab;
  // Names ending in "active" lead to the running battles, and whatever else is stored leads to the
  // upcoming ones.
  return tab.endsWith("active") ? "active" : "upcoming";
}
