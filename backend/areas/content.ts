/*
 * Composes market articles from word lists and serves them with a fixed set of trading tips. One
 * seeded step writes the articles for each type by picking an instrument, a mood and a reason and
 * filling them into templates. The endpoints only slice and filter these lists, whose order is
 * from newest to oldest. Tips are put together on each request instead.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type {
  ContentPost,
  ContentPostType,
  InstrumentCategory,
  MarketBias,
} from "../../src/core/api/content/types";
import { HOUR, now } from "../clock";
import { endpoint, wholeNumber } from "../endpoint";
import { found } from "../errors";
import { seeded } from "../world";

/**
 * The third entry is written to stand in the middle of a sentence; capital raises its first letter
 * where it opens one.
 */
const INSTRUMENTS: [name: string, category: InstrumentCategory, what: string][] = [
  ["EUR/USD", "FOREX", "the euro"],
  ["GBP/USD", "FOREX", "the pound"],
  ["USD/JPY", "FOREX", "the dollar"],
  ["BTCUSD", "CRYPTO", "bitcoin"],
  ["ETHUSD", "CRYPTO", "ether"],
  ["XAUUSD", "COMMODITIES", "gold"],
  ["US Oil", "COMMODITIES", "crude oil"],
  ["NAS100", "INDICES", "the technology index"],
  ["DAX", "INDICES", "the German index"],
];

/**
 * The fields of an entry are used together in one article, so verb, story and meaning have to
 * agree with the bias.
 */
const MOODS: { bias: MarketBias; verb: string; story: string; meaning: string }[] = [
  {
    bias: "BULLISH",
    verb: "climbs",
    story:
      "Buyers took over soon after the opening and have not let go since. Each dip was bought a little higher than the one before.",
    meaning: "Dips towards the morning's low may find buyers again.",
  },
  {
    bias: "BEARISH",
    verb: "slips",
    story:
      "An early rise was sold within the hour, and the afternoon brought new lows. Volume grew on the way down.",
    meaning: "Rallies are likely to be sold until the price closes above yesterday's high.",
  },
  {
    bias: "NEUTRAL",
    verb: "waits",
    story:
      "The price spent the day between two narrow bounds. Neither side wants to commit before the figures.",
    meaning: "A breakout needs volume behind it; without that, expect a return to the middle.",
  },
];

const REASONS = [
  "ahead of the central bank's decision",
  "after surprising employment figures",
  "as investors look for safety",
  "while volumes stay thin",
  "on talk of new tariffs & quotas",
  "as the quarter draws to its end",
];

const TIPS: [title: string, text: string, insight: string][] = [
  [
    "Decide the exit first",
    "Write down where you will be wrong before you open a position.",
    "A stop is a plan, not a punishment.",
  ],
  [
    "Two losses, one break",
    "After two losing trades in a row, the third is rarely about the market.",
    "Distance is cheaper than revenge.",
  ],
  [
    "Size follows the stop",
    "Choose the distance of the stop, then the size that keeps the loss below one per cent.",
    "Risk is set by size, not by hope.",
  ],
  [
    "Know the calendar",
    "Spreads widen minutes before big figures. Check the day's releases before the first trade.",
    "",
  ],
];

/**
 * Each template is called with all three words, though two of them ignore the reason. A market
 * headline reads "DAX slips as investors look for safety".
 */
const TITLES: Record<ContentPostType, (name: string, verb: string, reason: string) => string> = {
  MARKET_NEWS: (name, verb, reason) => `${name} ${verb} ${reason}`,
  INSTRUMENT_NEWS: (name, verb) => `${name} ${verb}: what to know today`,
  TECHNICAL_ANALYSIS: (name, verb) => `${name} ${verb} at a level that matters`,
};

