import type { UseQueryResult } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import type { PostList as Posts } from "../../core/api/community/communityQueries";
import { Answer } from "../../ui/Answer/Answer";
import type { CardKind } from "./cardKinds";
import { PostList, PostListSkeleton } from "./PostList";

interface LoadedPostsProps {
  /** As in PostList. */
  name: string;
  list: UseQueryResult<Posts>;
  kind: CardKind;
  /** Said when there are none. */
  emptyText: string;
  onHashtag?: (tag: string) => void;
}

/** Posts, or what stands in their place while they load, when that failed and when there are none. */
export function LoadedPosts({ name, list, kind, emptyText, onHashtag }: LoadedPostsProps) {
  const { t } = useTranslation();
  return (
    <Answer
      of={{ ...list, data: list.data?.posts }}
      waiting={<PostListSkeleton label={t("community.profile.loading")} />}
      failure={t("community.community.feedError")}
      empty={<p className="notice">{emptyText}</p>}
    >
      {(posts) => <PostList name={name} posts={posts} kind={kind} onHashtag={onHashtag} />}
    </Answer>
  );
}
