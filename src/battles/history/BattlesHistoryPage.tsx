/*
 * Lays out the battle history as tabs under a bar with a back button. The caller decides which
 * tabs are offered, the address decides whose battles are shown, and the open tab is local state
 * that starts at the history.
 */
import { ArrowLeft } from "lucide-react";
import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate, useSearchParams } from "react-router";
import { lazyPart } from "../../core/lazyPart";
import { IconButton } from "../../ui/IconButton/IconButton";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { WaitingPage } from "../../ui/WaitingPage/WaitingPage";
import { HistoryTab } from "./HistoryTab";
import type { HistoryPageTab } from "./historyOptions";
import "./BattlesHistoryPage.css";

/**
 * These two tabs load on first use, so they need the `Suspense` boundary around the panel's
 * content.
 */
const OverallTab = lazyPart(() => import("./overall/OverallTab"));
const ChartsTab = lazyPart(() => import("./charts/ChartsTab"));

interface BattlesHistoryPageProps {
  tabs?: readonly HistoryPageTab[];
}

/** The battles of the signed-in user, or of the account that the address names. */
export function BattlesHistoryPage({ tabs = ["historyTab"] }: BattlesHistoryPageProps) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [searchParams] = useSearchParams();
  // A missing parameter gives 0 and a text such as "abc" gives NaN; both turn into undefined,
  // which stands for the signed-in user.
  const accountId = Number(searchParams.get("accountId")) || undefined;
  const [openTab, setOpenTab] = useState<HistoryPageTab>("historyTab");

  // The history is the fallback for each remaining case, including the charts tab when the address
  // names another account.
  function content() {
    if (openTab === "overallTab") return <OverallTab accountId={accountId} />;
    // The charts know the signed-in user only.
    if (openTab === "chartsTab" && !accountId) return <ChartsTab />;
    return <HistoryTab accountId={accountId} />;
  }

  // One panel serves whichever tab is open. Its key changes with the tab, so React mounts a fresh
  // panel instead of reusing the old one.
  return (
    <Tabs selectedKey={openTab} onSelectionChange={setOpenTab}>
      <div className="history-page__bar">
        <IconButton label={t("common.back")} onPress={() => void navigate(-1)}>
          <ArrowLeft className="icon icon--directional" />
        </IconButton>
        <TabList aria-label={t("header.battlesHistory")}>
          {tabs.map((tab) => (
            <Tab key={tab} id={tab}>
              {t(`battlesHistory.${tab}`)}
            </Tab>
          ))}
        </TabList>
      </div>
      <TabPanel key={openTab} id={openTab}>
        <Suspense fallback={<WaitingPage />}>{content()}</Suspense>
      </TabPanel>
    </Tabs>
  );
}
