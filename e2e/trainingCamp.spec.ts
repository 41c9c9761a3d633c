/*
 * Checks the training camp: its tabs, the posts, the paged analysis and the videos. Much of the
 * state lives in the address, so tests open a page with a query and then compare the address, the
 * history or the requests. Prepared answers stand in for failures, late replies and hostile text,
 * and have to be set before the page asks.
 */
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const CAMP = "/training-camp";

test("the camp remembers its tab, without a history entry", async ({ page }) => {
  // The second parameter has nothing to do with tabs and must still be there after the tab
  // changes.
  await openSignedIn(page, `${CAMP}?tab=news&from=mail`);
  await expect(page.getByRole("tab", { name: "News" })).toHaveAttribute("aria-selected", "true");
  const entry = () => page.evaluate(() => ({ state: history.state, length: history.length }));
  const before = await entry();
  await page.getByRole("tab", { name: "Skills" }).click();
  await expect(page).toHaveURL(`${CAMP}?tab=skills&from=mail`);
  // A pushed entry would make the history one longer. The state object kept in the entry has to
  // survive the replacement too.
  expect(await entry()).toEqual(before);

  // With its capital letter this is not a known tab, so the remembered one, skills, is used and
  // written into the address.
  await page.goto(`${CAMP}?tab=Videos`);
  await expect(page).toHaveURL(`${CAMP}?tab=skills`);
  await page.getByRole("tab", { name: "Videos" }).click();
  // There is one such button per level, and the second belongs to Middle.
  await page.getByRole("button", { name: "Browse all videos" }).nth(1).click();
  await expect(page.getByRole("heading", { name: "Training Videos - Middle" })).toBeVisible();
  await page.getByRole("button", { name: "Back" }).click();
  await expect(page).toHaveURL(`${CAMP}?tab=videos`);
  await expect(page.getByText("3 videos")).toBeVisible();
});

test("a post shows its headings and bold words, and markup as the text that it is", async ({
  page,
  backEnd,
}) => {
  // The title and the text both carry markup. Of all this, just the heading and the bold word may
  // take effect.
  const post = {
    id: 1,
    title: "Gold <b>today</b>",
    full_content:
      "# Levels\nBuy **low**<script>window.isHacked = true</script><img src=x onerror=isHacked=1>",
    bias: "bullish",
  };
  await backEnd.command("answer", { path: "/api/content/latest", body: { market_news: [post] } });
  await openSignedIn(page, `${CAMP}?tab=news`);
  await page.getByRole("button", { name: /Gold <b>today.*Bullish/ }).press("Enter");
  const text = page.getByRole("dialog", { name: "Gold <b>today</b>" });
  await expect(text.getByRole("heading", { name: "Levels" })).toBeVisible();
  await expect(text.locator("strong")).toHaveText("low");
  await expect(text).toContainText("<script>window.isHacked = true</script><img src=x");
  // Seeing the markup as text is not enough, since elements could have been made as well. This
  // rules them out.
  await expect(text.locator("script, img")).toHaveCount(0);
  await expect(text).toContainText("Insight:");
});

test("posts that fail to load can be asked for again", async ({ page, backEnd }) => {
  await backEnd.command("answer", { path: "/api/content/latest", status: 404 });
  await openSignedIn(page, `${CAMP}?tab=analysis`);
  await page.getByRole("alert").getByRole("button", { name: "Try again" }).click();
  await expect(page.getByText("What it means:").first()).toBeVisible();
});

test("the analysis turns its pages, and a late answer to an earlier one counts for nothing", async ({
  page,
  backEnd,
}) => {
  const posts = "/api/content/posts/MARKET_NEWS";
  await openSignedIn(page, `${CAMP}/market-analysis?tab=market_news`);
  const next = page.getByRole("button", { name: "Next" });
  await expect(page.getByText("1 / 4")).toBeVisible();
  // Holds back the answer for the second page, so that the switch to Crypto can overtake it.
  await backEnd.command("answer", { path: posts, delay: 700, body: { items: [{ id: 1, title: "Late" }] } });
  await next.click();
  await expect(page.getByText("2 / 4")).toBeVisible();
  await page.getByRole("button", { name: "Crypto" }).click();
  await expect(page.getByRole("button", { name: /CRYPTO/ }).first()).toBeVisible();
  // Longer than the delay of 700 ms, so the late answer has arrived by the time its title is
  // looked for.
  await page.waitForTimeout(800);
  await expect(page.getByText("Late")).toHaveCount(0);
  // Pages are counted from 0 in the request and from 1 on the screen. Changing the category goes
  // back to page 0.
  expect((await backEnd.requests(posts)).map(({ query }) => query)).toEqual([
    { page: "0", size: "9" },
    { page: "1", size: "9" },
    { page: "0", size: "9", category: "CRYPTO" },
  ]);
});

test("a video's player loads when it is opened, and is gone when it is closed", async ({ page, backEnd }) => {
  await backEnd.command("answer", { path: "/api/training/videos", status: 404 });
  // There is no such level, so the page falls back to Beginner.
  await openSignedIn(page, `${CAMP}/videos?level=expert`);
  await expect(page.getByRole("heading", { name: "Training Videos - Beginner" })).toBeVisible();
  await page.getByRole("button", { name: "Try again" }).click();
  // This one's picture is known to its host alone.
  await expect(page.getByRole("img", { name: "What moves a price" })).toHaveAttribute("src", /covers/);
  await expect(page.locator("iframe")).toHaveCount(0);
  await page.getByRole("button", { name: /Your first order/ }).click();
  const player = page.locator("iframe");
  await expect(player).toHaveAttribute("src", /\/embed\/70000002\?rel=0&modestbranding=1$/);
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  // Taking the frame out of the page also ends its playback; merely hiding it would not.
  await expect(player).toHaveCount(0);
});
