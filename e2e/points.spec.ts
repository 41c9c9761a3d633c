/*
 * Checks the points page against the test back end: revealing rewards, claiming them from the
 * history, paging and sorting, and the directory of points. `openPoints` brings a signed-in user
 * to the page, and the tests then compare what it shows with the requests that the back end
 * recorded. Delayed or refused answers are prepared just before the click they are meant for,
 * since an earlier request could use them up.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const REVEALS = "/api/ranking/unrevealed-rewards/";
const HISTORY = "/api/ranking/user/transactions/paged";

/**
 * Matched by the beginning of its name, since the rest of the label holds a number that changes.
 */
const newRewards = (page: Page) => page.getByRole("button", { name: /^New/ });

async function openPoints(page: Page, query = "") {
  await openSignedIn(page, `/points-and-rewards${query}`);
  await expect(page.getByRole("tab", { name: "Main" })).toBeVisible();
}

test("rewards are revealed one after the other, none of them twice", async ({ page, backEnd }) => {
  // The paths of the reveals in the order they were sent. As a path contains the reward's id,
  // equal paths mean the same reward.
  const revealed = async () =>
    (await backEnd.requests(REVEALS)).filter(({ method }) => method === "POST").map(({ path }) => path);
  await openPoints(page);
  // Takes the first number in the button's label. Without one the result is NaN, which fails the
  // comparison below.
  const count = Number((await newRewards(page).innerText()).match(/\d+/)?.[0]);
  // The test uses up four rewards, so at least four have to be waiting.
  expect(count).toBeGreaterThan(3);
  await expectAccessible(page);

  // The list that the rewards come from stays out of date for now.
  await backEnd.command("answer", { path: "/api/ranking/user/transactions", delay: 4000, times: 3 });
  await newRewards(page).click();
  const modal = page.getByRole("dialog", { name: "Reward Reveal" });
  // With the list held back by 4 seconds, the modal has to keep count itself. Starting from 5, it
  // shows 5, then 4 and 3 after two reveals.
  await expect(modal.getByText(`Remaining rewards: ${count}`)).toBeVisible();
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  await expect(modal.getByText(/^Earned for: ./)).toBeVisible();
  await expect(modal.getByText(`Remaining rewards: ${count - 1}`)).toBeVisible();
  await expectAccessible(page);
  await modal.getByRole("button", { name: "Next Reward" }).click();
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  await expect(modal.getByText(`Remaining rewards: ${count - 2}`)).toBeVisible();

  // Closed before the answer has come: the modal is fresh again, and the count knows of it.
  await modal.getByRole("button", { name: "Next Reward" }).click();
  await backEnd.command("answer", { path: `${REVEALS}*/reveal`, delay: 1000 });
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  // Shows that the request is under way, so the Escape that follows really closes the modal in the
  // middle of it.
  await expect(modal.getByRole("button", { name: "Revealing..." })).toBeVisible();
  await page.keyboard.press("Escape");
  await newRewards(page).click();
  await expect(modal.getByRole("button", { name: "Reveal Reward" })).toBeEnabled();
  // The closed modal's reveal still counts: from 5, this is the third one and 2 remain. The button
  // is checked before and after, so the late answer must not disturb the modal that is open now.
  await expect(modal.getByText(`Remaining rewards: ${count - 3}`)).toBeVisible();
  await expect(modal.getByRole("button", { name: "Reveal Reward" })).toBeEnabled();

  // Refused: it stays to be tried again.
  await backEnd.command("answer", {
    path: `${REVEALS}*/reveal`,
    status: 404,
    body: { errors: [{ message: "Reward not found" }] },
  });
  // Meets the prepared 404. The next click sends the same reward again and gets the normal answer.
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  await expect(modal.getByText("Reward not found")).toBeVisible();
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  await expect(modal.getByText(/^Earned for: ./)).toBeVisible();

  const paths = await revealed();
  // Five requests for four rewards: three went through at once, and the fourth was refused and
  // then repeated. The last two paths, at indexes 3 and 4, must therefore be equal.
  expect(paths).toHaveLength(5);
  expect(new Set(paths).size).toBe(4);
  expect(paths[3]).toBe(paths[4]);
});

test("a reward is claimed from the history, on a phone", async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await openPoints(page);
  const claim = page.getByRole("button", { name: "Claim" });
  await expect(claim.first()).toBeVisible();
  // `count()` does not wait, so it is taken only after the first button is known to be visible.
  const waiting = await claim.count();
  await expectAccessible(page);
  await claim.first().click();
  const modal = page.getByRole("dialog", { name: "Reward Reveal" });
  // A claim from the history concerns a single reward, so no remaining number is shown.
  await expect(modal.getByText(/Remaining/)).toHaveCount(0);
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  await modal.getByRole("button", { name: "Done" }).click();
  await expect(claim).toHaveCount(waiting - 1);

  // Closed while the points are counted: nothing goes on in the next one.
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await claim.first().click();
  await modal.getByRole("button", { name: "Reveal Reward" }).click();
  // Asks for a first digit other than zero: the counting has begun.
  await expect(modal.getByText(/^\+[1-9]/)).toBeVisible();
  await page.keyboard.press("Escape");
  // Closing early does not undo the claim. With 6 waiting at the start, 4 are left.
  await expect(claim).toHaveCount(waiting - 2);
  await claim.first().click();
  // Gives a count left over from the closed modal time to appear. The unrevealed reward must still
  // show its question mark afterwards.
  await page.waitForTimeout(1300);
  await expect(modal.getByRole("status")).toHaveText("?");
});

