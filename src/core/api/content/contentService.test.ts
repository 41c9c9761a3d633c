/*
 * Checks the link that getPostsByType builds: without a query the path stays bare, page 0 is kept,
 * and an empty instrument is left out.
 */
import { expect, test } from "vitest";
import { requestsOf } from "../../../testing/sentRequests";
import { ContentService } from "./contentService";

test.each([
  [undefined, "GET /content/posts/MARKET_NEWS"],
  [
    { category: "FOREX" as const, page: 0, size: 9, instrument: "" },
    "GET /content/posts/MARKET_NEWS?page=0&size=9&category=FOREX",
  ],
])("posts narrowed by %o", async (query, expected) => {
  const sent = await requestsOf((http) => new ContentService(http).getPostsByType("MARKET_NEWS", query));
  expect(sent).toEqual([expected]);
});
