import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const dialog = (page: Page) => page.getByRole("dialog");
const firstPost = (page: Page) => page.getByRole("article").first();
const reply = (page: Page) => firstPost(page).getByRole("button", { name: "Reply" }).click();
const finishMovements = (page: Page) =>
  page.evaluate(() => {
    for (const movement of document.getAnimations()) if (movement instanceof CSSTransition) movement.finish();
  });

test.describe("with movement", () => {
  test.use({ contextOptions: { reducedMotion: "no-preference" } });

  test("a dialog that fades out takes neither presses nor keys", async ({ page, backEnd }) => {
    await openSignedIn(page, "/community");
    await reply(page);
    const text = dialog(page).getByRole("textbox");
    await text.fill("Said once");
    await finishMovements(page);
    // Long enough for a second press on any machine.
    await page.addStyleTag({ content: ":root { --medium: 60s !important }" });
    const button = await dialog(page).getByRole("button", { name: "Reply" }).boundingBox();
    await text.press("Control+Enter");
    await expect(page.locator(".modal-backdrop[data-exiting]")).toBeVisible();
    await page.keyboard.press("Control+Enter");
    await page.mouse.click((button?.x ?? 0) + 9, (button?.y ?? 0) + 9);
    await finishMovements(page);
    await expect(dialog(page)).toHaveCount(0);
    const posted = (await backEnd.requests("/api/community/posts")).filter(({ method }) => method === "POST");
    expect(posted).toHaveLength(1);
    await expect(firstPost(page).getByRole("button", { name: "Reply" })).toBeFocused();
  });
});

test("a press that missed leaves typed texts alone, but no search and nothing emptied", async ({ page }) => {
  await openSignedIn(page, "/support");
  await page.getByRole("button", { name: "Submit new request" }).click();
  const text = page.getByLabel("Description of the problem");
  const miss = async () => {
    await page.keyboard.press("Escape");
    await page.mouse.click(5, 5);
  };
  await text.fill("The chart stays empty.");
  await miss();
  await expect(text).toHaveValue("The chart stays empty.");
  await text.fill("");
  await miss();
  await expect(dialog(page)).toHaveCount(0);
});

test("a reply that Back has closed is there again until its writer closes it", async ({ page }) => {
  await openSignedIn(page);
  await page.getByRole("link", { name: "Community" }).click();
  await reply(page);
  await dialog(page).getByRole("textbox").fill("Half a thought");
  await page.goBack();
  await expect(dialog(page)).toHaveCount(0);
  await page.goForward();
  for (const kept of ["Half a thought", ""]) {
    await reply(page);
    await expect(dialog(page).getByRole("textbox")).toHaveValue(kept);
    await page.mouse.click(5, 5);
    await expect(dialog(page)).toHaveCount(kept ? 1 : 0);
    if (kept) await dialog(page).getByRole("button", { name: "Close" }).click();
  }
});
