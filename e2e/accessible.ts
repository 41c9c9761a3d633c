import { AxeBuilder } from "@axe-core/playwright";
import { expect, type Page } from "@playwright/test";

export async function expectAccessible(page: Page) {
  const check = new AxeBuilder({ page })
    // Announcements linger for seconds after the button that they name has left with its page.
    .exclude("[data-live-announcer]")
    .options({ resultTypes: ["violations"] })
    // In a quarter of the time, for it leaves out framed pages of other origins, which are not the client's.
    .setLegacyMode();
  const { violations } = await check.analyze();
  const serious = violations.filter(({ impact }) => impact === "serious" || impact === "critical");
  expect(serious.map(({ id, nodes }) => [id, nodes.map(({ html }) => html)])).toEqual([]);
}
