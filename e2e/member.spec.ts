/*
 * Goes from the leaderboard to a member's profile and tries following, blocking, failed loads and
 * the way back from a topic. Most tests enter through `openMember`, which picks a row by its place
 * and returns the name found there, so they depend on no particular member. Refusals come from the
 * back end for a single request or from `page.route` until the test changes them; after each the
 * page must say what failed and keep its former state.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Matches the whole text anywhere on the page, not only inside a toast.
 */
const toast = (page: Page, text: string) => page.getByText(text, { exact: true });

/** From the leaderboard to the member in the given place. */
async function openMember(page: Page, place: number): Promise<string> {
  await openSignedIn(page, "/community/leaderboard");
  // `nth` counts from 0, so place 2 is the row marked "3rd".
  const member = page.getByRole("listitem").getByRole("link").nth(place);
  // Rows out of view have no inner text yet.
  const name = (await member.textContent()) ?? "";
  await member.click();
  await expect(page.getByText(`@${name}`, { exact: true })).toBeVisible();
  return name;
}

test("the leaderboard ranks everybody and leads to them and back", async ({ page }) => {
  const name = await openMember(page, 2);
  await page.getByRole("button", { name: "Back" }).click();
  const third = page.getByRole("listitem").filter({ hasText: name });
  await expect(third).toContainText("3rd");
  await expect(third).toContainText("Diamond");
  // Being in the document is enough here, as a row this far down may lie out of view.
  await expect(page.getByText(/^11th$/)).toBeAttached();
});

test("a leaderboard that cannot be read says so", async ({ page }) => {
  await page.route("**/api/ranking/leaderboard", (route) => route.fulfill({ status: 404, json: {} }));
  await openSignedIn(page, "/community/leaderboard");
  await expect(page.getByText("Failed to load leaderboard.")).toBeVisible();
  // A failed load must not pass for an empty leaderboard.
  await expect(page.getByText("No data available.")).toHaveCount(0);
});

test("a member is followed once the server agrees", async ({ page, backEnd }) => {
  await openMember(page, 0);
  const button = page.getByRole("button", { name: /^(Follow|Unfollow)$/ });
  const followers = page.getByRole("definition").last();
  // Whether the member is already followed depends on the data, so the test first brings the
  // button to "Follow". The count is read only when the button is enabled again, since before that
  // it might still be the old one.
  if ((await button.innerText()) === "Unfollow") await button.click();
  await expect(button).toHaveText("Follow");
  await expect(button).toBeEnabled();
  const count = Number(await followers.innerText());

  // Refuses one request only: the first press leaves the button and the count as they were, the
  // second raises the count by one.
  await backEnd.command("answer", { method: "POST", path: "/api/community/users/*/follow", status: 500 });
  await button.click();
  await expect(toast(page, "Failed to follow user")).toBeVisible();
  await expect(button).toHaveText("Follow");
  await expect(followers).toHaveText(String(count));

  await button.click();
  await expect(toast(page, "You are now following this user")).toBeVisible();
  await expect(button).toHaveText("Unfollow");
  await expect(followers).toHaveText(String(count + 1));
});

test("a refused block can be tried again; then the community opens", async ({ page, backEnd }) => {
  const name = await openMember(page, 0);
  await page.getByRole("button", { name: `Block ${name}` }).click();
  const confirm = page.getByRole("dialog").getByRole("button", { name: `Block ${name}` });
  await backEnd.command("answer", { method: "POST", path: "/api/community/users/*/block", status: 500 });
  await confirm.click();
  await expect(toast(page, "Failed to block user")).toBeVisible();
  await expect(page).toHaveURL(/\/community\/profile\//);
  // The dialog has stayed open after the refusal, so the same button can be pressed again. Only
  // success closes it and leaves the profile.
  await confirm.click();
  await expect(toast(page, "User has been blocked")).toBeVisible();
  await expect(page).toHaveURL("/community");
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a member and their posts that cannot be read can be asked for again", async ({ page }) => {
  // The route reads this variable at each request, so setting it to 200 later lets requests
  // through without a change of route.
  let status = 404;
  await page.route(/\/community\/users\/[^/]+\/(profile|posts)/, (route) =>
    status === 200 ? route.continue() : route.fulfill({ status, json: {} }),
  );
  await openSignedIn(page, "/community/leaderboard");
  await page.getByRole("listitem").getByRole("link").first().click();
  await expect(page.getByText("Unable to load this profile. Please try again.")).toBeVisible();
  status = 200;
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByRole("button", { name: /^(Follow|Unfollow)$/ })).toBeVisible();
  // The posts were refused too and have to be asked for separately. Until then the page must not
  // claim that there are none, and the one "Try again" left is that of the feed.
  await expect(page.getByText("No posts yet.")).toHaveCount(0);
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByText("Unable to load the feed")).toHaveCount(0);
});

test("the way back from a topic leads to the comments that were open", async ({ page }) => {
  await openMember(page, 0);
  await page.getByRole("tab", { name: "Comments" }).click();
  const post = page.getByRole("article").nth(3);
  const words = post.locator(".post__text").first();
  await expect(words).toBeVisible();
  const text = await post.innerText();
  await words.click();
  await expect(page).toHaveURL(/\/community\/topic\//);
  await page.goBack();
  await expect(page.getByRole("tab", { name: "Comments" })).toHaveAttribute("aria-selected", "true");
  // `innerText` holds line breaks from the layout, while `toHaveText` compares with white space
  // collapsed, so the saved text is collapsed too. `useInnerText` has both sides read in the same
  // way.
  await expect(page.getByRole("article").nth(3)).toHaveText(text.replace(/\s+/g, " "), {
    useInnerText: true,
  });
});
