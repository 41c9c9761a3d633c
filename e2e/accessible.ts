import { expect, type Page } from "@playwright/test";
import axe from "axe-core";

declare global {
  interface Window {
    axe: typeof axe;
  }
}

export async function expectAccessible(page: Page) {
  // Its half a megabyte is most of a check's work, so a page gets it once.
  if (!(await page.evaluate(() => "axe" in window))) await page.evaluate(axe.source);
  const serious = await page.evaluate(async () => {
    const { violations } = await window.axe.run(
      // Announcements linger for seconds after the button that they name has left with its page.
      { exclude: ["[data-live-announcer]"] },
      // Framed pages are of other origins, and not the client's.
      { resultTypes: ["violations"], iframes: false },
    );
    return violations
      .filter(({ impact }) => impact === "serious" || impact === "critical")
      .map(({ id, nodes }) => [id, nodes.map(({ html }) => html)]);
  });
  expect(serious).toEqual([]);
}
