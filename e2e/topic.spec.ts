/*
 * Drives the community pages in a real browser against a scripted back end: writing a topic with
 * pictures, replying, deleting replies and blocking an author. Tests prepare a failing answer with
 * backEnd.command before the step that should meet it, then repeat the step in the page and expect
 * it to succeed. What was really sent is read from backEnd.requests, so a silent resend shows as a
 * wrong count. The helpers on top draw pictures, fill the form and name the locators that several
 * tests share.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * The script would set a flag on the window above it, or on the page itself if it ran there, so
 * one look at the page's window tells whether it ran.
 */
const SVG = '<svg xmlns="http://www.w3.org/2000/svg"><script>parent.ranScript = true</script></svg>';

/** A picture as a camera would give it, drawn by the browser. */
async function picture(page: Page, name: string, width: number, height: number) {
  // The extension becomes the type, so two.webp gives image/webp. It suits extensions that are
  // also the name of their image type, and the same type tells the canvas how to encode.
  const mimeType = `image/${name.split(".").at(-1)}`;
  const data = await page.evaluate(
    async ([type, ...size]) => {
      // The arguments arrive as one array, and the tuple type below lets the rest of it spread
      // into exactly width and height.
      const canvas = new OffscreenCanvas(...size);
      canvas.getContext("2d")?.fillRect(0, 0, 99, 99);
      const bytes = new Uint8Array(await (await canvas.convertToBlob({ type })).arrayBuffer());
      // A plain array of numbers survives the trip from the browser to Node, where Buffer.from
      // turns it back into bytes.
      return Array.from(bytes);
    },
    [mimeType, width, height] as [string, number, number],
  );
  return { name, mimeType, buffer: Buffer.from(data) };
}

/**
 * Fills in the least that a topic needs here. The title is also what a test looks for afterwards
 * to find the topic in the feed.
 */
async function write(page: Page) {
  await page.getByLabel("Title").fill("Three charts");
  await page.getByLabel("Body text").fill("One of them is late #charts");
}

const files = (page: Page) => page.locator("input[type=file]");
const create = (page: Page) => page.getByRole("button", { name: "Create", exact: true });
/**
 * Counts every upload asked for since the test began, failed ones included, so the expected
 * numbers add up: 3 after the first try, 4 after the second.
 */
const uploads = (backEnd: { requests: (path: string) => Promise<unknown[]> }) =>
  backEnd.requests("/api/community/media/upload");

test("a topic with three pictures of which one fails, then again", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community/create");
  await write(page);
  await files(page).setInputFiles([
    await picture(page, "one.png", 300, 200),
    await picture(page, "two.webp", 5000, 2500),
    { name: "three.svg", mimeType: "image/svg+xml", buffer: Buffer.from(SVG) },
  ]);
  await expect(page.getByText("3/5 images attached")).toBeVisible();
  // Waits until the pictures are prepared. The check below looks once and does not retry, so made
  // earlier it could pass before the SVG had been handled.
  await expect(page.getByText("Processing...")).toHaveCount(0);
  expect(await page.evaluate(() => "ranScript" in window)).toBe(false);

  // One prepared failure for three uploads: whichever request takes it fails, and the other two go
  // through. Hence a single "Failed" below.
  await backEnd.command("answer", { path: "/api/community/media/upload", status: 500 });
  await create(page).click();
  await expect(page.getByText("Click Create to retry")).toBeVisible();
  await expect(page.getByText("Failed", { exact: true })).toHaveCount(1);
  expect(await uploads(backEnd)).toHaveLength(3);

  await create(page).click();
  await expect(page.getByText("Topic created!")).toBeVisible();
  // Three from the first try and one more: the two pictures that had arrived are not sent again.
  expect(await uploads(backEnd)).toHaveLength(4);
  await expect(page).toHaveURL("/community");
  const post = page.getByRole("article").filter({ hasText: "Three charts" });
  await expect(post.getByRole("button", { name: /^Image/ })).toHaveCount(3);
  // The large one was stored smaller.
  const widths = await post.locator(".post-image img").evaluateAll((images) =>
    Promise.all(
      images.map(async (image) => {
        const element = image as HTMLImageElement;
        // Waits for the picture to load, since its natural width is 0 before that. A picture that
        // cannot be decoded is let pass here and simply adds no useful width.
        await element.decode().catch(() => {});
        return element.naturalWidth;
      }),
    ),
  );
  // The picture drawn 5000 wide comes back 4096 wide. The order of the widths is left open.
  expect(widths).toContain(4096);
});

