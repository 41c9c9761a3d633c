import { useQuery } from "@tanstack/react-query";
import { MessagesSquare, UserRound } from "lucide-react";
import { useLayoutEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { hashtagQuery, searchQuery } from "../../core/api/community/communityQueries";
import type { CommunityPost, CommunitySearchUser } from "../../core/api/community/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { memberPath } from "../communityPaths";
import { CARD_KINDS } from "../posts/cardKinds";
import { PostList, PostListSkeleton } from "../posts/PostList";
import { usePostPageStore } from "../posts/postPageStore";
import { type HubResults, type HubStore, openHashtag, useHub } from "./hubState";
import "../posts/PostList.css";
import "../CommunityHubPage.css";

interface ResultsViewProps {
  hub: HubStore;
  results: HubResults;
}

/** What a search or a hashtag brought, in place of the feed. */
export function ResultsView({ hub, results }: ResultsViewProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const heading = useRef<HTMLHeadingElement>(null);

  // Whoever pressed a hashtag far down in the feed begins with what it brought.
  useLayoutEffect(() => {
    if (!page.getState().places.has(results)) heading.current?.scrollIntoView({ block: "nearest" });
  }, [page, results]);

  const title = results.mode === "hashtag" ? `#${results.tag}` : results.text;
  return (
    <section className="community__results">
      <h2 ref={heading}>
        {t("community.community.showingResultsFor")} "<bdi>{title}</bdi>"
      </h2>
      {results.mode === "hashtag" ? (
        <HashtagResults hub={hub} results={results} />
      ) : (
        <SearchResults hub={hub} results={results} />
      )}
    </section>
  );
}

interface ResultsProps<Mode extends HubResults["mode"]> {
  hub: HubStore;
  results: Extract<HubResults, { mode: Mode }>;
}

function HashtagResults({ hub, results }: ResultsProps<"hashtag">) {
  const { data, isError, isFetching, refetch } = useQuery(hashtagQuery(results.tag));
  if (data) return <Topics hub={hub} results={results} posts={data.posts} />;
  return <Missing isError={isError} isFetching={isFetching} onRetry={refetch} />;
}

function SearchResults({ hub, results }: ResultsProps<"search">) {
  const { t } = useTranslation();
  const tab = useHub(hub, (state) => state.resultsTab);
  const { data, isError, isFetching, refetch } = useQuery(searchQuery(results.text));
  const missing = <Missing isError={isError} isFetching={isFetching} onRetry={refetch} />;
  return (
    <Tabs
      className="community__my-topics"
      selectedKey={tab}
      onSelectionChange={(resultsTab) => hub.setState({ resultsTab })}
    >
      <TabList aria-label={t("community.community.search")}>
        <Tab id="users">{t("community.community.users")}</Tab>
        <Tab id="topics">{t("community.community.topics")}</Tab>
      </TabList>
      <TabPanel id="users">{data ? <Members members={data.users} /> : missing}</TabPanel>
      <TabPanel id="topics">
        {data ? <Topics hub={hub} results={results} posts={data.posts} /> : missing}
      </TabPanel>
    </Tabs>
  );
}

interface MissingProps {
  isError: boolean;
  isFetching: boolean;
  onRetry: () => unknown;
}

function Missing({ isError, isFetching, onRetry }: MissingProps) {
  const { t } = useTranslation();
  if (!isError) return <PostListSkeleton label={t("community.community.loadingFeed")} />;
  return (
    <LoadFailure message={t("community.community.feedError")} onRetry={onRetry} isRetrying={isFetching} />
  );
}

function Topics({ hub, results, posts }: ResultsViewProps & { posts: CommunityPost[] }) {
  const { t } = useTranslation();
  if (posts.length > 0)
    return (
      <PostList
        name={results}
        posts={posts}
        kind={CARD_KINDS.result}
        onHashtag={(tag) => openHashtag(hub, tag)}
      />
    );
  return (
    <p className="notice">
      <MessagesSquare className="icon" />
      {t("community.community.noTopicsFound")}
    </p>
  );
}

function Members({ members }: { members: CommunitySearchUser[] }) {
  const { t } = useTranslation();
  if (members.length === 0)
    return (
      <p className="notice">
        <UserRound className="icon" />
        {t("community.community.noUsersFound")}
      </p>
    );
  return (
    <ul className="feed">
      {members.map(({ user_id, username, email, avatar_url }) => (
        <li key={user_id} className="community__member">
          <Link to={memberPath(user_id)}>
            <Avatar url={avatar_url} name={username} alt="" />
            <span>
              <bdi>{username}</bdi>
              {email && <small>{email}</small>}
            </span>
          </Link>
        </li>
      ))}
    </ul>
  );
}
