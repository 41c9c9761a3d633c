/*
 * Browser journeys through the battle history: the list with its sorting and filters, a battle's
 * details, and the performance charts. Every test starts from the signed-in history page with its
 * first rows loaded. Some then read the recorded requests to check what the client asked; others
 * put their own route in front of the filter request, which affects only questions asked from then
 * on, so they press a period button to ask anew.
 */
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const FILTER = "battles/history/filter";
/**
 * The body the client sends before anything is chosen: a period of seven days, newest first, with
 * no name searched for.
 */
const FIRST_QUESTION = {
  period: "7d",
  prizeFrom: 0,
  prizeTo: 1_000_000,
  entryFeeFrom: 0,
  entryFeeTo: 10_000,
  battleName: "",
  sortDate: "desc",
};

// Row 0 is the header, so row 1 is the first battle. Waiting for it ensures that the first
// question has been answered before a test goes on.
test.beforeEach(async ({ page }) => {
  await openSignedIn(page, "/battles/history");
  await expect(page.getByRole("row").nth(1)).toBeVisible();
});

test("the history is asked for, sorted, filtered and looked into", async ({ page, backEnd }) => {
  const lastQuestion = async () => (await backEnd.requests(`/api/${FILTER}`)).at(-1)?.body;
  // Sorting by another column replaces `sortDate`, so it is taken out here; left in, `toEqual`
  // would demand both sort keys.
  const question = (changes: object) => {
    const { sortDate: _, ...rest } = FIRST_QUESTION;
    return { ...rest, ...changes };
  };
  await expect(page.getByRole("row", { name: /Battle page/ }).first()).toBeVisible();
  expect((await backEnd.requests(`/api/${FILTER}`)).map(({ body }) => body)).toEqual([FIRST_QUESTION]);

  await page.getByRole("button", { name: "PNL" }).click();
  await expect.poll(lastQuestion).toEqual(question({ sortPnl: "desc" }));
  await page.getByRole("button", { name: "PNL" }).click();
  await expect.poll(lastQuestion).toEqual(question({ sortPnl: "asc" }));

  await page.getByRole("button", { name: "Filters" }).click();
  const panel = page.getByRole("dialog", { name: "Filters" });
  await panel.getByRole("button", { name: /^Slow battles/ }).click();
  await panel.getByRole("button", { name: /^Mid battles/ }).click();
  await panel.getByRole("button", { name: "Apply" }).click();
  await expect.poll(lastQuestion).toEqual(question({ sortPnl: "asc", durations: ["SLOW", "MID"] }));
  // A period button keeps the sorting and the filters already chosen.
  await page.getByRole("button", { name: "1 month" }).click();
  await expect
    .poll(lastQuestion)
    .toEqual(question({ sortPnl: "asc", durations: ["SLOW", "MID"], period: "1m" }));

  // The details get by without the live place.
  await backEnd.command("answer", { path: "/api/battles/*/participants", status: 500, times: 2 });
  const name = page.getByRole("row").nth(1).getByRole("button");
  const battle = await name.innerText();
  await name.click();
  const details = page.getByRole("complementary", { name: battle });
  await expect(details.getByText("Reward Points:")).toBeVisible();
  await expectAccessible(page);
  // While the details are open this header is gone; closing them has to bring it back and return
  // the focus to the button that opened them.
  await expect(page.getByRole("columnheader", { name: "BATTLE", exact: true })).toHaveCount(0);
  await details.getByRole("button", { name: "Close" }).press("Enter");
  await expect(page.getByRole("columnheader", { name: "BATTLE", exact: true })).toBeVisible();
  await expect(name).toBeFocused();
});

test("a slow answer to an earlier question changes nothing", async ({ page }) => {
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  await page.route(`**/${FILTER}`, async (route) => {
    const { period } = route.request().postDataJSON();
    // Only the answer for one month is held back, so it arrives after the one for three months,
    // although it was asked for first.
    if (period === "1m") await isLate;
    const battle = { battleId: period, battleName: `Battle of ${period}`, type: "PUBLIC", pnl: 1 };
    // The client may have given this question up.
    await route.fulfill({ json: [battle] }).catch(() => {});
  });
  await page.getByRole("button", { name: "1 month" }).click();
  await page.getByRole("button", { name: "3 months" }).click();
  await expect(page.getByRole("button", { name: "Battle of 3m" })).toBeVisible();
  answerLate();
  // A change that must not come can't be awaited, so the late answer gets a fixed time in which it
  // could show.
  await page.waitForTimeout(300);
  await expect(page.getByRole("button", { name: /^Battle of/ })).toHaveText(["Battle of 3m"]);
});

