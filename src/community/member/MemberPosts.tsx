/*
 * Shows two tabs, a member's posts and the topics that they commented on. The parent supplies the
 * first as a finished element and holds the chosen tab; the second is loaded here from the user
 * id. The remaining props pass untouched through MemberPosts to CommentedPosts.
 */
import { useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { commentedPostsQuery } from "../../core/api/community/communityQueries";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import type { CardKind } from "../posts/cardKinds";
import { LoadedPosts } from "../posts/LoadedPosts";
import "./MemberPosts.css";

export type MemberPostsTab = "posts" | "comments";

/**
 * What the comments tab needs. MemberPosts takes the same props and spreads them on, so one added
 * here reaches the list without further wiring.
 */
interface CommentedPostsProps {
  userId: string;
  kind: CardKind;
  onHashtag?: (tag: string) => void;
}

interface MemberPostsProps extends CommentedPostsProps {
  /** Whose posts they are, for screen readers. */
  label: string;
  /**
   * Nothing here remembers the tab: unless the parent answers onTab with a new value, the old one
   * stays selected.
   */
  tab: MemberPostsTab;
  onTab: (tab: MemberPostsTab) => void;
  posts: ReactNode;
}

/** What a member has written, and the topics that they have commented on. */
export function MemberPosts({ label, tab, onTab, posts, ...commented }: MemberPostsProps) {
  const { t } = useTranslation();
  return (
    <Tabs className="member-posts" selectedKey={tab} onSelectionChange={onTab}>
      <TabList aria-label={label}>
        <Tab id="posts">{t("community.profile.posts")}</Tab>
        <Tab id="comments">{t("community.profile.comments")}</Tab>
      </TabList>
      <TabPanel id="posts">{posts}</TabPanel>
      <TabPanel id="comments">
        <CommentedPosts {...commented} />
      </TabPanel>
    </Tabs>
  );
}

/**
 * The query sits in this component and not in MemberPosts, so it starts only once the content of
 * the comments tab is mounted.
 */
function CommentedPosts({ userId, ...rest }: CommentedPostsProps) {
  const { t } = useTranslation();
  const list = useQuery(commentedPostsQuery(userId));
  return <LoadedPosts {...rest} name="comments" list={list} emptyText={t("community.profile.noComments")} />;
}
