/*
 * Walks a signed-in reader through the community page in a browser, against a back end that takes
 * commands from the test and records the requests it gets. The tests sign in first. Where a
 * failure or a delay is needed, they command that answer before the press that sends the request,
 * or the usual answer would come first. A commanded answer is counted on to serve one request, so
 * the next try succeeds with no further command.
 */
import type { Locator, Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const posts = (page: Page) => page.getByRole("article");
const field = (page: Page) => page.getByRole("searchbox");
const dialog = (page: Page) => page.getByRole("dialog");

// Three presses are like, unlike, like, so the page must end at one more than the start, and the
// back end should hear of that end and not of the steps between.
test("a burst of likes sends one request, and a refused one is taken back", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  const heart = posts(page)
    .first()
    .getByRole("button", { name: /likes$/ });
  // Read before the first press, as the later counts are measured against it: from 12 likes the
  // burst ends at 13, and the refused unlike shows 12 and then 13 again.
  const count = Number(await heart.innerText());
  for (let press = 0; press < 3; press++) await heart.click();
  await expect(heart).toHaveText(String(count + 1));
  await expect(heart).toHaveAttribute("aria-pressed", "true");
  // The records asked for cover more than likes, so they are narrowed by the end of the path. They
  // are polled because the request may leave after the count has changed on screen.
  const likes = async () =>
    (await backEnd.requests("/api/community/posts")).filter(({ path }) => path.endsWith("/like"));
  await expect.poll(likes).toHaveLength(1);

  await backEnd.command("answer", { method: "DELETE", path: "/api/community/posts/*/like", status: 500 });
  await heart.click();
  // The order matters: the unlike shows first, and the 500 then puts the like back. Without this
  // expectation the next one would pass on the untouched page.
  await expect(heart).toHaveText(String(count));
  await expect(heart).toHaveText(String(count + 1));
  await expect(heart).toHaveAttribute("aria-pressed", "true");
});

// Two letters are too few for a search. The next two come 50 ms apart, closer than the page's wait
// before it searches, so "bat" is skipped and one request goes out for "batt".
test("a search begins with the third letter and leads to all results and back", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  const showResults = page.getByRole("button", { name: /results for/ });
  await field(page).pressSequentially("ba");
  // The absence of a request cannot be awaited, so a search sent too early gets half a second to
  // show up.
  await page.waitForTimeout(500);
  expect(await backEnd.requests("/api/community/search")).toEqual([]);
  await field(page).pressSequentially("tt", { delay: 50 });
  await expect(showResults).toHaveText('View all results for "batt"');
  const searches = await backEnd.requests("/api/community/search");
  expect(searches.map(({ query }) => query)).toEqual([{ q: "batt", limit: "10" }]);

  await showResults.click();
  await expect(page.getByRole("heading", { name: 'Showing results for "batt"' })).toBeVisible();
  await page.getByRole("tab", { name: "Users" }).click();
  await expect(page.getByText("No users found")).toBeVisible();
  await field(page).fill("gold");
  await field(page).press("Enter");
  await expect(page.getByRole("heading", { name: 'Showing results for "gold"' })).toBeVisible();
  await field(page).fill("");
  await expect(page.getByRole("heading", { name: /Showing results/ })).toHaveCount(0);
  // Names match in part and in either case unless exact is set, so plain "New" would also take in
  // "New posts available".
  await expect(page.getByRole("button", { name: "New", exact: true })).toHaveAttribute(
    "aria-pressed",
    "true",
  );
});

test("a search that fails says so and tries again", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  await backEnd.command("answer", { method: "GET", path: "/api/community/search", status: 500 });
  await field(page).fill("gold");
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByRole("button", { name: /results for "gold"/ })).toBeVisible();
});

test("a hashtag opens from a card and by its address", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  await page.getByRole("link", { name: "#GBPJPY" }).first().click();
  await expect(page.getByRole("heading", { name: 'Showing results for "#gbpjpy"' })).toBeVisible();
  await expect(field(page)).toHaveValue("#gbpjpy");
  await expect(posts(page)).toHaveCount(1);
  // Opened from a card, the tag shows its results under the feed's own address. The second half of
  // the test loads a hashtag's address directly.
  await expect(page).toHaveURL("/community");
  expect(await backEnd.requests("/api/community/hashtags/gbpjpy")).toHaveLength(1);

  await page.goto("/community/hashtag/oil");
  await expect(page.getByRole("heading", { name: 'Showing results for "#oil"' })).toBeVisible();
  await expect(page.getByRole("tab")).toHaveCount(0);
  await page.getByRole("button", { name: "Hot" }).click();
  await expect(page.getByRole("button", { name: "Hot" })).toHaveAttribute("aria-pressed", "true");
  await expect(page.getByRole("heading", { name: /Showing results/ })).toHaveCount(0);
});

