/*
 * Pins the gaps, both ends and an empty total, which still offers page 1.
 */
import { expect, test } from "vitest";
import { pageNumbers } from "./pageNumbers";

test.each([
  [5, 10, "1 ... 3 4 5 6 7 ... 10"],
  [1, 4, "1 2 3 4"],
  [10, 10, "1 ... 8 9 10"],
  [1, 1, "1"],
  [1, 0, "1"],
])("page %d of %d offers %s", (current, total, pages) => {
  expect(pageNumbers(current, total).join(" ")).toBe(pages);
});
