/*
 * Lays out the community hub: tabs and the search row above either the feed or the results of a
 * search, with widgets in two side columns. The `name` in the address picks the hub, and the tabs,
 * the search row and the views are all handed that same one. The hub's panel goes to the markup as
 * `data-panel` and decides whether the link for creating a topic is there. PostPage wraps the
 * whole and is told what follows a deletion.
 */
import { useQuery } from "@tanstack/react-query";
import { Plus } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link, useLocation, useParams } from "react-router";
import { communityKeys, influencerVideosQuery } from "../core/api/community/communityQueries";
import { queryClient } from "../core/queryClient";
import { AppRoute } from "../core/routes";
import { FeedView } from "./hub/FeedView";
import { useHub, useHubStore } from "./hub/hubState";
import { KindTabs } from "./hub/KindTabs";
import { PhoneTabs } from "./hub/PhoneTabs";
import { ResultsView } from "./hub/ResultsView";
import { PostPage } from "./posts/PostPage";
import { goUpTo } from "./posts/place";
import type { PostPageRules } from "./posts/postPageStore";
import { SearchRow } from "./search/SearchRow";
import { InfluencerVideosWidget } from "./widgets/InfluencerVideosWidget";
import { LeaderboardWidget } from "./widgets/LeaderboardWidget";
import { SocialWidget } from "./widgets/SocialWidget";
import "../ui/Button/BaseButton.css";
import "../ui/Button/Button.css";
import "./CommunityHubPage.css";

/**
 * Kept outside the component so that every render hands PostPage the same object.
 */
const RULES: PostPageRules = {
  // Only feeds that are on screen are asked for again; goUpTo is given the promise of that
  // refetch.
  afterDelete: () =>
    void goUpTo(queryClient.refetchQueries({ queryKey: communityKeys.feeds, type: "active" })),
};

/** Where members read, search and meet. */
export function CommunityHubPage() {
  const { t } = useTranslation();
  const hub = useHubStore(useParams().name);
  const panel = useHub(hub, (state) => state.panel);
  // While there are none, the feed is shown. Opening results unmounts FeedView, so whatever it
  // keeps in component state is lost.
  const results = useHub(hub, (state) => state.results);
  // The community chosen again from the menu is a new visit, whose feed is asked for anew.
  const { key: visit } = useLocation();
  // `isLoading` is true only while a fetch runs and no data is there yet, so a refetch in the
  // background does not count as loading.
  const videos = useQuery(influencerVideosQuery);
  return (
    <PostPage rules={RULES}>
      <div className="community" data-panel={panel}>
        <div className="community__main">
          <PhoneTabs hub={hub} />
          <KindTabs hub={hub} />
          <SearchRow hub={hub} />
          {results ? <ResultsView hub={hub} results={results} /> : <FeedView key={visit} hub={hub} />}
        </div>
        <aside
          className="community__side community__side--traders"
          aria-label={t("community.community.topTraders")}
        >
          <LeaderboardWidget />
          <SocialWidget />
        </aside>
        <aside
          className="community__side community__side--creators"
          aria-label={t("community.community.topCreators")}
        >
          <InfluencerVideosWidget
            videos={videos.data}
            loading={videos.isLoading}
            hasFailed={videos.isError}
            onRetry={videos.refetch}
          />
        </aside>
        {panel === "discover" && (
          <Link
            className="button button--primary community__create"
            to={AppRoute.COMMUNITY_CREATE}
            aria-label={t("community.community.createTopic")}
          >
            <Plus className="icon" />
          </Link>
        )}
      </div>
    </PostPage>
  );
}
