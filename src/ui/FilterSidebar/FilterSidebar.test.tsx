/*
 * Drives the sidebar through its visible buttons and number boxes, with a small owner that holds
 * the applied filters as a real page would. Each test starts from a fresh render with no filters
 * applied.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { beforeEach, expect, test } from "vitest";
import "../../i18n/translator";
import { FilterSidebar } from "./FilterSidebar";
import type { FilterConfig, FilterValues } from "./filterConfig";

const CONFIG: FilterConfig = {
  sections: [
    {
      id: "marketTypes",
      title: "marketType",
      type: "checkbox-grid",
      options: ["all", "FOREX", "CRYPTO"].map((value) => ({ value, label: value })),
    },
    { id: "entryFee", title: "entryFee", type: "range", range: { min: 10, max: 10000, step: 50, unit: "$" } },
  ],
  defaultValues: { entryFeeFrom: 10, entryFeeTo: 10000 },
};

/**
 * Written on each render of `Owner`, so a test can read what was handed over last.
 */
let applied: FilterValues;

function Owner() {
  const [filters, setFilters] = useState<FilterValues>({});
  applied = filters;
  return (
    <FilterSidebar
      isOpen
      onClose={() => {}}
      filters={filters}
      onFiltersChange={setFilters}
      onApplyFilters={() => {}}
      onClearFilters={() => setFilters({})}
      // A new object each time, as from a function of the translator.
      config={{ ...CONFIG, defaultValues: { ...CONFIG.defaultValues } }}
    />
  );
}

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Gives the attribute's text, so compare with "true" or "false" and not with a boolean.
 */
const isTicked = (name: string) => screen.getByRole("button", { name }).getAttribute("aria-pressed");

beforeEach(() => {
  render(<Owner />);
});

test("hands the ticked choices over on Apply only", async () => {
  await press("FOREX");
  await press("CRYPTO");
  expect(applied).toEqual({});
  await press("Apply");
  // The range was never touched, yet its bounds appear: the working copy starts from the defaults
  // with the applied filters laid over them.
  expect(applied).toEqual({ marketTypes: ["FOREX", "CRYPTO"], entryFeeFrom: 10, entryFeeTo: 10000 });
  await press("all");
  await press("Apply");
  expect(applied.marketTypes).toBeUndefined();
});

test("unticking the last choice ticks all again", async () => {
  await press("FOREX");
  expect(isTicked("all")).toBe("false");
  await press("FOREX");
  expect(isTicked("all")).toBe("true");
});

test("settles a typed number when its box is left", async () => {
  const to = screen.getByRole("spinbutton", { name: /Max/ });
  await userEvent.clear(to);
  await userEvent.type(to, "300");
  const from = screen.getByRole("spinbutton", { name: /Min/ });
  await userEvent.clear(from);
  await userEvent.type(from, "500");
  await press("Apply");
  // The minimum of 500 lies above the maximum of 300, so it settles at 300 when the press on
  // "Apply" takes the focus away.
  expect(applied).toMatchObject({ entryFeeFrom: 300, entryFeeTo: 300 });
});

test("clearing drops edits that were never applied", async () => {
  await press("FOREX");
  await press("Clear all filters");
  // The applied filters were empty before and after, so the change must come from the panel
  // resetting its working copy.
  expect(isTicked("all")).toBe("true");
});
