import type { UseQueryResult } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import type { PostList as Posts } from "../../core/api/community/communityQueries";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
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
  const { data, isError, isFetching, refetch } = list;
  if (data?.posts.length)
    return <PostList name={name} posts={data.posts} kind={kind} onHashtag={onHashtag} />;
  if (isError)
    return (
      <LoadFailure message={t("community.community.feedError")} onRetry={refetch} isRetrying={isFetching} />
    );
  if (isFetching) return <PostListSkeleton label={t("community.profile.loading")} />;
  return <p className="notice">{emptyText}</p>;
}
