/*
 * Opens the welcome page as a signed-in user and checks its battles, leaders, performance, wallet
 * and the dialog for a failed link. Answers that differ from the back end's are set up before
 * `openSignedIn`, as the page asks for its data on opening; pushes to the leaderboard follow once
 * the first leaders show. Requests that no route catches go on to the back end.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const WELCOME = "/controls/welcome";
const BATTLES = "/api/battles";
const STREAM = "/api/ranking/leaderboard/stream";

const section = (page: Page, name: string) => page.getByRole("region", { name });
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/** Answers each list of battles by what it asks for. */
async function answerBattles(page: Page, lists: { open?: object[]; mine?: object[]; running?: object[] }) {
  await page.route(`**${BATTLES}?*`, (route) => {
    const { active, joined } = route.request().postDataJSON();
    // `active` goes first: the question for running battles is `{ active: true, joined: true }`,
    // so testing `joined` first would answer it with `mine`. A list that the test leaves out comes
    // back empty.
    const content = (active ? lists.running : joined ? lists.mine : lists.open) ?? [];
    return route.fulfill({ json: { content, totalPages: 1, totalElements: content.length } });
  });
}

/**
 * `prize` also sets the days: `upcoming("B", 3)` starts in three days and ends in four. The
 * largest prize thus starts last and cannot lead just by its date. `changes` override any field.
 */
const upcoming = (id: string, prize: number, changes: object = {}) => ({
  id,
  battle_code: `CODE${id}`,
  name: `Battle ${id}`,
  battle_status: "UPCOMING",
  join_status: "NOT_JOINED",
  start_date: inDays(prize),
  end_date: inDays(prize + 1),
  max_participants: 9,
  prize_amount: prize,
  ...changes,
});

test("shows what comes, what runs and where one stands", async ({ page, backEnd }) => {
  await openSignedIn(page, WELCOME);
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  await expect(section(page, "Upcoming Battles").getByRole("listitem")).toHaveCount(3);
  await expect(section(page, "Active Battles").getByRole("listitem")).toHaveCount(3);
  // `nth(1)` below is the first leader, so row 0 is the header and 21 rows mean 20 leaders.
  await expect(section(page, "Leaders Board").getByRole("row")).toHaveCount(21);
  await expect(section(page, "Overall performance").getByText("Win Rate (%)")).toBeVisible();
  await expectAccessible(page);

  const asked = (await backEnd.requests(BATTLES)).filter(({ path }) => path === BATTLES);
  const questions = asked.map(({ query, body }) => JSON.stringify([query, body]));
  // Requests come in no fixed order, so both lists stand sorted as strings: size "10" before "3",
  // `joined` false before true. The order of keys counts too, and a question asked twice would
  // fail here.
  expect(questions.sort()).toEqual(
    [
      [{ size: "10" }, { active: true, joined: true }],
      [
        { size: "3", sort: "startDate,asc" },
        { upcoming: true, joined: false },
      ],
      [
        { size: "3", sort: "startDate,asc" },
        { upcoming: true, joined: true },
      ],
    ].map((question) => JSON.stringify(question)),
  );

  // 1,250,000 points read as 1.3M, rounded to one decimal, and `accountId` ends up in the link.
  await backEnd.command("push", {
    channel: "leaderboard",
    message: [{ username: "newcomer", tierPoints: 1_250_000, levelTier: 7, accountId: 88 }],
  });
  const leader = section(page, "Leaders Board").getByRole("row").nth(1);
  await expect(leader).toHaveText(/1st\s*Bronze\s*newcomer\s*0\s*1\.3M/);
  await expect(leader.getByRole("link")).toHaveAttribute("href", "/profile/user/88");

  await section(page, "Active Battles").getByRole("button", { name: "Active Battles" }).click();
  await expect(page).toHaveURL("/battles");
});

test("the largest prize leads, and every way into a battle leads to its page", async ({ page }) => {
  const open = [upcoming("A", 1), upcoming("B", 3), upcoming("C", 2)];
  await answerBattles(page, { open });
  // The back end knows none of them, and says so when the user has gone on.
  await page.route(`**${BATTLES}/CODE*`, async (route) => {
    // Holds the answer for 1.5 s, so that it is due after the user has gone back; the 2 s wait
    // below outlasts it.
    await new Promise((resolve) => setTimeout(resolve, 1500));
    await route.continue().catch(() => {});
  });
  await openSignedIn(page, WELCOME);
  const hero = page.getByRole("article");
  await expect(hero.getByRole("heading")).toHaveText("Battle B");
  await expect(section(page, "Upcoming Battles").getByRole("listitem").getByRole("heading")).toHaveText([
    "Battle A",
    "Battle C",
  ]);
  await hero.getByRole("button", { name: "Join" }).click();
  await expect(page).toHaveURL("/battles/CODEB");
  await expect(hero).toHaveCount(0);
  await page.goBack();
  // The refusal of the page that was left leads nowhere.
  await page.waitForTimeout(2000);
  await section(page, "Upcoming Battles").getByRole("link", { name: "Battle C" }).click();
  await expect(page).toHaveURL("/battles/CODEC");
});