test("a list that failed says so and can be asked for again; an empty one says that", async ({ page }) => {
  // The route reads this at each request, so changing it lets the next try succeed. The body is an
  // empty list both times; the status alone separates a failure from a list without battles.
  let status = 404;
  await page.route(`**/${FILTER}`, (route) => route.fulfill({ status, json: [] }));
  await page.getByRole("button", { name: "1 month" }).click();
  await expect(page.getByText("Error loading battles")).toBeVisible();
  await expect(page.getByText(/^Could not find/)).toHaveCount(0);
  status = 200;
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByText(/^Could not find/)).toBeVisible();
  await expect(page.getByText("Error loading battles")).toHaveCount(0);
});

test("a list whose table doesn't fit has cards, as long as it doesn't", async ({ page }) => {
  await page.route(`**/${FILTER}`, (route) => {
    // The huge number makes the table too wide for 820 px, while 1 fits. The same width therefore
    // shows cards for one month and the table for three.
    const pnl = route.request().postDataJSON().period === "1m" ? 123_456_789_012 : 1;
    const startDate = "2026-03-01T10:00:00Z";
    const battle = { battleId: "1", battleName: "Whales", type: "PUBLIC", startDate, endDate: startDate };
    return route.fulfill({ json: [{ ...battle, pnl }] });
  });
  const cards = page.getByRole("list", { name: "Battles history" });
  const table = page.getByRole("table", { name: "Battles history" });
  await page.setViewportSize({ width: 820, height: 1180 });
  await page.getByRole("button", { name: "1 month" }).click();
  await expect(cards).toBeVisible();
  await expect(table).toHaveCount(0);

  const battle = cards.getByRole("button", { name: "Whales" });
  await battle.press("Enter");
  const details = page.getByRole("complementary", { name: "Whales" });
  await expect(details).toBeVisible();
  await expectAccessible(page);
  await details.getByRole("button", { name: "Close" }).press("Enter");
  await expect(battle).toBeFocused();

  // With room enough the same list becomes a table, and cards again once the room is gone.
  await page.setViewportSize({ width: 1440, height: 900 });
  await expect(table).toBeVisible();
  await expect(cards).toHaveCount(0);
  await page.setViewportSize({ width: 820, height: 1180 });
  await expect(cards).toBeVisible();
  await page.getByRole("button", { name: "3 months" }).click();
  await expect(table).toContainText("Whales");
});

test("on a phone a battle's details are a sheet that a drag closes", async ({ page, context }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole("listitem").getByRole("button").first().click();
  const sheet = page.getByRole("dialog");
  await expect(sheet).toBeInViewport({ ratio: 1 });
  await expect(sheet).toContainText("Reward Points:");
  await expectAccessible(page);

  const touchScreen = await context.newCDPSession(page);
  // Drags one finger downwards from y = 500. For a distance of 90 the points are 500, 522.5, 545,
  // 567.5 and then three times 590, at least 50 ms apart.
  async function drag(distance: number) {
    // At a finger's pace, and resting at the end: the browser foresees where a fast one goes.
    for (const part of [0, 0.25, 0.5, 0.75, 1, 1, 1]) {
      const type = part === 0 ? "touchStart" : "touchMove";
      const touchPoints = [{ x: 100, y: 500 + distance * part }];
      await touchScreen.send("Input.dispatchTouchEvent", { type, touchPoints });
      await page.waitForTimeout(50);
    }
    await touchScreen.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  }
  await drag(90);
  // Gives a closing sheet time to leave; checked at once, it could still be in view. 90 px must
  // not close it, 120 px must.
  await page.waitForTimeout(400);
  await expect(sheet).toBeInViewport({ ratio: 1 });
  await drag(120);
  await expect(sheet).toHaveCount(0);
});

test("the performance and its charts, which can be read without seeing them", async ({ page, backEnd }) => {
  await page.goto("/controls/history-tabs");
  await page.getByRole("tab", { name: "Overall performance" }).click();
  await expect(page.getByText("Win Rate (%)")).toBeVisible();
  await expectAccessible(page);

  const questions = async (chart: string) =>
    (await backEnd.requests(`/api/battles/${chart}/chart`)).map(({ body }) => body);
  const year = new Date().getFullYear();
  await page.getByRole("tab", { name: "Performance charts" }).click();
  const values = page.getByRole("table", { name: "Net profit" });
  // Twelve months and the header row.
  await expect(values.getByRole("row")).toHaveCount(13);
  await expect(values.getByRole("rowheader", { name: "March" })).toBeAttached();
  expect(await questions("profit")).toEqual([{ period: "year", year }]);
  await expectAccessible(page);

  await page.getByRole("button", { name: "Battles played" }).click();
  await expect(page.getByRole("table", { name: "Battles played" })).toBeAttached();
  await page.getByRole("button", { name: "Net profit" }).click();
  await expect(values).toBeAttached();
  expect(await questions("played")).toEqual([{ period: "year", year }]);
  // Coming back to a chart asks for it again. The table may be there before that request is
  // recorded, hence the poll.
  await expect.poll(() => questions("profit")).toHaveLength(2);
});
