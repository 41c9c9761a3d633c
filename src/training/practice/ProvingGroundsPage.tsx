/*
 * Lays out the practice page: a hero with an info dialog above panels for training, progress and
 * history. One training record, queried for the current user, feeds the progress and history
 * panels, while the scenario browser is only given the functions that open the arena. The number
 * of completed attempts helps to decide whether the tabs show at all. The page also keeps the
 * coach's last analysis and hands it back as long as that number stays the same.
 */
import { ChartNoAxesColumn, Dumbbell, History, Info } from "lucide-react";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useTrainingRecord } from "../../core/api/training/trainingQueries";
import type { ScenarioJourneyAnalysis } from "../../core/api/training/types";
import { lazyPart } from "../../core/lazyPart";
import { useAuth } from "../../core/session/AuthProvider";
import { Answer } from "../../ui/Answer/Answer";
import { IconButton } from "../../ui/IconButton/IconButton";
import { LazyModal } from "../../ui/ModalWrapper/LazyModal";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { isCompletedAttempt } from "./history/attemptTexts";
import { ScenarioHistoryCard } from "./history/ScenarioHistoryCard";
import { resumeScenarioInArena, startScenarioInArena } from "./practiceArena";
import { AiCoachFeedback } from "./progress/AiCoachFeedback";
import { ProgressDashboard } from "./progress/ProgressDashboard";
import { ScenarioBrowser } from "./scenarios/ScenarioBrowser";
import "../Drawing.css";
import "./ProvingGroundsPage.css";

const PracticeInfoModal = lazyPart(() => import("./PracticeInfoModal"));

/**
 * Each name is the id of a Tab, the id of its TabPanel and the end of a translation key, so the
 * three must change together.
 */
const TABS = [
  { tab: "train", Icon: Dumbbell },
  { tab: "progress", Icon: ChartNoAxesColumn },
  { tab: "history", Icon: History },
] as const;

/** Practice: scenarios to train with, and once one is finished, how it all went. */
export function ProvingGroundsPage() {
  const { t } = useTranslation();
  const { user } = useAuth();
  const record = useTrainingRecord(user?.userId);
  const { data, isLoading, isError, isFetched } = record;
  const [chosenTab, setChosenTab] = useState<string>("train");
  // Kept here so that it can outlast the progress panel, and stamped with the number of completed
  // attempts it belongs to. An analysis stored at 3 attempts is passed on while count is 3; at 4
  // the panel gets null and asks for a new one.
  const [cached, setCached] = useState<{ analysis: ScenarioJourneyAnalysis; count: number }>();

  // Empty until data arrives. Running and abandoned attempts are left out, so a user with nothing
  // else has a count of 0.
  const attempts = data?.attempts.filter(isCompletedAttempt) ?? [];
  const count = attempts.length;
  // Whoever has finished nothing has no use for the tabs; while it loads or after a failure nobody knows.
  const hasTabs = count > 0 || isError || isLoading;
  // The choice is overridden, not reset: without tabs the train panel shows, and if the tabs
  // return, the earlier choice holds again.
  const openTab = hasTabs ? chosenTab : "train";
  // Shared by the progress and history panels, which wait and fail alike because they depend on
  // the same query.
  const answer = {
    of: record,
    waiting: (
      <p className="notice" role="status">
        {t("common.loading")}
      </p>
    ),
    failure: t("provingGrounds.scenarios.loadError"),
  };

  return (
    <>
      <Hero />
      <Tabs selectedKey={openTab} onSelectionChange={setChosenTab}>
        <TabList
          className={`proving-grounds-tabs ${isFetched ? "" : "proving-grounds-tabs--waiting"}`}
          hidden={!hasTabs}
          aria-label={t("provingGrounds.hero.title")}
        >
          {TABS.map(({ tab, Icon }) => (
            <Tab
              key={tab}
              id={tab}
              className={tab === openTab ? "proving-grounds-tabs__tab--active" : undefined}
            >
              <Icon className="icon" />
              {t(`provingGrounds.tabs.${tab}`)}
            </Tab>
          ))}
        </TabList>
        <TabPanel id="train">
          <ScenarioBrowser onScenarioStart={startScenarioInArena} onScenarioResume={resumeScenarioInArena} />
        </TabPanel>
        <TabPanel id="progress">
          <Answer {...answer}>
            {({ progression }) => (
              <>
                <ProgressDashboard progression={progression} />
                <AiCoachFeedback
                  hasCompletedAttempts={count > 0}
                  completedAttemptsCount={count}
                  cachedAnalysis={cached?.count === count ? cached.analysis : null}
                  onAnalysisLoaded={(analysis) => setCached({ analysis, count })}
                />
              </>
            )}
          </Answer>
        </TabPanel>
        <TabPanel id="history">
          <Answer {...answer}>
            {() => (
              <>
                <h2 className="proving-grounds__title">{t("provingGrounds.historyTitle")}</h2>
                <ol className="proving-grounds__history">
                  {attempts.map((attempt) => (
                    <li key={attempt.id}>
                      <ScenarioHistoryCard attempt={attempt} />
                    </li>
                  ))}
                </ol>
              </>
            )}
          </Answer>
        </TabPanel>
      </Tabs>
    </>
  );
}

/**
 * Keeps the dialog's state to itself, so opening it does not render the tabs and their panels
 * again.
 */
function Hero() {
  const { t } = useTranslation();
  const [isInfoOpen, setInfoOpen] = useState(false);
  return (
    <header className="proving-grounds__hero">
      <h1>{t("provingGrounds.hero.title")}</h1>
      <IconButton label={t("provingGrounds.intro.title")} onPress={() => setInfoOpen(true)}>
        <Info className="icon" />
      </IconButton>
      <div className="proving-grounds__picture drawing drawing--up" />
      <LazyModal isOpen={isInfoOpen}>
        <PracticeInfoModal isOpen={isInfoOpen} onDismiss={() => setInfoOpen(false)} />
      </LazyModal>
    </header>
  );
}
