/*
 * Follows a battle's page through its life: closed to outsiders, running, ended, cancelled, or
 * failing to load. Tests look up a seeded battle by name to learn its id and code, open its page
 * signed in, and then change the back end through commands or intercepted requests. What the page
 * shows afterwards is read through a few shared locators for the ranking, its rows and the retry
 * button.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

type BackEnd = { command: (name: string, body?: object) => Promise<unknown>; origin: string };

/**
 * Asks the back end's control address directly, not through the client. An unknown name gives
 * undefined, and the caller's destructuring then throws.
 */
async function battleNamed(
  page: Page,
  backEnd: BackEnd,
  name: string,
): Promise<{ id: string; code: string }> {
  const battles = await (await page.request.get(`${backEnd.origin}/control/battles`)).json();
  return battles.find((battle: { name: string }) => battle.name === name);
}

/**
 * The ranking is recognised as the section that holds a second-level heading, so another such
 * section on the page would make this locator ambiguous.
 */
const ranking = (page: Page) =>
  page.locator("section").filter({ has: page.getByRole("heading", { level: 2 }) });
const rows = (page: Page) => ranking(page).getByRole("list").getByRole("listitem");
const tryAgain = (page: Page) => page.getByRole("button", { name: "Try again" });

test("a battle that others fight is closed until it is over", async ({ page, backEnd }) => {
  const { code } = await battleNamed(page, backEnd, "Index Sprint");
  // Gives the browser a known entry to go back to. Had the closed battle kept its own entry in the
  // history, going back from the lobby would lead to the battle and not here.
  await openSignedIn(page, "/battles/history");
  await page.goto(`/battles/${code}`);
  await expect(page).toHaveURL("/battles");
  await page.goBack();
  await expect(page).toHaveURL("/battles/history");

  await backEnd.command(`battles/${code}/end`);
  await page.goto(`/battles/${code}`);
  await expect(page.getByRole("heading", { name: "Keep Going!" })).toBeVisible();
  await expect(rows(page)).not.toHaveCount(0);
});

test("the end of a battle shows the result and the final ranking by itself, prizes paid later included", async ({
  page,
  backEnd,
}) => {
  const { id, code } = await battleNamed(page, backEnd, "Duel at Dusk");
  await openSignedIn(page, `/battles/${code}`);
  await expect(page.getByRole("timer")).toBeVisible();
  await expect(rows(page)).toHaveCount(2);
  // A mark on the window is lost when the page loads anew. Finding it at the end proves that the
  // result came without a reload.
  await page.evaluate(() => Object.assign(window, { isSameVisit: true }));

  let isPaid = false;
  // The flag is read at each request, so the page sees no metrics until it is flipped, and the
  // real ones from then on.
  await page.route(`**/api/battles/${id}/participant-metrics`, (route) =>
    isPaid ? route.continue() : route.fulfill({ json: [] }),
  );
  await backEnd.command(`battles/${code}/end`);
  await expect(page.getByText("ENDED", { exact: true })).toBeVisible();
  // Before the prizes are known the winner shows zeros. The later $200 can only appear if the page
  // keeps asking after the battle has ended.
  await expect(rows(page).first()).toContainText("+$0+0");
  isPaid = true;
  await expect(rows(page).first()).toContainText("+$200");
  await expect(page.getByRole("timer")).toBeHidden();
  expect(await page.evaluate(() => "isSameVisit" in window)).toBe(true);
});

test("an address with an error explains it once and is left clean", async ({ page, backEnd }) => {
  const { code } = await battleNamed(page, backEnd, "Amsterdam Open");
  await openSignedIn(page);
  // Only the visit below may add an entry. Removing pay at once and error after Ok must replace
  // the address in place, or the length would grow by more than one; x is not the page's own and
  // stays.
  const entries = await page.evaluate(() => history.length);
  await page.goto(`/battles/${code}?pay=1&error=NOPE&x=1`);
  const modal = page.getByRole("dialog", { name: "Something went wrong" });
  await expect(modal).toBeInViewport();
  await expect(page).toHaveURL(`/battles/${code}?error=NOPE&x=1`);
  await modal.getByRole("button", { name: "Ok" }).click();
  await expect(page).toHaveURL(`/battles/${code}?x=1`);

  // Longer than the battle takes to be fetched anew.
  await page.waitForTimeout(6000);
  await expect(modal).toBeHidden();
  expect(await page.evaluate(() => history.length)).toBe(entries + 1);
});

