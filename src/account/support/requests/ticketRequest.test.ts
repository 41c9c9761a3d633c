/*
 * Checks that a search and its filters become a request that holds only what has a value, plus the
 * order.
 */
import { expect, test } from "vitest";
import { ticketRequest } from "./ticketRequest";

test.each([
  ["", {}, true, { sortOrder: "desc" }],
  ["   ", { categories: [], statuses: undefined }, false, { sortOrder: "asc" }],
  [" bank ", {}, true, { category: "bank", sortOrder: "desc" }],
  [
    "",
    { lastUpdateTo: "2026-12-02", createdAtFrom: "2026-11-01", statuses: ["Open"], other: "x" },
    true,
    { statuses: ["Open"], createdAtFrom: "2026-11-01", lastUpdateTo: "2026-12-02", sortOrder: "desc" },
  ],
])("searching %j with %j", (search, filters, isDescending, request) => {
  // Comparing the JSON text also pins the order of the keys, which `toEqual` would ignore.
  expect(JSON.stringify(ticketRequest(search, filters, isDescending))).toBe(JSON.stringify(request));
});
