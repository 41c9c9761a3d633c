/*
 * Checks how the trading arena opens in two settings: from a browser, in a tab of its own, and in
 * the phone app, in a frame on the client's arena page. The tests stage the back end's answers
 * first, then press what leads to the arena, and judge by the address, by the text inside the
 * arena and by the requests that were recorded.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

test.describe("in the browser", () => {
  // The wait for the popup starts before the click and is awaited after it, since the tab may open
  // before a later wait would listen.
  const goToArena = async (page: Page) => {
    const opened = page.waitForEvent("popup");
    await page.getByRole("button", { name: "Go to arena" }).first().click();
    return opened;
  };

  test("the arena opens signed in, in a tab without a hold on the client", async ({ page, backEnd }) => {
    await openSignedIn(page);
    const arena = await goToArena(page);
    await expect(arena.locator("body")).toContainText("demo@quellors.example (relay token)");
    // With an opener the new tab could steer the client's own tab to another address.
    expect(await arena.evaluate(() => window.opener)).toBeNull();
    await arena.close();

    // Without a relay token the arena still opens, only with no query in its address; the pattern
    // allows no question mark.
    await backEnd.command("answer", { path: "/api/auth/create-relay", status: 401 });
    const plain = await goToArena(page);
    await plain.waitForURL(/\/arena\/[^?]+$/);
    await plain.close();

    // The answer takes 20 seconds but the tab must reach the arena within 10, so this passes only
    // if the client stops waiting for the token.
    await backEnd.command("answer", { path: "/api/auth/create-relay", delay: 20_000 });
    const slow = await goToArena(page);
    // Meanwhile the client stays free to use.
    await page.getByRole("link", { name: "Battle History" }).click();
    await expect(page).toHaveURL("/battles/history", { timeout: 2000 });
    await slow.waitForURL(/\/arena\/[^?]+$/, { timeout: 10_000 });
  });
});

test.describe("on the phone", () => {
  test.use({ phone: { platform: "android", biometrics: "none", push: "granted" }, phoneApp: true });

  // Signing in comes first because openArena reads the token that it leaves in the page's storage.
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
    // The arena names the kind of token it was given: the app's own here, a relay token in the
    // browser.
    await expect(arena.locator("body")).toContainText("demo@quellors.example (token)");

    await arena.getByRole("button", { name: "Missions", exact: true }).click();
    await expect(page).toHaveURL("/battles");
  });

  test("messages from elsewhere are not obeyed", async ({ page, backEnd }) => {
    await openArena(page, "/arena/tour");
    const frame = page.locator("iframe");
    await expect(frame.contentFrame().getByRole("button", { name: "Help" })).toBeVisible();

    // Another window of the platform.
    const opened = page.waitForEvent("popup");
    // A window opened this way keeps its opener, which the next step needs to post its message to
    // the client.
    await page.evaluate((url) => void window.open(url), `${backEnd.origin}/trade/arena/tour`);
    await (await opened).evaluate(() => window.opener.postMessage({ type: "NAVIGATE_BACK" }, "*"));
    // Another page in the frame.
    await frame.evaluate((element: HTMLIFrameElement) => {
      element.srcdoc = `<script>parent.postMessage({ type: "NAVIGATE_BACK" }, "*")</script>Elsewhere`;
    });
    await expect(frame.contentFrame().getByText("Elsewhere")).toBeVisible();
    // Something that must not happen cannot be awaited, so a wrongful navigation gets 300 ms to
    // show itself.
    await page.waitForTimeout(300);
    await expect(page).toHaveURL(/\/arena\?/);
  });

  test("the practice battle is joined and opened; from then on its page is, too", async ({
    page,
    backEnd,
  }) => {
    // Locators search anew at each use, so this one still finds the card after the way to the
    // arena and back.
    const practice = page.getByRole("article").filter({ hasText: "Practice" });
    const learnMore = practice.getByRole("button", { name: "Learn more" });
    // It may be sent back before anybody can look at the address.
    await Promise.all([page.waitForURL(/battles\/./), learnMore.click()]);
    await expect(page).toHaveURL("/battles");
    await practice.getByRole("button", { name: "Join", exact: true }).click();
    await expect(page.frameLocator("iframe").locator("body")).toContainText("demo@quellors.example (token)");
    // The array must match in length too, so joining sends exactly one invitation request.
    expect(await backEnd.requests("/api/battles/invitation")).toMatchObject([
      { method: "POST", status: 200 },
    ]);
    await page.frameLocator("iframe").getByRole("button", { name: "Back", exact: true }).click();
    await expect(page).toHaveURL("/battles");
    await expect(practice.getByRole("button", { name: "Go to arena" })).toBeVisible();
    await learnMore.click();
    await expect(page.getByRole("heading", { name: "Ranking" })).toBeVisible();
  });

  test("the arena's tab opens the tour rather than start a bought mission", async ({ page, backEnd }) => {
    // With no battles to open, the purchased mission is the only thing that the tab could start by
    // mistake.
    await backEnd.command("answer", { path: "/api/battles", body: { content: [] }, times: 9 });
    const bought = { id: "a1", mission_id: "m1", status: "PURCHASED" };
    await backEnd.command("answer", { path: "/api/missions/active", body: [bought], times: 9 });
    await page.getByRole("button", { name: "Arena", exact: true }).click();
    await expect(page).toHaveURL(/path=%2Farena%2Ftour/);
    expect(await backEnd.requests("/api/missions/start")).toEqual([]);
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
    // Each path abuses plain joining to an origin: the first lengthens the host name, the second
    // turns the host into a user name before the @, and the third is a whole address by itself.
    for (const path of [".evil.example/arena", "@evil.example/", "https://evil.example/"]) {
      await openArena(page, path);
      await expect(page).toHaveURL("/battles");
    }
    expect([...hosts]).toEqual(["localhost"]);
  });
});
