import { listOf, optional, recordOf, required, text } from "../answer";
import type { ContentPost, ContentPostPage, InstrumentCategory, LatestContent, MarketBias } from "./types";

export const contentPost = recordOf<ContentPost>({
  id: required,
  title: "",
  short_description: "",
  full_content: "",
  instrument_name: optional(text),
  instrument_category: optional(text<InstrumentCategory>),
  bias: optional(text<MarketBias>),
  generated_at: "",
});

export const latestContent = recordOf<LatestContent>({
  market_news: listOf(contentPost),
  technical_analysis: listOf(contentPost),
  trading_skills_tips: listOf(contentPost),
});

export const contentPostPage = recordOf<ContentPostPage>({ items: listOf(contentPost), total_pages: 0 });
