/*
 * Binds the general MemberPosts view to the hub. The chosen tab lives in the hub store, not in the
 * component, and a pressed hashtag replaces the feed with its results through openHashtag.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { MemberPosts } from "../member/MemberPosts";
import { CARD_KINDS } from "../posts/cardKinds";
import { type HubStore, openHashtag, useHub } from "./hubState";

interface MyTopicsProps {
  hub: HubStore;
  userId: string;
  /**
   * Handed on as it is to the first tab; the commented topics are found from userId.
   */
  posts: ReactNode;
}

/** The signed-in member's own topics, and those that they have commented on. */
export function MyTopics({ hub, userId, posts }: MyTopicsProps) {
  const { t } = useTranslation();
  return (
    <MemberPosts
      label={t("community.community.myTopics")}
      tab={useHub(hub, (state) => state.myTopicsTab)}
      onTab={(myTopicsTab) => hub.setState({ myTopicsTab })}
      posts={posts}
      userId={userId}
      kind={CARD_KINDS.feed}
      onHashtag={(tag) => openHashtag(hub, tag)}
    />
  );
}
