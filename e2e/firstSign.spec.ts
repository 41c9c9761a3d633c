/*
 * Holds back the built assets to look at what the bare HTML paints, then lets them through and
 * checks that the logo gives way to a page on the same background; in the phone app no such
 * element may exist.
 */
import { expect, test } from "./journey";

test("the logo stands on the theme's ground before any file has come, and leaves with the first page", async ({
  page,
}) => {
  let letFilesCome = () => {};
  const filesMayCome = new Promise<void>((resolve) => {
    letFilesCome = resolve;
  });
  await page.route("**/assets/**", async (route) => {
    await filesMayCome;
    await route.continue();
  });
  await page.addInitScript(() => localStorage.setItem("theme", "dark"));
  // The default would wait for the load event, which can't come while the route handler holds the
  // files this page needs.
  await page.goto("/login", { waitUntil: "commit" });

  const sign = page.locator(".first-sign");
  const ground = await sign.evaluate((element) => getComputedStyle(element).backgroundColor);
  await expect(sign.getByRole("img", { name: "Quellors" })).toBeInViewport({ ratio: 1 });
  await page.waitForFunction(() => performance.getEntriesByName("first-contentful-paint").length > 0);

  letFilesCome();
  await expect(page.getByLabel("Email")).toBeVisible();
  await expect(sign).toBeHidden();
  await expect(page.locator("body")).toHaveCSS("background-color", ground);
});

test.describe("on a phone", () => {
  test.use({ phone: "ios", phoneApp: true });

  test("the app's own splash screen needs no logo behind it", async ({ page }) => {
    await page.goto("/login");
    await expect(page.locator(".first-sign")).toHaveCount(0);
  });
});
