import { useQuery } from "@tanstack/react-query";
import { contentService } from "./contentService";
import type { ContentPostType, InstrumentCategory } from "./types";

const CONTENT_PAGE_SIZE = 9;

/** Who comes back sees the posts of before at once, while newer ones are asked for. */
const EACH_VISIT = { staleTime: 0, retry: false };

interface PageOfPosts {
  language: string;
  type: ContentPostType;
  category?: InstrumentCategory;
  /** Counted from 0. */
  page: number;
}

const contentKeys = {
  latest: (language: string) => ["content", "latest", language],
  page: ({ language, type, category, page }: PageOfPosts) => ["content", type, language, category, page],
};

/** The latest posts of each kind. */
export function useLatestPosts(language: string) {
  return useQuery({
    ...EACH_VISIT,
    queryKey: contentKeys.latest(language),
    queryFn: () => contentService.getLatestPosts(),
  });
}

export function usePosts(asked: PageOfPosts) {
  const { type, category, page } = asked;
  const queryKey = contentKeys.page(asked);
  return useQuery({
    ...EACH_VISIT,
    queryKey,
    queryFn: () => contentService.getPostsByType(type, { page, size: CONTENT_PAGE_SIZE, category }),
    // A page's neighbour tells how many there are, until the page itself does.
    placeholderData: (before, query) =>
      query?.queryKey.slice(0, -1).join() === queryKey.slice(0, -1).join() ? before : undefined,
  });
}