test("a reply that fails keeps its text until it is sent", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  const post = posts(page).first();
  await post.getByRole("button", { name: "Reply" }).click();
  const text = dialog(page).getByRole("textbox");
  await expect(text).toBeFocused();
  // With nothing written, the shortcut must leave the dialog open; had it closed, the fill below
  // would find no field.
  await text.press("Control+Enter");
  await text.fill("A very long thought");
  await page.mouse.click(5, 5);
  await backEnd.command("answer", { method: "POST", path: "/api/community/posts", status: 500 });
  await text.press("Control+Enter");
  await expect(page.getByText("Failed to post reply")).toBeVisible();
  await expect(text).toHaveValue("A very long thought");
  await text.press("Control+Enter");
  await expect(page.getByText("Reply posted")).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);

  await post.getByRole("button", { name: /^Show Replies/ }).click();
  await expect(post.getByText("A very long thought")).toBeVisible();
  // The button on the reply and the one that confirms share a name, so the second press is limited
  // to the dialog.
  await post.getByRole("button", { name: "Delete reply" }).last().click();
  await dialog(page).getByRole("button", { name: "Delete reply" }).click();
  await expect(post.getByText("A very long thought")).toHaveCount(0);
});

test("a reply whose dialog was closed on its way is offered again only once it has failed", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page, "/community");
  const reply = posts(page).first().getByRole("button", { name: "Reply" });
  const text = dialog(page).getByRole("textbox");
  await reply.click();
  await text.fill("A first thought");
  // The three seconds leave room to close the dialog, open it again and see it empty before the
  // refusal arrives.
  await backEnd.command("answer", { method: "POST", path: "/api/community/posts", status: 500, delay: 3000 });
  await text.press("Control+Enter");
  await dialog(page).getByRole("button", { name: "Close" }).click();
  await expect(dialog(page)).toHaveCount(0);
  await reply.click();
  // While the first reply may still succeed, its text is not offered, or it could be posted twice.
  await expect(text).toHaveValue("");
  await text.fill("And a second");
  // After the refusal the first text goes in front of what was written since, parted by a blank
  // line, so neither is lost.
  await expect(text).toHaveValue("A first thought\n\nAnd a second");

  // It outlives a reload, and is written on from its end.
  await page.reload();
  await reply.click();
  await expect(text).toBeFocused();
  // Typed on the keyboard and not filled in, so the words land where the page put the caret. At
  // the start of the field they would give " oneA first thought".
  await page.keyboard.type(" one");
  await expect(text).toHaveValue("A first thought\n\nAnd a second one");
});

test("a thread under a card leads to replies at any depth, also to a new one", async ({ page }) => {
  await openSignedIn(page, "/community");
  const post = posts(page).first();
  // Waits for the dialog to close, so that one reply is done with before the next step. The exact
  // name keeps "Delete reply" out, and last() settles on one button where the place holds several.
  const replyTo = async (place: Locator, text: string) => {
    await place.getByRole("button", { name: "Reply", exact: true }).last().click();
    await dialog(page).getByRole("textbox").fill(text);
    await dialog(page).getByRole("textbox").press("Control+Enter");
    await expect(dialog(page)).toHaveCount(0);
  };
  await replyTo(post, "A first thought");
  await post.getByRole("button", { name: /^Show Replies/ }).click();
  const first = post.getByRole("listitem").filter({ hasText: "A first thought" });
  await replyTo(first, "And a second");
  await first.getByRole("button", { name: "Show Replies (1)" }).click();
  const second = first.getByRole("listitem").filter({ hasText: "And a second" });
  await replyTo(second, "A third");
  await expect(first.getByText("A third")).toBeVisible();
  // The number counts the whole branch: the second and the third thought make 2, though only the
  // second answers the first directly. Deleting the last one leaves 1.
  await expect(first.getByRole("button", { name: "Hide Replies (2)" })).toBeVisible();
  await first.getByRole("button", { name: "Delete reply" }).last().click();
  await dialog(page).getByRole("button", { name: "Delete reply" }).click();
  await expect(first.getByRole("button", { name: "Hide Replies (1)" })).toBeVisible();
});

test("a late answer closes its own confirmation only", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  const post = posts(page).filter({ has: page.getByRole("button", { name: /^Follow/ }) });
  await post.first().getByRole("button", { name: "More" }).click();
  await page.getByRole("button", { name: /^Block/ }).click();
  await backEnd.command("answer", { path: "/api/community/users/*/block", status: 200, delay: 3000 });
  await dialog(page)
    .getByRole("button", { name: /^Block/ })
    .click();
  // While the answer is on its way, neither a press outside nor Escape closes the confirmation;
  // its Close button does.
  await page.mouse.click(5, 5);
  await page.keyboard.press("Escape");
  await expect(dialog(page)).toBeInViewport();
  await dialog(page).getByRole("button", { name: "Close" }).click();
  await expect(dialog(page)).toHaveCount(0);
  await post.last().getByRole("button", { name: "Reply" }).last().click();
  await dialog(page).getByRole("textbox").fill("Half a thought");
  // The message marks the moment the late answer has come. Checked before it, the field below
  // would prove nothing about what that answer closes.
  await expect(page.getByText("User has been blocked")).toBeVisible();
  await expect(dialog(page).getByRole("textbox")).toHaveValue("Half a thought");
});

