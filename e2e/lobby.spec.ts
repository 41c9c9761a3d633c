/*
 * Checks the lobby's rows of upcoming and active battles: what they ask for, how they page, and
 * what they show when lists are empty, broken, refused or updated live. Both rows load from the
 * one path `LISTS`, so an answer set through `backEnd.command` goes to whichever request comes
 * first. That is why `times` allows for both rows, and why a test that aims at one row first lets
 * the other finish.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const LISTS = "/api/battles";
/**
 * Claims to be the only page, so the client has no further one to ask for. Without arguments it is
 * an empty list with a total of 0.
 */
const pageOf = (...content: object[]) => ({ content, totalPages: 1, totalElements: content.length });

const row = (page: Page, title: string) =>
  page.locator("section").filter({ has: page.getByRole("heading", { name: title, level: 2 }) });
const upcoming = (page: Page) => row(page, "Your Upcoming Battles");
const active = (page: Page) => row(page, "Your Active Battles");

test("asks for the user's battles, those that start or end first in front", async ({ page, backEnd }) => {
  await openSignedIn(page);
  await expect(upcoming(page).getByRole("article")).toHaveCount(9);
  // Other paths, such as that of the notifications, begin with the same words; comparing the whole
  // path keeps them out of the count.
  const requests = async () => (await backEnd.requests(LISTS)).filter(({ path }) => path === LISTS);
  await expect.poll(async () => (await requests()).length).toBe(2);
  // The two rows ask in no fixed order, so both sides are turned into text and sorted. The order
  // of keys counts in that text: `upcoming` must come before `joined`.
  const asText = (await requests()).map(({ method, query, body }) => JSON.stringify([method, query, body]));
  const soonest = { page: "0", size: "9", sort: "startDate,asc" };
  expect(asText.sort()).toEqual(
    [
      ["POST", soonest, { upcoming: true, joined: true }],
      ["POST", { page: "0", size: "9", sort: "endDate,asc" }, { active: true, joined: true }],
    ]
      .map((request) => JSON.stringify(request))
      .sort(),
  );
});

test("the next page is asked for once, and after a failure only by a press", async ({ page, backEnd }) => {
  await openSignedIn(page);
  const cards = upcoming(page).getByRole("article");
  await expect(cards).toHaveCount(9);
  // Pages count from 0, so "1" is the second page.
  const asked = async () => (await backEnd.requests(LISTS)).filter(({ query }) => query.page === "1").length;

  // Another list still on its way would take the refusals.
  await page.waitForLoadState("networkidle");
  // The client itself tries twice.
  await backEnd.command("answer", { path: LISTS, status: 404, times: 2 });
  // The end of the row coming into view asks for the next page. The client's own second try uses
  // up the other refusal, and the nine cards already there must stay.
  await cards.last().scrollIntoViewIfNeeded();
  const again = upcoming(page).getByRole("button", { name: "Try again" });
  await expect(again).toBeVisible();
  await expect(cards).toHaveCount(9);
  // Going away and back shows the end of the row once more. That must not send a request by
  // itself, so after half a second the count is still 2.
  await cards.first().scrollIntoViewIfNeeded();
  await again.scrollIntoViewIfNeeded();
  await page.waitForTimeout(500);
  expect(await asked()).toBe(2);

  await again.click();
  await expect(cards).toHaveCount(11);
  await cards.last().scrollIntoViewIfNeeded();
  await expect(upcoming(page).getByRole("button", { name: "Next" })).toBeDisabled();
  // Two refused tries and the one after the press make three. With 9 + 2 = 11 cards the list is
  // complete, so reaching its end asks for nothing more.
  expect(await asked()).toBe(3);
});

test("a row that nobody has moved stays at its first card, and draws many step by step", async ({
  page,
  backEnd,
}) => {
  const battles = Array.from({ length: 60 }, (_, index) => ({
    id: `b${index}`,
    name: `Battle ${index}`,
    battle_status: "UPCOMING",
    join_status: "JOINED",
    // Has the lists fetched anew once they are shown.
    start_date: index === 1 ? "2025-01-01T00:00:00Z" : null,
  }));
  // Battle 0 is held back so that it can later arrive in front of the card that was first. The 59
  // others are served twice, once for each row.
  await backEnd.command("answer", { path: LISTS, body: pageOf(...battles.slice(1)), times: 2 });
  await openSignedIn(page);
  const cards = upcoming(page).getByRole("article");
  await expect(cards.first()).toContainText("Battle 1");
  // Fewer than 50 of the 59 cards shows that the row doesn't draw all of them at once.
  expect(await cards.count()).toBeLessThan(50);

  await backEnd.command("answer", { path: LISTS, body: pageOf(...battles), times: 99 });
  await expect(cards.first()).toContainText("Battle 0");
  // A browser may keep the card in view where it is when another is put before it, which would
  // leave the row scrolled by one card. At least 90 percent of Battle 0 in view rules that out.
  await expect(cards.first()).toBeInViewport({ ratio: 0.9 });

  // Each look at the end of the track may draw only some more cards. The short timeout makes a
  // count below 60 fail quickly, so that `toPass` scrolls again to the new end.
  await expect(async () => {
    await upcoming(page).locator(".stack-carousel__track > :last-child").scrollIntoViewIfNeeded();
    await expect(cards).toHaveCount(60, { timeout: 100 });
  }).toPass();
});