test("without battles, leaders and results it says so", async ({ page, backEnd }) => {
  await answerBattles(page, {});
  await backEnd.command("answer", { path: `${BATTLES}/markets`, body: {} });
  await openSignedIn(page, WELCOME);
  await expect(page.getByText("No upcoming battles available")).toBeVisible();
  await expect(section(page, "Upcoming Battles").getByRole("listitem")).toHaveCount(0);
  // The leaders must show first, so that the message below comes from the empty push.
  await expect(section(page, "Leaders Board").getByRole("row")).toHaveCount(21);
  await backEnd.command("push", { channel: "leaderboard", message: [] });
  await expect(page.getByText(/^No leaderboard data available/)).toBeVisible();
  await expect(page.getByText("Total Prize: ($)")).toBeVisible();
  // A count of 0 also holds while a page still loads, so the text above is awaited first.
  await expect(page.getByText("Trading Markets Breakdown")).toHaveCount(0);
});

test("each part that fails says so by itself, and can be asked for again", async ({ page }) => {
  // The markets are not among them, so their breakdown must show beside the failures.
  const failing = [`**${BATTLES}?*`, `**${BATTLES}/performance`, `**${STREAM}*`];
  for (const address of failing) await page.route(address, (route) => route.fulfill({ status: 404 }));
  await openSignedIn(page, WELCOME);
  await expect(page.getByText("Failed to load leaderboard data")).toBeVisible();
  await expect(page.getByText(/^No leaderboard data available/)).toBeVisible();
  await expect(page.getByText("Error loading upcoming battle")).toHaveCount(2, { timeout: 15_000 });
  await expect(page.getByText("No upcoming battles available")).toHaveCount(0);
  await expect(section(page, "Active Battles").getByText("Error loading battles")).toBeVisible();
  await expect(page.getByText("Trading Markets Breakdown")).toBeVisible();

  for (const address of failing) await page.unroute(address);
  await section(page, "Active Battles").getByRole("button", { name: "Try again" }).click();
  await expect(section(page, "Active Battles").getByRole("listitem")).toHaveCount(3);
  // Nothing was pressed for the article itself: it has to return after the retry in Active
  // Battles.
  await expect(page.getByRole("article")).toBeVisible();
  await section(page, "Overall performance").getByRole("button", { name: "Try again" }).click();
  await expect(page.getByText("Win Rate (%)")).toBeVisible();
});

test("the wallet shows gains and losses, each for its own period", async ({ page }) => {
  // Only the month has figures, so a switch to another period must show zeros. The loss is
  // negative here but shows without a sign, and the texts run together: `$80.004.25%` is $80.00
  // and 4.25%.
  const month = { period: "month", profit: 1234.5, profitPercent: 12, loss: -80, lossPercent: 4.25 };
  await page.route("**/api/transactions/profit_and_loss", (route) => route.fulfill({ json: [month] }));
  await openSignedIn(page, `${WELCOME}?balance=2500.75`);
  const wallet = section(page, "My Wallet");
  await expect(wallet).toContainText("$2,500.75");
  await expect(wallet).toContainText("$1,234.50+12.00%");
  await expect(wallet).toContainText("$80.004.25%");

  await wallet.getByRole("button", { name: /Profit \/ ?month/ }).click();
  await expect(page.getByRole("menuitem")).toHaveText(["week", "day"]);
  await page.getByRole("menuitem", { name: "day" }).click();
  await expect(wallet.getByRole("button", { name: /Profit \/ ?day/ })).toBeVisible();
  await expect(wallet).toContainText("$0.000.00%");
  await expect(wallet.getByRole("button", { name: /Loss \/ ?month/ })).toBeVisible();
});

test("a link that failed to reach its battle tells why", async ({ page }) => {
  await openSignedIn(page, `${WELCOME}?error=BATTLE_FULL`);
  await expect(page.getByRole("dialog")).toBeInViewport();
  await page.getByRole("button", { name: "OK" }).click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  // The whole address must match, so closing the dialog also has to take `error` out of it.
  await expect(page).toHaveURL(WELCOME);
});