test("a cancelled battle says so and stays out of the history", async ({ page, backEnd }) => {
  const { code } = await battleNamed(page, backEnd, "Nobody Came");
  await openSignedIn(page, "/battles/history");
  await page.goto(`/battles/${code}`);
  await expect(page.getByRole("dialog")).toContainText("battle has been cancelled");
  await page.getByRole("button", { name: "Ok" }).click();
  await page.goBack();
  await expect(page).toHaveURL("/battles/history");
});

test("the ranking moves by a press only, once in 20 seconds", async ({ page, backEnd }) => {
  const { id, code } = await battleNamed(page, backEnd, "Duel at Dusk");
  const path = `/api/battles/${id}/participant-metrics`;
  // Stages the next ranking. Each name serves as both id and username, so the rows can be told
  // apart by their text.
  const answer = (...figures: [name: string, equity: number, closedPnl: number][]) =>
    backEnd.command("answer", {
      path,
      body: figures.map(([pzqUserId, equity, closedPnl]) => ({
        pzqUserId,
        equity,
        closedPnl,
        openPnl: 0,
        userInfo: { username: pzqUserId },
      })),
    });
  // With no participants listed, the rows come from the staged metrics alone.
  await backEnd.command("answer", { path: `/api/battles/${id}/participants`, body: [], times: 2 });
  await answer(["idle", 12_000, 0], ["brave", 9000, -1000], ["lucky", 10_400, 400]);
  await openSignedIn(page, `/battles/${code}`);
  // The order does not follow equity: idle has the most, 12,000, yet stands last, even below brave
  // with a loss of 1000.
  await expect(rows(page)).toHaveText([/lucky/, /brave/, /idle/]);

  // Brave now leads with 1000 against 400, and idle is gone. The page must not show this before
  // the press.
  await answer(["brave", 11_000, 1000], ["lucky", 10_400, 400]);
  const refresh = ranking(page).getByRole("button");
  await refresh.click();
  // A second may pass between the press and this check, so 19 is accepted as well.
  await expect(refresh).toHaveText(/^(20|19)s$/);
  await expect(refresh).toBeDisabled();
  await expect(rows(page)).toHaveText([/brave/, /lucky/]);
  await expect(refresh).toHaveText("15s");
  // One request for the opening and one for the press; the seconds counted down to 15 added none.
  expect(await backEnd.requests(path)).toHaveLength(2);
});

test("a battle of 500 lists everybody", async ({ page, backEnd }) => {
  const { code } = await battleNamed(page, backEnd, "Crypto Marathon");
  await openSignedIn(page, `/battles/${code}`);
  await expect(rows(page)).toHaveCount(500, { timeout: 40_000 });
  await rows(page).last().scrollIntoViewIfNeeded();
  await expect(rows(page).last()).toContainText("500th");
});

test("the closed deals of one participant at a time", async ({ page, backEnd }) => {
  const { code } = await battleNamed(page, backEnd, "Yesterday's Heroes");
  await openSignedIn(page, `/battles/${code}`);
  const deals = page.getByRole("table", { name: "Closed Deals" });
  // Places count from 0, so toggle(0) belongs to the leader.
  const toggle = (place: number) => rows(page).nth(place).getByRole("button", { name: "Closed Deals" });
  await toggle(0).click();
  await expect(deals).toBeVisible();
  await toggle(1).click();
  // Opening the second participant's deals must close the first one's, which leaves a single
  // table.
  await expect(toggle(0)).toHaveAttribute("aria-expanded", "false");
  await expect(deals).toHaveCount(1);
  // Row 0 holds the column headings, so the first deal is row 1.
  await expect(deals.getByRole("row").nth(1)).toContainText(/Buy|Sell/);
  await toggle(1).click();
  await expect(deals).toHaveCount(0);

  // Two requests are refused, and the deals can appear only once both refusals are used up.
  await backEnd.command("answer", { path: "/api/battles/*/orders", status: 500, times: 2 });
  await toggle(2).click();
  await expect(page.getByText("No closed deals")).toBeVisible();
  await tryAgain(page).click();
  await expect(deals).toBeVisible();
});

