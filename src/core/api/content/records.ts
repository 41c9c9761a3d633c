/*
 * Describes the content answers as checks. Both the latest lists and the paged list are built from
 * contentPost, so a field changed there changes in each of them.
 */
import { listOf, maybeText, recordOf, textOrFigure } from "../answer";
import type { ContentPost, ContentPostPage, LatestContent } from "./types";

export const contentPost = recordOf<ContentPost>({
  id: textOrFigure,
  title: "",
  short_description: "",
  full_content: "",
  insight: maybeText,
  what_it_means: maybeText,
  instrument_name: maybeText,
  instrument_category: maybeText,
  bias: maybeText,
  generated_at: "",
});

export const latestContent = recordOf<LatestContent>({
  market_news: listOf(contentPost),
  technical_analysis: listOf(contentPost),
  trading_skills_tips: listOf(contentPost),
});

export const contentPostPage = recordOf<ContentPostPage>({ items: listOf(contentPost), total_pages: 0 });
