/*
 * Shows the points dashboard and the points calculator as two tabs, once the profile and the
 * ranking data have been asked for. The answers are not passed down: here they only decide whether
 * the placeholder still stands.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useSearchParams } from "react-router";
import { useProfile } from "../../core/api/account/accountQueries";
import {
  useRankingLevels,
  useRankingProfile,
  useRankingTransactions,
} from "../../core/api/ranking/rankingQueries";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { PointsCalculatorTab } from "./PointsCalculatorTab";
import { PointsRewardsDashboard } from "./PointsRewardsDashboard";
import "./PointsAndRewardsPage.css";

const TABS = ["dashboard", "calculator"] as const;

export function PointsAndRewardsPage() {
  const { t } = useTranslation();
  const [searchParams] = useSearchParams();
  // The address is read once, for the first render. ?tab=calculator opens the calculator; a
  // missing or unknown tab gives the dashboard. Later switches live in the state alone.
  const [openTab, setOpenTab] = useState(
    () => TABS.find((tab) => tab === searchParams.get("tab")) ?? "dashboard",
  );
  // All four hooks must run before the early return below, so that their order is the same on each
  // render.
  const questions = [useProfile(), useRankingProfile(), useRankingTransactions(), useRankingLevels()];

  // Only the first time: what failed is asked for again by the parts that show it.
  if (questions.some(({ isLoading, isFetched }) => isLoading && !isFetched)) {
    return (
      <div className="rewards-waiting" role="status">
        <div className="skeleton">{t("common.loading")}</div>
        <div className="skeleton" />
        <div className="skeleton" />
      </div>
    );
  }

  return (
    <Tabs selectedKey={openTab} onSelectionChange={setOpenTab}>
      <TabList aria-label={t("pointsRewards.title")}>
        {TABS.map((tab) => (
          <Tab key={tab} id={tab}>
            {t(`pointsRewards.tabs.${tab}`)}
          </Tab>
        ))}
      </TabList>
      <TabPanel key={openTab} id={openTab}>
        {openTab === "dashboard" ? <PointsRewardsDashboard /> : <PointsCalculatorTab />}
      </TabPanel>
    </Tabs>
  );
}