test("the history is paged, sorted and switched to tier points", async ({ page, backEnd }) => {
  // The query of the latest request, undefined as long as there is none, which is why it is
  // polled.
  const lastQuestion = async () => (await backEnd.requests(HISTORY)).at(-1)?.query;
  // The values are strings because they are compared with a query string. Pages count from zero
  // there, so page "1" is shown as "2 / n" on the screen.
  const question = (pointsType: string, sortField: string, sortOrder: string, number: string) => ({
    pointsType,
    sortField,
    sortOrder,
    page: number,
    size: "10",
  });
  await openPoints(page);
  await expect.poll(lastQuestion).toEqual(question("REWARD", "createdAt", "desc", "0"));
  await page.getByRole("button", { name: "Next page" }).click();
  await expect.poll(lastQuestion).toEqual(question("REWARD", "createdAt", "desc", "1"));
  await expect(page.getByText(/^2 \/ \d$/)).toBeVisible();
  await page.getByRole("button", { name: "EVENT" }).click();
  // A newly chosen column starts in descending order and goes back to the first page. Clicking the
  // same column again only turns the order round.
  await expect.poll(lastQuestion).toEqual(question("REWARD", "eventType", "desc", "0"));
  await page.getByRole("button", { name: "EVENT" }).click();
  await expect.poll(lastQuestion).toEqual(question("REWARD", "eventType", "asc", "0"));
  await page.getByRole("button", { name: "Tier skills" }).click();
  // Switching the kind of points keeps the chosen sorting.
  await expect.poll(lastQuestion).toEqual(question("TIER", "eventType", "asc", "0"));
  await expect(page.getByRole("columnheader", { name: "EXPIRY DATE" })).toHaveCount(0);
  await expect(newRewards(page)).toHaveCount(0);

  await page.getByRole("button", { name: "EVENT" }).click();
  // The exact match keeps out buttons whose names merely contain the word.
  await page.getByRole("button", { name: "Battle", exact: true }).first().click();
  await expect(page).toHaveURL(/\/battles\/[^/]+$/);
});

test("what fails to load says so, and comes with another try", async ({ page }) => {
  // Read by the route handler at every request, so changing the variable changes the following
  // answers without a new route.
  let status = 404;
  const paths = /\/api\/ranking\/(levels|user\/transactions\/paged|reward_events)/;
  await page.route(paths, (route) => (status === 200 ? route.continue() : route.fulfill({ status })));
  await openPoints(page);
  const failures = page.getByRole("alert").filter({ hasText: "Something went wrong" });
  // One for the levels and one for the history. The third path belongs to the directory, which is
  // not open yet.
  await expect(failures).toHaveCount(2);
  // A failed load must not pass for an empty history.
  await expect(page.getByText("No transactions found")).toHaveCount(0);
  status = 200;
  await page.getByRole("button", { name: "Try again" }).first().click();
  // With the levels back, a single "Try again" remains, so the next click can do without
  // `first()`, which strict matching would otherwise require.
  await expect(page.getByRole("progressbar")).toBeVisible();
  await page.getByRole("button", { name: "Try again" }).click();
  // Row 0 is the header, so this is the first transaction.
  await expect(page.getByRole("row").nth(1)).toBeVisible();

  status = 404;
  await page.getByRole("tab", { name: "Points Directory" }).click();
  await expect(failures).toHaveCount(1);
  status = 200;
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByRole("row", { name: /Each referral/ })).toBeVisible();
});

test("the directory is sorted by the server and leads to the referrals", async ({ page, backEnd }) => {
  const questions = async (kind: string) =>
    (await backEnd.requests(`/api/ranking/${kind}_events`)).map(({ body }) => body);
  const first = { sortField: "bronze", sortOrder: "desc" };
  await openPoints(page, "?tab=calculator");
  await expect(page.getByRole("row", { name: /Each referral/ })).toBeVisible();
  // Both lists are requested once on opening, with the same sorting.
  expect(await questions("reward")).toEqual([first]);
  expect(await questions("tier")).toEqual([first]);
  await expectAccessible(page);

  const gold = page.getByRole("button", { name: /^Gold skills/ });
  // The first click on a new column asks for descending order, the second for ascending, hence the
  // two further requests expected below.
  await gold.click();
  await gold.click();
  await expect
    .poll(() => questions("reward"))
    .toEqual([first, { sortField: "gold", sortOrder: "desc" }, { sortField: "gold", sortOrder: "asc" }]);
  await page.getByRole("button", { name: "Tier skills" }).click();
  await expect(page.getByRole("link", { name: "Each referral" })).toHaveCount(0);
  // Sorting the reward points has not touched the tier list, and showing it sends no new request.
  expect(await questions("tier")).toEqual([first]);

  await page.getByRole("button", { name: "Reward points" }).click();
  await page.getByRole("row", { name: /Each referral/ }).click();
  await expect(page).toHaveURL(/\/account-settings/);
  await expect(page.getByRole("tab", { selected: true })).toHaveText(/referral/i);
});