test("the community chosen again from the menu starts anew, with a fresh feed", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  await page.getByRole("button", { name: "Hot" }).click();
  await backEnd.command("community/post", { content: "Fresh from the desk" });
  await page.getByRole("link", { name: "Community" }).click();
  await expect(posts(page).filter({ hasText: "Fresh from the desk" })).toBeVisible();
});

test("a report for another reason needs fifty characters", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  await posts(page).first().getByRole("button", { name: "More" }).click();
  await page.getByRole("button", { name: "Report topic" }).click();
  const submit = dialog(page).getByRole("button", { name: "Submit Report" });
  await expect(submit).toBeDisabled();
  await dialog(page)
    .getByRole("button", { name: /Why are you reporting/ })
    .click();
  await page.getByRole("option", { name: "Other" }).click();
  const details = dialog(page).getByRole("textbox");
  // Twenty characters leave 50 - 20 = 30 to go, and exactly fifty are accepted further down.
  await details.fill("x".repeat(20));
  await expect(dialog(page).getByText("Minimum 50 characters required (30 more)")).toBeVisible();
  await expect(submit).toBeDisabled();
  await details.fill("x".repeat(50));
  await submit.click();
  await expect(page.getByText("Report submitted successfully")).toBeVisible();
  const [report] = await backEnd.requests("/api/community/reports");
  expect(report?.body).toMatchObject({ reason: "OTHER", description: "x".repeat(50) });
  // The id depends on which post stood first in the feed, so its presence is checked and not its
  // value.
  expect(report?.body).toHaveProperty("reported_post_id");
});

