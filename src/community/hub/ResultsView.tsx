/*
 * Shows the answer to a hashtag or a text search under a heading that names it. ResultsView picks
 * the view by the mode of the results; each view runs its query and hands it to Found, which deals
 * with waiting and failure and passes on only an answer that is there. Topics and Members then
 * draw the lists or a notice that nothing was found. A hashtag pressed within a result goes back
 * to the hub store and so replaces the results shown here.
 */
import { useQuery } from "@tanstack/react-query";
import { MessagesSquare, UserRound } from "lucide-react";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { hashtagQuery, searchQuery } from "../../core/api/community/communityQueries";
import type { CommunityPost, CommunitySearchUser } from "../../core/api/community/types";
import { Answer, type Question } from "../../ui/Answer/Answer";
import { Avatar } from "../../ui/Avatar/Avatar";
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
    // The results object itself is the key, and Topics gives the same object to PostList as its
    // name. The hub store makes a new object for each search, so even the same tag asked for again
    // has no place yet and scrolls to the heading. Where a place is already kept, scrolling here
    // would disturb it.
    if (!page.getState().places.has(results)) heading.current?.scrollIntoView({ block: "nearest" });
  }, [page, results]);

  // The tag is stored without its "#", so that "news" is shown as "#news"; a searched text stands
  // as it was entered.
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

/**
 * Extract narrows the union to the one member with this mode, so the hashtag view can read
 * results.tag and the search view results.text without a check.
 */
interface ResultsProps<Mode extends HubResults["mode"]> {
  hub: HubStore;
  results: Extract<HubResults, { mode: Mode }>;
}

function HashtagResults({ hub, results }: ResultsProps<"hashtag">) {
  return (
    <Found of={useQuery(hashtagQuery(results.tag))}>
      {({ posts }) => <Topics hub={hub} results={results} posts={posts} />}
    </Found>
  );
}

function SearchResults({ hub, results }: ResultsProps<"search">) {
  const { t } = useTranslation();
  // Kept in the hub store, where each new search or hashtag sets it back to "topics".
  const tab = useHub(hub, (state) => state.resultsTab);
  // One query serves both tabs: users and posts come in the same answer, and a change of tab needs
  // no other request.
  const found = useQuery(searchQuery(results.text));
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
      <TabPanel id="users">
        <Found of={found}>{({ users }) => <Members members={users} />}</Found>
      </TabPanel>
      <TabPanel id="topics">
        <Found of={found}>{({ posts }) => <Topics hub={hub} results={results} posts={posts} />}</Found>
      </TabPanel>
    </Tabs>
  );
}

interface FoundProps<Results> {
  of: Question<Results>;
  /**
   * Called with an answer that is neither null nor undefined, so the views need no check of their
   * own.
   */
  children: (results: NonNullable<Results>) => ReactNode;
}

function Found<Results>({ of: found, children }: FoundProps<Results>) {
  const { t } = useTranslation();
  return (
    <Answer
      of={found}
      waiting={<PostListSkeleton label={t("community.community.loadingFeed")} />}
      failure={t("community.community.feedError")}
    >
      {children}
    </Answer>
  );
}

/**
 * Takes the union of both modes, as it needs the results only as the name of the list.
 */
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
