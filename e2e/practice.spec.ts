/*
 * Follows the practice page from the list of scenarios into the arena, which opens in a tab of its
 * own. Most tests share a `beforeEach` that opens the page signed in. The one about a failing load
 * stands outside that group because its prepared answers have to exist before the page first asks,
 * and the phone app's test because it needs another setting. The requests recorded by the back end
 * show what was sent, in which order and how often.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const PRACTICE = "/training-camp/practice";
const API = "/api/training";

/**
 * Chooses a scenario and returns the tab that it opens. The wait for the popup begins before the
 * click, so that a fast one is not missed.
 */
async function startScenario(page: Page) {
  await page.getByRole("button", { name: /Small Is Enough/ }).click();
  const opened = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Try Again" }).click();
  return opened;
}

test.describe("in the browser", () => {
  test.beforeEach(({ page }) => openSignedIn(page, PRACTICE));

  test("a scenario is started in its arena and can be resumed", async ({ page, backEnd }) => {
    const arena = await startScenario(page);
    await arena.waitForURL(/\/arena\/P\w+\?mode=training&skill=beginner&scenario=beginner-4/);
    const sent = (await backEnd.requests(API)).filter(({ method }) => method === "POST");
    // Joining has to come before starting. `toMatchObject` also compares the array's length, so a
    // further POST would fail here, while additional fields in a request are ignored.
    expect(sent).toMatchObject([
      { path: `${API}/join`, body: { skill_level: "BEGINNER" } },
      { path: `${API}/scenarios/beginner-4/start`, body: {} },
    ]);

    // With one scenario running, another cannot be begun. The running one can be resumed, and
    // leads to the same kind of address.
    await expect(page.getByRole("button", { name: "Complete current scenario first" })).toBeDisabled();
    const resumed = page.waitForEvent("popup");
    await page.getByRole("button", { name: "Resume" }).click();
    await (await resumed).waitForURL(/\/arena\/P\w+\?mode=training&skill=beginner&scenario=beginner-4/);
  });

  test("a refused start says so and leaves no tab behind", async ({ page, backEnd }) => {
    // The delay lets the tab open and the test begin listening for its closing before the refusal
    // arrives.
    await backEnd.command("answer", { path: `${API}/join`, status: 400, delay: 300 });
    const arena = await startScenario(page);
    await arena.waitForEvent("close");
    await expect(page.getByRole("alert")).toHaveText("Failed to join training. Please try again.");
    // A refused join ends the matter: the start is never requested.
    expect(await backEnd.requests(`${API}/scenarios/beginner-4/start`)).toEqual([]);

    // The refusal of the join is used up by now, so this attempt gets as far as the start, and
    // fails there with a message of its own.
    await backEnd.command("answer", { path: `${API}/scenarios/*/start`, status: 400, delay: 300 });
    const second = page.waitForEvent("popup");
    await page.getByRole("button", { name: "Try Again" }).click();
    await (await second).waitForEvent("close");
    await expect(page.getByRole("alert")).toHaveText("Failed to start scenario. Please try again.");
  });

  test("the scenarios load on each return, the coach's analysis once", async ({ page, backEnd }) => {
    const asked = async (path: string) => (await backEnd.requests(`${API}/scenarios${path}`)).length;
    // Makes the first analysis fail, so that Retry has to fetch it.
    await backEnd.command("answer", { path: `${API}/scenarios/journey-analysis`, status: 500 });
    await page.getByRole("tab", { name: "Progress" }).click();
    await page.getByRole("button", { name: "Retry" }).click();
    await expect(page.getByText("Skill Level")).toBeVisible();

    await page.getByRole("tab", { name: "Train" }).click();
    await expect(page.getByRole("button", { name: /First Steps/ })).toBeVisible();
    await page.getByRole("tab", { name: "Progress" }).click();
    await expect(page.getByText("Skill Level")).toBeVisible();
    // One failed request and one retry: coming back to the tab adds none.
    expect(await asked("/journey-analysis")).toBe(2);
    expect(await asked("/attempts/history")).toBe(1);
    // Once on opening and once on the return to the Train tab.
    expect(await asked("/attempts/active")).toBe(2);
    // The page asks once, the list of scenarios each time.
    expect(await asked("/progression")).toBe(3);
  });

  test("a locked level says what opens it", async ({ page }) => {
    await page.getByRole("button", { name: /Advanced/ }).click();
    await expect(page.getByText("No scenarios available for this level yet.")).toBeVisible();
    await expect(page.getByText(/^Pay \$9\.99 or join \d more battles$/).first()).toBeVisible();
  });
});

test("what fails to load says so and can be asked for again", async ({ page, backEnd }) => {
  // Two answers, because opening the page asks for the progression twice: once for the page itself
  // and once for the list. A single failure would leave one of them loaded.
  await backEnd.command("answer", { path: `${API}/scenarios/progression`, status: 404, times: 2 });
  await openSignedIn(page, PRACTICE);
  const failure = page.getByText("Failed to load scenarios. Please try again.");
  await expect(failure).toBeVisible();
  await page.getByRole("button", { name: "Retry" }).click();
  await expect(page.getByRole("button", { name: /First Steps/ })).toBeVisible();

  await page.getByRole("tab", { name: "History" }).click();
  // Retry mended only the list. The history still shows the failure until it is asked for again
  // itself.
  await expect(failure).toBeVisible();
  await page.getByRole("button", { name: "Try again" }).click();
  await page.getByRole("button", { name: /Small Is Enough/ }).click();
  await expect(page.getByText("Risk Management")).toBeVisible();
});

test.describe("in the phone app", () => {
  test.use({ phoneApp: true });

  test("no level is for sale", async ({ page, backEnd }) => {
    await openSignedIn(page, PRACTICE);
    // The name must state the level's progress in battles, here none of five.
    await page.getByRole("button", { name: /Intermediate.*0\/5 battles/ }).click();
    // A level not yet reached can still be looked into, and doing so sends no request to buy it.
    await expect(page.getByRole("button", { name: /Twice What You Risk/ })).toBeVisible();
    expect(await backEnd.requests(`${API}/purchase`)).toEqual([]);
  });
});