test("the way back from a topic leads to the same feed and place", async ({ page }) => {
  await openSignedIn(page, "/community");
  await page.getByRole("button", { name: "Hot" }).click();
  const post = posts(page).nth(30);
  // Posts take their real height as they come near, so the first jump may miss.
  for (let jump = 0; jump < 3; jump++) {
    await post.scrollIntoViewIfNeeded();
    await page.waitForTimeout(200);
  }
  // Measured from the top of the window once the jumps are done. From 300 here, 330 on return is
  // 30 off and passes, while 350 is 50 off and goes on being polled.
  const before = await post.boundingBox();
  // A press near the corner is meant for the card itself, as one in the middle could hit a link or
  // a button.
  await post.click({ position: { x: 5, y: 5 } });
  await expect(page).toHaveURL(/\/community\/topic\//);
  await page.goBack();
  await expect(page.getByRole("button", { name: "Hot" })).toHaveAttribute("aria-pressed", "true");
  await expect
    .poll(async () => Math.abs(((await post.boundingBox())?.y ?? 0) - (before?.y ?? 0)))
    .toBeLessThan(40);
});

test("new posts leave the reader in place also where the browser does not see to it", async ({
  page,
  backEnd,
}) => {
  // Runs before the page's own scripts, so it has to be set before the page opens. Code that asks
  // what the browser supports then hears no.
  await page.addInitScript(() => {
    CSS.supports = () => false;
  });
  await page.clock.install();
  await openSignedIn(page, "/community");
  // Takes the browser's own scroll anchoring away in fact as well. Otherwise the browser could
  // hold the place itself and hide a failure of the page to do so.
  await page.addStyleTag({ content: "* { overflow-anchor: none }" });
  const post = posts(page).nth(12);
  for (let jump = 0; jump < 3; jump++) {
    await post.scrollIntoViewIfNeeded();
    await page.waitForTimeout(200);
  }
  // The post is found by its topic from here on: a new post on top shifts the positions, and
  // position 12 would then be a different card.
  const topic = await post.getAttribute("data-topic");
  const place = async () => (await page.locator(`article[data-topic="${topic}"]`).boundingBox())?.y ?? 0;
  const before = await place();
  await backEnd.command("community/post", { content: "Fresh from the desk" });
  await page.evaluate(() => ["offline", "online"].map((name) => dispatchEvent(new Event(name))));
  await expect(posts(page).filter({ hasText: "Fresh from the desk" })).toBeAttached();
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(5);

  // On the way up to new posts there is no place to hold.
  await page.emulateMedia({ reducedMotion: "no-preference" });
  await backEnd.command("community/post", { content: "Fresher still" });
  // Moves the page's clock on by a minute without waiting for it, so that timers due in that time
  // fire. This works because the clock was installed before the page opened.
  await page.clock.fastForward(60_000);
  await page.getByRole("button", { name: "New posts available" }).click();
  await expect(posts(page).filter({ hasText: "Fresher still" })).toBeInViewport();
});

test("a hashtag's results begin at their heading, and lead back to the place in the feed", async ({
  page,
}) => {
  await openSignedIn(page, "/community");
  const tag = page.getByRole("link", { name: "#psychology" }).nth(3);
  // Posts take their real height as they come near, so the first jump may miss.
  for (let jump = 0; jump < 3; jump++) {
    await tag.scrollIntoViewIfNeeded();
    await page.waitForTimeout(200);
  }
  const place = async () => (await tag.boundingBox())?.y ?? 0;
  const before = await place();
  await tag.click();
  const heading = page.getByRole("heading", { name: 'Showing results for "#psychology"' });
  await expect(heading).toBeInViewport();
  await posts(page)
    .first()
    .click({ position: { x: 5, y: 5 } });
  await expect(page.getByRole("button", { name: "Topic", exact: true })).toBeVisible();
  await page.goBack();
  await expect(heading).toBeVisible();
  // Going back brings the results again, and emptying the field brings the feed. The tag's locator
  // then looks the link up anew, to compare it with where it stood before.
  await field(page).fill("");
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(40);
});

test("the picture viewer takes keys from the first picture to the last and back", async ({ page }) => {
  await openSignedIn(page, "/community");
  await page.getByRole("button", { name: "Image 4" }).first().locator("..").getByLabel("Image 1").click();
  const position = dialog(page).locator(".lightbox__position");
  await expect(position).toHaveText("1 / 4");
  await page.keyboard.press("ArrowRight");
  const next = dialog(page).getByRole("button", { name: "Next image" });
  // One key and two presses lead from the first picture to the last: 1 + 1 + 2 = 4.
  for (let press = 0; press < 2; press++) await next.click();
  await expect(next).toBeDisabled();
  await expect(position).toHaveText("4 / 4");
  await page.keyboard.press("ArrowLeft");
  await expect(position).toHaveText("3 / 4");
  await page.keyboard.press("Escape");
  await expect(dialog(page)).toHaveCount(0);
});

test("what cannot be loaded says so, and never reads as if there were none", async ({ page, backEnd }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  for (const path of ["/api/community/feed/global", "/api/community/influencer-videos"])
    await backEnd.command("answer", { method: "GET", path, status: 400 });
  await openSignedIn(page, "/community");
  const videos = page.getByRole("alert").filter({ hasText: "Failed to load videos" });
  // The videos come back while the feed's failure still stands, so one retry does not cover for
  // the other.
  await videos.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByRole("link", { name: /Nina Holt/ }).first()).toBeVisible();

  await expect(page.getByText("Unable to load the feed")).toBeVisible();
  await page.getByRole("button", { name: "Retry" }).click();
  await expect(posts(page).first()).toBeVisible();

  await page.getByRole("button", { name: "My topics" }).click();
  await backEnd.command("answer", {
    method: "GET",
    path: "/api/community/users/*/commented-posts",
    status: 400,
  });
  await page.getByRole("tab", { name: "Comments" }).click();
  await page.getByRole("tabpanel").getByRole("button", { name: "Try again" }).click();
  await expect(posts(page).first()).toBeVisible();
});

// The const assertion keeps the themes as literal types, which emulateMedia asks for. Pairing a
// theme with a width covers both themes and both layouts in two runs.
for (const [theme, width] of [
  ["light", 1440],
  ["dark", 390],
] as const) {
  test(`the community has no serious accessibility fault in the ${theme} theme`, async ({ page }) => {
    await page.emulateMedia({ colorScheme: theme });
    await page.setViewportSize({ width, height: 900 });
    await openSignedIn(page, "/community/hashtag/gold"); // few posts: the check reads every element
    await posts(page).first().getByRole("button", { name: "More" }).click();
    await expectAccessible(page);
    await page.getByRole("button", { name: "Filters" }).click();
    await expect(dialog(page)).toBeInViewport();
    await expectAccessible(page);
  });
}

test("a phone shows a topic's whole menu", async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 700 });
  await openSignedIn(page, "/community");
  await posts(page).nth(1).getByRole("button", { name: "More" }).click();
  // If the bar has no box, Number(undefined) is NaN, the comparison cannot hold, and the test
  // fails instead of passing unnoticed.
  const tabBar = (await page.locator(".tab-bar").boundingBox())?.y;
  const end = () => page.locator(".post__menu").evaluate((menu) => menu.getBoundingClientRect().bottom);
  await expect.poll(end).toBeLessThanOrEqual(Number(tabBar));
});
