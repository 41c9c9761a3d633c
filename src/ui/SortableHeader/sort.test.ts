/*
 * Follows `nextSort` from one column to another and through two turns.
 */
import { expect, test } from "vitest";
import { nextSort, type Sort } from "./sort";

test("another column begins with its highest values, the same one turns round", () => {
  // Already descending: if `nextSort` ignored the field, the first step would give "asc".
  const newestFirst: Sort<"date" | "result"> = { field: "date", order: "desc" };
  const byResult = nextSort(newestFirst, "result");
  expect(byResult).toEqual({ field: "result", order: "desc" });
  expect(nextSort(byResult, "result").order).toBe("asc");
  expect(nextSort(nextSort(byResult, "result"), "result").order).toBe("desc");
});