const posts = seeded("market content", (random) => {
  // The index sets the age: index * 3.4 hours plus a random 0 to 3. Index 0 is at most 3 hours old
  // and index 1 at least 3.4, so the ranges never overlap and each list stays sorted without a
  // sort.
  const write = (type: ContentPostType, index: number): ContentPost => {
    const [name, category, what] = random.pick(INSTRUMENTS);
    const { bias, verb, story, meaning } = random.pick(MOODS);
    const reason = random.pick(REASONS);
    // Some fields are left open now and then: about one article in ten has no insight, one in ten
    // no bias and one in twenty no category. One in ten is filed under "GENERAL" although its
    // title names an instrument, so a filter by that instrument does not find it.
    return {
      id: `${type.toLowerCase()}-${index}`,
      title: TITLES[type](name, verb, reason),
      short_description: `${capital(what)} ${verb} ${reason}.`,
      full_content: `# ${name} today\n${story}\nThe move came **${reason}**.\n\n## Levels to watch\nThe **first** lies at yesterday's close, the **second** <1 % above it.\n\n### Next\nThe week's figures are due tomorrow.`,
      insight: random.chance(0.9) ? `Most of the move in ${what} happened within one hour.` : null,
      what_it_means: meaning,
      instrument_name: random.chance(0.9) ? name : "GENERAL",
      instrument_category: random.chance(0.95) ? category : null,
      bias: random.chance(0.9) ? bias : null,
      generated_at: new Date(now() - (index * 3.4 + random.number(0, 3)) * HOUR).toISOString(),
    };
  };
  const pages = (type: ContentPostType, count: number) =>
    Array.from({ length: count }, (_, index) => write(type, index));
  return {
    MARKET_NEWS: pages("MARKET_NEWS", 31),
    INSTRUMENT_NEWS: pages("INSTRUMENT_NEWS", 14),
    TECHNICAL_ANALYSIS: pages("TECHNICAL_ANALYSIS", 40),
  };
});

/**
 * Dated against the clock at each call, one day apart, so the first tip is always from this
 * moment.
 */
const tips = (): ContentPost[] =>
  TIPS.map(([title, text, insight], index) => ({
    id: `tip-${index}`,
    title,
    short_description: text,
    full_content: `${text}\n\n${insight}`,
    insight,
    generated_at: new Date(now() - index * 24 * HOUR).toISOString(),
  }));

const type = z.enum(["MARKET_NEWS", "INSTRUMENT_NEWS", "TECHNICAL_ANALYSIS"]);

/** Market news, analysis and trading tips. */
export default function content(app: FastifyInstance): void {
  // Taking the first six gives the latest six, because the lists begin with the newest.
  endpoint(app, "GET content/latest", {}, () => ({
    market_news: posts().MARKET_NEWS.slice(0, 6),
    technical_analysis: posts().TECHNICAL_ANALYSIS.slice(0, 6),
    trading_skills_tips: tips(),
  }));
  endpoint(
    app,
    "GET content/posts/:type",
    {
      query: z.strictObject({
        page: wholeNumber.default(0),
        size: wholeNumber.default(9),
        category: z.enum(["FOREX", "CRYPTO", "COMMODITIES", "INDICES"]).optional(),
        instrument: z.string().optional(),
      }),
    },
    ({ params, query: { page, size, category, instrument } }) => {
      // An unknown type parses to undefined, so it is reported as missing content and not as a
      // malformed request.
      const key = found(type.safeParse(params.type).data, "Type of content");
      // Both filters are exact and combine. Articles whose category is null drop out as soon as
      // any category is asked for.
      const chosen = posts()[key].filter(
        (post) =>
          (!category || post.instrument_category === category) &&
          (!instrument || post.instrument_name === instrument),
      );
      // Pages count from 0. The 31 market articles at size 9 make ceil(3.44) = 4 pages, and page 3
      // holds the last four; a page past the end is empty.
      return {
        items: chosen.slice(page * size, (page + 1) * size),
        total_pages: Math.ceil(chosen.length / size),
      };
    },
  );
}

function capital(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}