test("a topic that the server finds too large stays to be shortened", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community/create");
  await write(page);
  // Naming the method keeps a read of the same path from taking the prepared answer.
  await backEnd.command("answer", { method: "POST", path: "/api/community/posts", status: 413 });
  await create(page).click();
  await expect(page.getByText("Failed to create topic. Please try again")).toBeVisible();
  // Nothing is filled in again before this second press, so it succeeds only if the form kept its
  // text.
  await create(page).click();
  await expect(page.getByText("Topic created!")).toBeVisible();
});

test("a page's read that fails late leaves what is being written", async ({ page, backEnd }) => {
  const path = "/api/settings/profile";
  // The delay leaves time to fill in the form before the failure arrives, which is the moment
  // under test.
  await backEnd.command("answer", { path, status: 500, delay: 4000, times: 2 });
  await openSignedIn(page, "/community/create");
  await write(page);
  await expect.poll(async () => (await backEnd.requests(path)).at(-1)?.status).toBe(500);
  // The right outcome is that nothing changes, and that cannot be waited for. The pause gives the
  // page time to do harm after the failure.
  await page.waitForTimeout(500);
  await expect(page.getByLabel("Title")).toHaveValue("Three charts");
});

test("a topic whose answer was lost is there once", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community/create");
  await write(page);
  await page.route("**/api/community/posts", async (route) => {
    // The request really reaches the back end, which stores the topic. Aborting afterwards makes
    // the page see a broken connection, and the other order would lose the topic itself.
    await route.fetch();
    await route.abort();
  });
  await create(page).click();
  await expect(page.getByText("Failed to create topic. Please try again")).toBeVisible();
  // The route is still in place, so a second POST would be cut off too. The success that follows
  // has to come from the page noticing that the topic exists.
  await create(page).click();
  await expect(page.getByText("Topic created!")).toBeVisible();
  const sent = await backEnd.requests("/api/community/posts");
  expect(sent.filter(({ method }) => method === "POST")).toHaveLength(1);
});

test("files of another kind, too large or broken are named and not sent", async ({ page }) => {
  await openSignedIn(page, "/community/create");
  await write(page);
  // Three ways to be refused: a type that is not accepted, a size one byte over 8 MB (8,388,609
  // bytes), and an accepted type whose content is no picture, which shows only when it is
  // processed.
  await files(page).setInputFiles([
    { name: "page.html", mimeType: "text/html", buffer: Buffer.from("<p>") },
    { name: "huge.png", mimeType: "image/png", buffer: Buffer.alloc(8 * 1024 * 1024 + 1) },
    { name: "broken.png", mimeType: "image/png", buffer: Buffer.from("not a picture") },
  ]);
  await expect(page.getByText('"page.html" is not supported')).toBeVisible();
  await expect(page.getByText('"huge.png" exceeds the 8MB file size limit')).toBeVisible();
  await expect(page.getByText('Failed to process "broken.png"')).toBeVisible();
  await create(page).click();
  await expect(page.getByText("Some images failed to process")).toBeVisible();
  // Of the three, just the broken picture has to be removed by hand before the topic can be
  // created.
  await page.getByRole("button", { name: "Delete broken.png" }).click();
  await create(page).click();
  await expect(page.getByText("Topic created!")).toBeVisible();

  // Whoever goes on at once is not called back.
  await page.getByRole("button", { name: "Cancel" }).click();
  await page.getByLabel("Title").fill("The next one");
  // Long enough for a delayed change of page to happen, which would take the new title with it.
  await page.waitForTimeout(2500);
  await expect(page.getByLabel("Title")).toHaveValue("The next one");
});

