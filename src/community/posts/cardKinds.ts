import type { CommunityPostType } from "../../core/api/community/types";

/** How a card differs from place to place. */
export interface CardKind {
  hasFollow: boolean;
  hasShare: boolean;
  /** Reporting, blocking and deleting stand in the menu beside the links. */
  hasFullMenu: boolean;
  /** The kinds of post that show the post they carry. */
  embeds: readonly CommunityPostType[];
  /** A quote shows its own words above the post that it carries. */
  showsQuoteText: boolean;
  /** A quote whose post is gone says so; otherwise its own words are all. */
  quotesSayGone: boolean;
  hasHashtags: boolean;
  hasEmbeddedHashtags: boolean;
  hasEmbeddedTitle: boolean;
  /** Several pictures stand in a grid of their own, or in a plain row. */
  pictures: "grid" | "row";
  thread: "always" | "when commented" | "never";
}

const feed: CardKind = {
  hasFollow: true,
  hasShare: true,
  hasFullMenu: true,
  embeds: ["REPOST", "QUOTE"],
  showsQuoteText: false,
  quotesSayGone: true,
  hasHashtags: true,
  hasEmbeddedHashtags: true,
  hasEmbeddedTitle: true,
  pictures: "grid",
  thread: "when commented",
};

const memberPost: CardKind = {
  ...feed,
  hasFollow: false,
  hasShare: false,
  embeds: ["REPOST"],
  hasHashtags: false,
  hasEmbeddedTitle: false,
  pictures: "row",
};

export const CARD_KINDS = {
  /** In the hub's feeds */
  feed,
  /** In search and hashtag results */
  result: { ...feed, hasFollow: false, hasFullMenu: false, thread: "never" },
  /** On a member's page, under posts and under comments */
  memberPost,
  memberComment: {
    ...memberPost,
    hasFullMenu: false,
    embeds: ["REPOST", "QUOTE"],
    showsQuoteText: true,
    thread: "always",
  },
  /** On its own page */
  topic: {
    ...feed,
    showsQuoteText: true,
    quotesSayGone: false,
    hasEmbeddedTitle: false,
    hasEmbeddedHashtags: false,
  },
} satisfies Record<string, CardKind>;
