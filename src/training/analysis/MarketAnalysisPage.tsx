/*
 * Lists market texts by kind and category, one page at a time. Kind, category and page number are
 * local state, and together with the language they make up the query, so changing any of them asks
 * for other posts. Whatever narrows or switches the list also sets the page back to 0, since the
 * old page number may lie beyond the end of the new list. The address only decides the kind shown
 * first.
 */
import { ArrowLeft } from "lucide-react";
import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useSearchParams } from "react-router";
import { usePosts } from "../../core/api/content/contentQueries";
import type { ContentPostType, InstrumentCategory } from "../../core/api/content/types";
import { AppRoute } from "../../core/routes";
import { useLanguageStore } from "../../core/stores/languageStore";
import { useGoBack } from "../../core/useGoBack";
import { useOpenTabInView } from "../../core/useOpenTabInView";
import { IconButton } from "../../ui/IconButton/IconButton";
import { PageSteps } from "../../ui/Pager/Pager";
import { Pill } from "../../ui/Pill/Pill";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { PostList } from "./PostList";
import "./MarketAnalysisPage.css";

/**
 * `type` goes into the query and is matched against the address; `name` only picks the translation
 * of the tab.
 */
const CONTENT_POST_TYPES: {
  type: ContentPostType;
  name: "technicalAnalysis" | "marketNews" | "instrumentNews";
}[] = [
  { type: "TECHNICAL_ANALYSIS", name: "technicalAnalysis" },
  { type: "MARKET_NEWS", name: "marketNews" },
  { type: "INSTRUMENT_NEWS", name: "instrumentNews" },
];

/**
 * "All" is the absence of a category: its undefined equals the initial state, so its pill is
 * selected at the start.
 */
const CATEGORIES: {
  category?: InstrumentCategory;
  name: "all" | "forex" | "crypto" | "commodities" | "indices";
}[] = [
  { category: undefined, name: "all" },
  { category: "FOREX", name: "forex" },
  { category: "CRYPTO", name: "crypto" },
  { category: "COMMODITIES", name: "commodities" },
  { category: "INDICES", name: "indices" },
];

/** All market texts of one kind, page by page. */
export function MarketAnalysisPage() {
  const { t } = useTranslation();
  // The one that requests name.
  const language = useLanguageStore((state) => state.language);
  const [search] = useSearchParams();
  const goBack = useGoBack(AppRoute.TRAINING_CAMP);
  // Read on the first render only: choosing another tab does not alter the address, and a later
  // change of the address does not move the tab.
  const [type, setType] = useState(() => initialType(search.get("tab")));
  const [category, setCategory] = useState<InstrumentCategory>();
  const [page, setPage] = useState(0);
  const tabs = useOpenTabInView(type);
  const top = useRef<HTMLElement>(null);
  // When the query reports placeholder data, the list below gets undefined in place of those
  // posts, so texts of another choice do not pass for the new ones. `totalPages` is still read
  // from them, which keeps the pager standing meanwhile.
  const query = usePosts({ language, type, category, page });
  // Counts as 0 until there is data, and the pager needs at least two pages to show.
  const totalPages = query.data?.total_pages ?? 0;

  function turnTo(next: number) {
    setPage(next);
    // The pager stands below the posts, and the new ones are read from the first.
    top.current?.scrollIntoView();
  }

  // A single panel takes the id of whichever tab is selected, so the three tabs share its filters,
  // list and pager.
  return (
    <>
      <header ref={top} className="market-analysis__header">
        <IconButton label={t("common.back")} onPress={goBack}>
          <ArrowLeft className="icon icon--directional" />
        </IconButton>
        <div>
          <h1>{t("trainingCamp.marketAnalysis.pageTitle")}</h1>
          <p>{t("trainingCamp.marketAnalysis.pageSubtitle")}</p>
        </div>
      </header>
      <Tabs
        selectedKey={type}
        onSelectionChange={(key) => {
          setType(key);
          // A category chosen under one kind does not carry over to the next.
          setCategory(undefined);
          setPage(0);
        }}
      >
        <TabList ref={tabs} aria-label={t("trainingCamp.marketAnalysis.pageTitle")}>
          {CONTENT_POST_TYPES.map((tab) => (
            <Tab key={tab.type} id={tab.type}>
              {t(`trainingCamp.marketAnalysis.tabs.${tab.name}`)}
            </Tab>
          ))}
        </TabList>
        <TabPanel id={type}>
          <div className="market-analysis__categories">
            {CATEGORIES.map((filter) => (
              <Pill
                key={filter.name}
                isSelected={filter.category === category}
                onChange={() => {
                  setCategory(filter.category);
                  // From page 4 of all posts, a category with two pages would otherwise be asked
                  // for a page it lacks.
                  setPage(0);
                }}
              >
                {t(`trainingCamp.marketAnalysis.filters.${filter.name}`)}
              </Pill>
            ))}
          </div>
          <PostList
            variant={type === "TECHNICAL_ANALYSIS" ? "analysis" : "news"}
            of={{ ...query, data: query.isPlaceholderData ? undefined : query.data?.items }}
            loadingText={t("trainingCamp.analysis.loading")}
            emptyText={t("trainingCamp.analysis.noContent")}
          />
          {totalPages > 1 && (
            <nav className="market-analysis__pager">
              <PageSteps page={page} totalPages={totalPages} onChange={turnTo} />
            </nav>
          )}
        </TabPanel>
      </Tabs>
    </>
  );
}

/**
 * Accepts any case: "market_news" becomes "MARKET_NEWS" and matches. A missing or unknown value,
 * such as null or "videos", gives "TECHNICAL_ANALYSIS".
 */
function initialType(asked: string | null): ContentPostType {
  const known = CONTENT_POST_TYPES.find(({ type }) => type === asked?.toUpperCase());
  return known?.type ?? "TECHNICAL_ANALYSIS";
}
