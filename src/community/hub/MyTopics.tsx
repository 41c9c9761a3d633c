import { useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { Tab, TabList, TabPanel, Tabs } from "react-aria-components/Tabs";
import { useTranslation } from "react-i18next";
import { commentedPostsQuery } from "../../core/api/community/communityQueries";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { CARD_KINDS } from "../posts/cardKinds";
import { PostList, PostListSkeleton } from "../posts/PostList";
import { type HubState, type HubStore, openHashtag, useHub } from "./hubState";

interface MyTopicsProps {
  hub: HubStore;
  userId: string;
  posts: ReactNode;
}

/** The signed-in member's own topics, and those that they have commented on. */
export function MyTopics({ hub, userId, posts }: MyTopicsProps) {
  const { t } = useTranslation();
  const tab = useHub(hub, (state) => state.myTopicsTab);
  return (
    <Tabs
      className="community__my-topics"
      selectedKey={tab}
      onSelectionChange={(key) => hub.setState({ myTopicsTab: key as HubState["myTopicsTab"] })}
    >
      <TabList className="tabs" aria-label={t("community.community.myTopics")}>
        <Tab id="posts" className="tabs__tab">
          {t("community.profile.posts")}
        </Tab>
        <Tab id="comments" className="tabs__tab">
          {t("community.profile.comments")}
        </Tab>
      </TabList>
      <TabPanel id="posts">{posts}</TabPanel>
      <TabPanel id="comments">
        <CommentedPosts hub={hub} userId={userId} />
      </TabPanel>
    </Tabs>
  );
}

function CommentedPosts({ hub, userId }: Omit<MyTopicsProps, "posts">) {
  const { t } = useTranslation();
  const { data, isError, isFetching, refetch } = useQuery(commentedPostsQuery(userId));
  if (data?.posts.length)
    return <PostList posts={data.posts} kind={CARD_KINDS.feed} onHashtag={(tag) => openHashtag(hub, tag)} />;
  if (isError)
    return (
      <LoadFailure message={t("community.community.feedError")} onRetry={refetch} isRetrying={isFetching} />
    );
  if (isFetching) return <PostListSkeleton label={t("community.profile.loading")} />;
  return <p className="notice">{t("community.profile.noComments")}</p>;
}
