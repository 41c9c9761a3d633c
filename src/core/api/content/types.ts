/**
 * Names the shapes of content answers and the words used to ask for them. A post type goes into
 * the request's path and a category into its query, so their spelling is part of the address. Both
 * the latest lists and a page hold the same kind of post.
 */
export type ContentPostType = "TECHNICAL_ANALYSIS" | "MARKET_NEWS" | "INSTRUMENT_NEWS";

export type InstrumentCategory = "FOREX" | "CRYPTO" | "COMMODITIES" | "INDICES";

export type MarketBias = "BULLISH" | "BEARISH" | "NEUTRAL";

export interface ContentPost {
  id: string | number;
  title: string;
  short_description: string;
  /** Text with headings ("#") and bold spans ("**"). */
  full_content: string;
  insight?: string | null;
  what_it_means?: string | null;
  /** "GENERAL" for none. */
  instrument_name?: string | null;
  instrument_category?: InstrumentCategory | null;
  bias?: MarketBias | null;
  generated_at: string;
}

export interface LatestContent {
  market_news: ContentPost[];
  technical_analysis: ContentPost[];
  trading_skills_tips: ContentPost[];
}

export interface ContentPostPage {
  items: ContentPost[];
  total_pages: number;
}
