/*
 * Checks that chosen days become exact moments and that name and sorting join the request.
 */
import { expect, test } from "vitest";
import { DEFAULT_HISTORY_FILTERS } from "./historyOptions";
import { type HistorySort, historyRequest } from "./historyRequest";

const newestFirst: HistorySort = { field: "sortDate", order: "desc" };

test("a range of days covers its last day", () => {
  // The expected moments are built from local date parts, so the test holds in whatever time zone
  // it runs.
  const days = { ...DEFAULT_HISTORY_FILTERS, startDateFrom: "2026-03-02", startDateTo: "2026-03-04" };
  expect(historyRequest(days, "gold", newestFirst)).toMatchObject({
    startDateFrom: new Date(2026, 2, 2).toISOString(),
    startDateTo: new Date(2026, 2, 4, 23, 59, 59, 999).toISOString(),
    battleName: "gold",
    sortDate: "desc",
  });
});
