/*
 * Browser journeys that check when a dialog may be closed or answered: while it fades out, just
 * after a double click opened it, with text typed in it, and after going back. The locator helpers
 * at the top build on each other and open the reply dialog. Presses that must hit nothing, or a
 * button on its way out, are sent as raw mouse coordinates, because a locator's click would wait
 * for a ready target. Two of the tests also count what reached the back end.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const dialog = (page: Page) => page.getByRole("dialog");
const firstPost = (page: Page) => page.getByRole("article").first();
const reply = (page: Page) => firstPost(page).getByRole("button", { name: "Reply" }).click();
/**
 * Jumps the running transitions to their end. Other animations are left out, since `finish` throws
 * on one that repeats for ever.
 */
const finishMovements = (page: Page) =>
  page.evaluate(() => {
    for (const movement of document.getAnimations()) if (movement instanceof CSSTransition) movement.finish();
  });
/** Once it can't be taken for a double click's second any more. */
async function pressBeside(page: Page) {
  await expect(page.locator("[data-just-opened]")).toHaveCount(0);
  await page.mouse.click(5, 5);
}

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
    // Measured while the dialog still rests in place, because the press below has to land where
    // the button was without waiting for it.
    const button = await dialog(page).getByRole("button", { name: "Reply" }).boundingBox();
    await text.press("Control+Enter");
    await expect(page.locator(".modal-backdrop[data-exiting]")).toBeVisible();
    await page.keyboard.press("Control+Enter");
    await page.mouse.click((button?.x ?? 0) + 9, (button?.y ?? 0) + 9);
    // Ends the 60 s transitions; otherwise the dialog would outlast the assertion's timeout.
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
    await pressBeside(page);
  };
  await text.fill("The chart stays empty.");
  await miss();
  await expect(text).toHaveValue("The chart stays empty.");
  await text.fill("");
  await miss();
  await expect(dialog(page)).toHaveCount(0);
});

test("a double click neither closes the dialog that it opens nor answers it", async ({ page, backEnd }) => {
  await page.clock.install();
  await openSignedIn(page, "/community");
  await firstPost(page).getByRole("button", { name: "More" }).click();
  // However busy the machine is: time only passes where this journey says so.
  await page.clock.pauseAt(Date.now() + 10_000);
  const block = page.getByRole("button", { name: /^Block/ });
  await block.click();
  await page.clock.runFor(350);
  // The menu's entry matches the same name, so the search is narrowed to the dialog.
  const { x, y } = (await dialog(page).locator(block).boundingBox()) ?? { x: 0, y: 0 };
  const confirm = () => page.mouse.click(x + 9, y + 9);
  const blocked = async () =>
    (await backEnd.requests("/api/community")).filter(({ path }) => path.includes("block"));
  await page.mouse.click(5, 5);
  await confirm();
  // The presses at 350 ms must have changed nothing; at 750 ms in all, the same press on the
  // button counts.
  await page.clock.runFor(400);
  await expect(dialog(page)).toBeVisible();
  expect(await blocked()).toEqual([]);
  await confirm();
  await expect.poll(blocked).toHaveLength(1);
});

test("a reply that Back has closed is there again until its writer closes it", async ({ page }) => {
  await openSignedIn(page);
  await page.getByRole("link", { name: "Community" }).click();
  await reply(page);
  await dialog(page).getByRole("textbox").fill("Half a thought");
  await page.goBack();
  await expect(dialog(page)).toHaveCount(0);
  await page.goForward();
  // First round: the kept text withstands a press beside the dialog, so Close is used. That
  // discards the text, so the second round finds an empty box, which the press alone closes.
  for (const kept of ["Half a thought", ""]) {
    await reply(page);
    await expect(dialog(page).getByRole("textbox")).toHaveValue(kept);
    await pressBeside(page);
    await expect(dialog(page)).toHaveCount(kept ? 1 : 0);
    if (kept) await dialog(page).getByRole("button", { name: "Close" }).click();
  }
});