test("a topic with its replies, and theirs", async ({ page, backEnd }) => {
  await openSignedIn(page, "/community");
  // A locator is looked up anew at each use: in the feed this is the first post, and on the
  // topic's page it is the topic itself.
  const topic = page.getByRole("article").first();
  // A click near the corner hits the article and not a button or link inside it.
  await topic.click({ position: { x: 5, y: 5 } });
  await expect(page).toHaveURL(/\/community\/topic\//);
  // Until its code has come, the feed with the same buttons still stands there.
  await expect(page.getByRole("button", { name: "Topic", exact: true })).toBeVisible();
  const dialog = page.getByRole("dialog");
  const replyTo = async (button: ReturnType<Page["getByRole"]>, text: string) => {
    await button.click();
    await dialog.getByRole("textbox").fill(text);
    await dialog.getByRole("textbox").press("Control+Enter");
    // The dialog must be gone before the next step, or the next reply could be typed into the old
    // one.
    await expect(dialog).toHaveCount(0);
  };

  await replyTo(
    topic.locator(".post__footer").getByRole("button", { name: "Reply", exact: true }),
    "A first thought",
  );
  const thought = topic.getByRole("listitem").filter({ hasText: "A first thought" });
  await expect(thought).toBeVisible();
  await replyTo(thought.getByRole("button", { name: "Reply", exact: true }), "And a second");
  // Set only now, because sending the replies above goes to such a path as well and could use up
  // the failure.
  await backEnd.command("answer", { path: "/api/community/posts/*/replies", status: 500 });
  await thought.getByRole("button", { name: "Show Replies (1)" }).click();
  await thought.getByRole("button", { name: "Try again" }).click();
  await expect(thought.getByText("And a second")).toBeVisible();

  // A reply to a deeper one shows in the list that holds it.
  const second = thought.getByRole("listitem").filter({ hasText: "And a second" });
  await replyTo(second.getByRole("button", { name: "Reply", exact: true }), "A third");
  await expect(thought.getByText("A third")).toBeVisible();
  // The button in the reply and the one that confirms in the dialog have the same name, so each is
  // looked for in its own place.
  const remove = async (answer: ReturnType<Page["getByRole"]>) => {
    await answer.getByRole("button", { name: "Delete reply" }).click();
    await dialog.getByRole("button", { name: "Delete reply" }).click();
    await expect(answer).toHaveCount(0);
  };
  // The deeper reply goes first. The list then still holds "And a second", which is why it stays
  // open with its "Hide Replies" button.
  await remove(thought.getByRole("listitem").filter({ hasText: "A third" }));
  await expect(thought.getByRole("button", { name: "Hide Replies" })).toBeVisible();
  await remove(second);
});

test("a topic that cannot be loaded offers another try; its author can be blocked", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page, "/community");
  const topic = page.getByRole("article").first();
  await topic.click({ position: { x: 5, y: 5 } });
  await expect(page).toHaveURL(/\/community\/topic\//);
  // This page's own request for them would use up the failure.
  await expect(page.getByRole("article").nth(1)).toBeVisible();
  await backEnd.command("answer", { path: "/api/community/posts/*/replies", status: 500 });
  await page.reload();
  await expect(page.getByText("Unable to load this topic")).toBeVisible();
  await page.getByRole("button", { name: "Try again" }).click();

  // Looked for inside the dialog, because the menu's button that opens it also begins with
  // "Block".
  const block = page.getByRole("dialog").getByRole("button", { name: /^Block/ });
  await backEnd.command("answer", { path: "/api/community/users/*/block", status: 500 });
  await topic.getByRole("button", { name: "More" }).click();
  await page.getByRole("button", { name: /^Block/ }).click();
  await block.click();
  await expect(page.getByText("Failed to block user")).toBeVisible();
  // The dialog has stayed open after the failure, so the same button serves for the second try.
  await block.click();
  await expect(page).toHaveURL("/community");
});
