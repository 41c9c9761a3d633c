/*
 * Shows the training page as four tabs: videos by level, and three lists of recent posts. One
 * query for the latest posts feeds all three lists; each panel takes its own field of the answer
 * and passes on the rest of the query, so loading and failure show alike in each. The video counts
 * come from a second query, by level and language. News and analysis also lead on to the page with
 * all market texts, opened at the matching tab.
 */
import { CandlestickChart, CirclePlay, Lightbulb, Newspaper } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { useLatestPosts } from "../core/api/content/contentQueries";
import type { ContentPostType } from "../core/api/content/types";
import { useVideoCounts } from "../core/api/training/trainingQueries";
import { AppRoute } from "../core/routes";
import { useOpenTabInView } from "../core/useOpenTabInView";
import { Button } from "../ui/Button/Button";
import { Tab, TabList, TabPanel, Tabs } from "../ui/Tabs/Tabs";
import { PostList } from "./analysis/PostList";
import { VIDEO_LEVELS } from "./trainingLevels";
import { useCampTab } from "./useCampTab";
import { VideoLevels } from "./videos/VideoLevels";
import { videoLanguage } from "./videos/videoLanguage";
import "./TrainingCampPage.css";

/**
 * Each `tab` value does three jobs: it is the key of the tab, the id of its panel below and the
 * last part of its translation key. Renaming one means changing all three. `as const` keeps the
 * values literal, so that the translation keys built from them stay exact types.
 */
const TABS = [
  { tab: "videos", Icon: CirclePlay },
  { tab: "news", Icon: Newspaper },
  { tab: "analysis", Icon: CandlestickChart },
  { tab: "skills", Icon: Lightbulb },
] as const;

/** Where trading is learnt: videos by level, the latest market texts, and tips. */
export function TrainingCampPage() {
  const { t, i18n } = useTranslation();
  const [tab, setTab] = useCampTab();
  const tabs = useOpenTabInView(tab);
  // What is being read stays when the language changes.
  const [language] = useState(i18n.language);
  // Uses the language held since the first render, so a later switch translates the headings
  // around the posts but does not ask for other posts.
  const latest = useLatestPosts(language);
  // The levels asked for are those of VIDEO_LEVELS, in that order.
  const videoCounts = useVideoCounts(
    VIDEO_LEVELS.map(({ level }) => level),
    videoLanguage(language),
  );

  // The lengths below are wrapped in `Boolean` because React renders a bare 0 before `&&` as the
  // text "0". Before the answer is there the length is undefined, so the button stays away then
  // too.
  return (
    <Tabs selectedKey={tab} onSelectionChange={setTab}>
      <TabList ref={tabs} aria-label={t("header.trainingPage")}>
        {TABS.map(({ tab: id, Icon }) => (
          <Tab key={id} id={id}>
            <Icon className="icon" />
            {t(`trainingCamp.tabs.${id}`)}
          </Tab>
        ))}
      </TabList>
      <TabPanel id="videos">
        <Heading title={t("trainingCamp.experience.title")}>{t("trainingCamp.experience.subtitle")}</Heading>
        <VideoLevels counts={videoCounts} />
      </TabPanel>
      <TabPanel id="news">
        <Heading title={t("trainingCamp.news.title")}>{t("trainingCamp.news.subtitle")}</Heading>
        <PostList
          variant="news"
          of={{ ...latest, data: latest.data?.market_news }}
          loadingText={t("trainingCamp.news.loading")}
          emptyText={t("trainingCamp.news.noContent")}
        />
        {Boolean(latest.data?.market_news.length) && (
          <ViewAll type="MARKET_NEWS">{t("trainingCamp.news.viewAll")}</ViewAll>
        )}
      </TabPanel>
      <TabPanel id="analysis">
        <Heading title={t("trainingCamp.analysis.title")}>{t("trainingCamp.analysis.subtitle")}</Heading>
        <PostList
          variant="analysis"
          of={{ ...latest, data: latest.data?.technical_analysis }}
          loadingText={t("trainingCamp.analysis.loading")}
          emptyText={t("trainingCamp.analysis.noContent")}
        />
        {Boolean(latest.data?.technical_analysis.length) && (
          <ViewAll type="TECHNICAL_ANALYSIS">{t("trainingCamp.analysis.viewAll")}</ViewAll>
        )}
      </TabPanel>
      <TabPanel id="skills">
        <Heading title={t("trainingCamp.skills.title")} />
        <PostList
          variant="skills"
          of={{ ...latest, data: latest.data?.trading_skills_tips }}
          loadingText={t("trainingCamp.skills.loading" as never, "Loading trading tips...")}
          emptyText={t(
            "trainingCamp.skills.noContent" as never,
            "No trading tips available yet. Check back soon.",
          )}
        />
      </TabPanel>
    </Tabs>
  );
}

/**
 * Without children the paragraph is left out altogether, as on the skills tab.
 */
function Heading({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <header className="training-camp__heading">
      <h1>{title}</h1>
      {children && <p>{children}</p>}
    </header>
  );
}

/**
 * The type travels in the address, for example `?tab=MARKET_NEWS`, where MarketAnalysisPage reads
 * it once to choose its first tab. A value that page does not list would open its technical
 * analysis instead.
 */
function ViewAll({ type, children }: { type: ContentPostType; children: ReactNode }) {
  const navigate = useNavigate();
  return (
    <Button
      className="training-camp__all"
      variant="transparent"
      size="md"
      onPress={() => void navigate(`${AppRoute.TRAINING_CAMP_MARKET_ANALYSIS}?tab=${type}`)}
    >
      {children}
    </Button>
  );
}