test("without battles each row says so", async ({ page, backEnd }) => {
  await backEnd.command("answer", { path: LISTS, body: pageOf(), times: 4 });
  await openSignedIn(page);
  await expect(upcoming(page)).toContainText("You have no upcoming battles.");
  await expect(active(page)).toContainText("No active battles yet. Join more battles");
  await page.getByRole("link", { name: "Battle History" }).click();
  await expect(page).toHaveURL("/battles/history");

  await page.goBack();
  await page.getByRole("button", { name: "Trading Missions" }).click();
  await expect(page.getByRole("tab", { name: "Missions" })).toHaveAttribute("aria-selected", "true");
});

test("lists that fail can be asked for again", async ({ page, backEnd }) => {
  // Twenty refusals are more than both rows use up while loading, so neither recovers before it
  // has been checked. `reset` then brings the usual answers back.
  await backEnd.command("answer", { path: LISTS, status: 404, times: 20 });
  await openSignedIn(page);
  await expect(upcoming(page)).toContainText("Error loading battles");
  await expect(active(page)).toContainText("Error loading battles");
  await expect(page).toHaveURL("/battles");

  await backEnd.command("reset");
  await active(page).getByRole("button", { name: "Try again" }).click();
  await expect(active(page).getByRole("article")).not.toHaveCount(0);
  // The press was in the active row, yet the upcoming one has to recover with it.
  await expect(upcoming(page).getByRole("article")).not.toHaveCount(0);
});

test("live results show gain, loss and neither", async ({ page }) => {
  // Does nothing until the page opens its socket; the handler below then puts the real sender in
  // its place.
  let push = (_figures: Record<string, number>) => {};
  // The handler never connects to the server, so the page hears only what the test sends.
  await page.routeWebSocket(/\/ws\/active-battles/, (socket) => {
    push = (figures) => {
      const battles = Object.entries(figures).map(([battleId, totalPnl]) => ({ battleId, totalPnl }));
      socket.send(JSON.stringify({ type: "user_active_battles", battles }));
    };
  });
  // The wait begins before the page opens, or the answer could pass unseen. Sorting by `endDate`
  // tells the active list from the upcoming one.
  const answer = page.waitForResponse(
    (response) => response.url().includes("size=9&sort=endDate") && response.request().method() === "POST",
  );
  await openSignedIn(page);
  const [first, second, third] = (await (await answer).json()).content;
  // The value is the `dd` straight after the "Net PNL" label. `and` keeps only elements that match
  // both locators, which ties it to this battle's card.
  const result = (battle: { name: string }) =>
    active(page)
      .getByRole("article")
      .filter({ hasText: battle.name })
      .getByRole("definition")
      .and(page.locator("dt:text-is('Net PNL') + dd"));
  await expect(result(first)).toBeVisible();

  // The battles may stand before the channel is open.
  await expect(async () => {
    // All three figures travel in one message, so once the first has arrived the others need no
    // further push. A gain gets a plus sign, a loss a minus, and 0 stays bare.
    push({ [first.id]: 1234.5, [second.id]: -20, [third.id]: 0 });
    await expect(result(first)).toHaveText("+1,234.50", { timeout: 500 });
  }).toPass();
  await expect(result(second)).toHaveText("-20.00");
  await expect(result(third)).toHaveText("0.00");
});

test("a battle with unreadable fields harms nobody", async ({ page, backEnd }) => {
  const broken = {
    id: "b1",
    name: "Broken",
    battle_status: "ACTIVE",
    join_status: "JOINED",
    start_date: "soon",
    end_date: null,
    profit_loss: "much",
    battle_cover: "/no/such/picture.png",
  };
  // A sound battle next to the broken one shows that one bad entry doesn't take the rest of the
  // row with it.
  const sound = { id: "b2", name: "Sound", battle_status: "ACTIVE", join_status: "JOINED", profit_loss: 5 };
  await backEnd.command("answer", { path: LISTS, body: pageOf(broken, sound), times: 4 });
  await openSignedIn(page);
  await expect(active(page).getByRole("article")).toHaveCount(2);
  await expect(active(page).getByRole("article").filter({ hasText: "Sound" })).toContainText("+5.00");
  const cover = active(page).getByRole("img", { name: "Broken" });
  // `naturalWidth` stays 0 for a picture that failed to load. As the given cover doesn't exist,
  // another picture must have taken its place.
  await expect.poll(() => cover.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
});