// Each case breaks one request: part is the end of its path, empty for the battle itself, and
// remains is a text that the page must still show meanwhile.
for (const { name, part, remains } of [
  { name: "battle", part: "", remains: "Something went wrong." },
  { name: "result", part: "/results", remains: "Ranking" },
  { name: "ranking", part: "/participant-metrics", remains: "Battle ID" },
  { name: "list of participants", part: "/participants", remains: "Keep Going!" },
]) {
  test(`a ${name} that fails to load can be asked for again`, async ({ page, backEnd }) => {
    const { id, code } = await battleNamed(page, backEnd, "Yesterday's Heroes");
    // The battle is fetched by its code, but its parts by its id.
    const path = `/api/battles/${part ? id : code}${part}`;
    let isDown = true;
    // The page asks ahead, so how often it is refused before it says so is not certain.
    await page.route(
      (url) => url.pathname === path,
      (route) => (isDown ? route.fulfill({ status: part ? 500 : 404 }) : route.continue()),
    );
    await openSignedIn(page, `/battles/${code}`);
    await expect(tryAgain(page)).toBeVisible();
    await expect(page.getByRole("main")).toContainText(remains);
    // Must come before the press, or the new request would be refused too.
    isDown = false;
    await tryAgain(page).click();
    await expect(tryAgain(page)).toBeHidden();
    await expect(page.getByRole("heading", { name: "Keep Going!" })).toBeVisible();
    await expect(rows(page)).toHaveCount(12);
  });
}

test("from the lobby to the battle, to its traders and to the next battle", async ({ page }) => {
  await openSignedIn(page);
  const card = page.getByRole("article").filter({ hasText: "Amsterdam Open" });
  await card.getByRole("button", { name: "Traders: 18" }).click();
  const modal = page.getByRole("dialog", { name: "Quellors" });
  await expect(modal.getByRole("listitem")).toHaveCount(18);
  // This list shows who takes part, without any sums of money.
  await expect(modal).not.toContainText("$");
  await modal.getByRole("button", { name: "Close" }).click();

  await card.getByRole("button", { name: "Learn more" }).click();
  await expect(page.getByRole("heading", { name: "Amsterdam Open" })).toBeVisible();
  await page.getByRole("button", { name: /Battle Code/ }).click();
  await page.getByRole("option", { name: "Kestrel's Own" }).click();
  await expect(page.getByRole("heading", { name: "Kestrel's Own" })).toBeVisible();
});

// The constant assertion keeps each theme a literal type, which emulateMedia demands, and each
// pair a tuple.
for (const [theme, width] of [
  ["dark", 1280],
  ["light", 390],
] as const) {
  test(`no serious accessibility fault in the ${theme} theme at ${width} px`, async ({ page, backEnd }) => {
    test.slow(); // six checks of the largest pages
    await page.emulateMedia({ colorScheme: theme });
    await page.setViewportSize({ width, height: 800 });
    for (const name of ["Amsterdam Open", "Night Watch", "Yesterday's Heroes"]) {
      await openSignedIn(page, `/battles/${(await battleNamed(page, backEnd, name)).code}`);
      // Without this wait the check could pass on a page that has no rows yet.
      await expect(rows(page)).not.toHaveCount(0);
      await expectAccessible(page);
    }
    // The steps from here on use the page that the loop opened last, Yesterday's Heroes, which has
    // closed deals to show.
    await rows(page).first().getByRole("button", { name: "Closed Deals" }).click();
    await expect(page.getByRole("table")).toBeVisible();
    await expectAccessible(page);
    await page.getByRole("button", { name: "More" }).click();
    await expect(page.getByRole("menu")).toBeVisible();
    await expectAccessible(page);
    // The menu is closed first, so that it does not lie in the way of the chat button.
    await page.keyboard.press("Escape");
    await page.getByRole("button", { name: /battle chat/ }).click();
    await expect(page.getByRole("log")).toBeVisible();
    await expectAccessible(page);
  });
}
