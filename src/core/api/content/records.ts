import { listOf, recordOf, required } from "../answer";
import type { ContentPost, ContentPostPage, LatestContent } from "./types";

export const contentPost = recordOf<ContentPost>({
  id: required,
  title: "",
  short_description: "",
  full_content: "",
  generated_at: "",
});

export const latestContent = recordOf<LatestContent>({
  market_news: listOf(contentPost),
  technical_analysis: listOf(contentPost),
  trading_skills_tips: listOf(contentPost),
});

export const contentPostPage = recordOf<ContentPostPage>({ items: listOf(contentPost), total_pages: 0 });
