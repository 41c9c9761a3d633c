import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

test.describe("on the phone", () => {
  test.use({ phone: { platform: "android", biometrics: "none", push: "granted" }, phoneApp: true });

  test.beforeEach(({ page }) => openSignedIn(page));

  async function openArena(page: Page, path: string) {
    const token = await page.evaluate(
      () => JSON.parse(localStorage.getItem("phone-shell") ?? "").secure.access_token,
    );
    const query = new URLSearchParams({ path, token });
    await page.goto(`/arena?${query}`);
  }

  test("the framed arena is signed in and is obeyed", async ({ page }) => {
    await openArena(page, "/arena/tour?mode=mission&mission_attempt=42");
    const arena = page.frameLocator("iframe[title='Trading Arena']");
    await expect(arena.locator("body")).toContainText("demo@quellors.example (token)");

    // Neither another origin nor another window of the platform commands the app.
    await page.evaluate(() => window.postMessage({ type: "NAVIGATE_BACK" }, "*"));
    await expect(arena.getByRole("button", { name: "Missions", exact: true })).toBeVisible();
    await expect(page).toHaveURL(/\/arena\?/);

    await arena.getByRole("button", { name: "Missions", exact: true }).click();
    await expect(page).toHaveURL("/battles");
  });

  test("its wishes lead out of the app after a notice", async ({ page }) => {
    await openArena(page, "/arena/tour");
    await page.frameLocator("iframe").getByRole("button", { name: "Join battles" }).click();
    await expect(page).toHaveURL("/battles");
    const website = page.waitForEvent("popup");
    await page
      .getByRole("dialog", { name: "You're leaving the app" })
      .getByRole("button", { name: "Continue" })
      .click();
    await expect((await website).locator("body")).toContainText("Signed in as");
  });

  test("a path that leads elsewhere gets no token", async ({ page }) => {
    const hosts = new Set<string>();
    page.on("request", (request) => hosts.add(new URL(request.url()).hostname));
    for (const path of [".evil.example/arena", "@evil.example/", "https://evil.example/"]) {
      await openArena(page, path);
      await expect(page).toHaveURL("/battles");
    }
    expect([...hosts]).toEqual(["localhost"]);
  });
});
