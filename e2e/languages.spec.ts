/*
 * Browser journeys that switch the language from the side menu and check the texts, the remembered
 * choice, the marks for direction and the arrow keys. `choose` is the shared step and works from
 * whichever of the three languages is showing. Catalogue files are loaded on demand, which the
 * first test proves by collecting the names of those fetched.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Hovering expands the rail before its button is pressed. That button bears the current language's
 * own name, hence the three alternatives.
 */
async function choose(page: Page, language: string) {
  await page.locator(".side-menu").hover();
  await page
    .locator(".side-menu")
    .getByRole("button", { name: /^(English|Deutsch|العربية), / })
    .click();
  await page.getByRole("option", { name: language, exact: true }).click();
}

test("a chosen language shows at once and stays after a reload and after signing out", async ({ page }) => {
  const catalogues: string[] = [];
  page.on("response", (response) => {
    // Picks a catalogue's name out of an asset's address: `assets/de-German-` followed by more
    // gives `de-German`.
    const name = response.url().match(/assets\/(\w\w(?:-\w+)?-[A-Z][A-Za-z_]+)-/)?.[1];
    if (name) catalogues.push(name);
  });
  await openSignedIn(page, "/profile");
  expect(catalogues).toEqual([]);
  const username = page.getByRole("textbox", { name: "Username" });
  await username.fill("no");
  const error = page.getByRole("alert").filter({ hasText: "at least" });
  await expect(error).toBeVisible();

  // Started before the choice, or a quick answer could pass unnoticed.
  const profileAnew = page.waitForResponse(/\/settings\/profile$/);
  await choose(page, "Deutsch");
  await profileAnew;
  await expect(page.getByRole("heading", { name: "Persönliche Daten" })).toBeVisible();
  await expect(error).toHaveCount(0);
  await expect(page.getByRole("alert").filter({ hasText: "mindestens" })).toBeVisible();
  // What was typed would be gone after a reload.
  await expect(page.locator("input[name=username]")).toHaveValue("no");
  await expect(page.locator("html")).toHaveAttribute("lang", "de");
  expect(catalogues).toEqual(["de-German"]);

  await page.goto("/battles");
  await expect(page.getByRole("button", { name: "Einstellungen" })).toBeVisible();
  await page.locator(".side-menu").hover();
  await page.getByRole("button", { name: "Abmelden" }).first().click();
  await expect(page).toHaveURL(/\/login/);
  await expect(page.getByRole("button", { name: "Anmelden", exact: true })).toBeVisible();
  await page.reload();
  await expect(page.getByRole("button", { name: "Anmelden", exact: true })).toBeVisible();
});

test("Arabic marks the body and leaves the document's direction alone", async ({ page }) => {
  await openSignedIn(page);
  await choose(page, "العربية");
  await expect(page.locator("body")).toHaveClass("rtl");
  expect(await page.evaluate(() => [document.dir, document.body.dir])).toEqual(["", ""]);
  await choose(page, "English");
  await expect(page.locator("body")).not.toHaveClass("rtl");
});

test.describe("a browser in Arabic", () => {
  test.use({ locale: "ar-SA" });

  test("arrow keys go where they point, whatever the language", async ({ page, context, baseURL }) => {
    // The cookie outweighs the browser's Arabic locale, so the first round runs in English.
    await context.addCookies([{ name: "quellors-lang", value: "en", url: baseURL }]);
    await openSignedIn(page, "/controls/create-battle");
    const chosen = page.getByRole("radio", { checked: true });
    for (const [language, duel] of [
      ["English", "DUAL"],
      ["العربية", "ثنائية"],
    ] as const) {
      if (language !== "English") await choose(page, language);
      await expect(page.getByRole("radio", { name: duel })).toBeAttached();
      // Taken from where the option is shown, not from its place in the document, so the same
      // check holds for both languages.
      const onTheRight = await page.locator(".battle-type[data-position=right]").innerText();
      await chosen.focus();
      await page.keyboard.press("ArrowRight");
      await expect(chosen).toHaveAccessibleName(onTheRight);
      // Goes back to the first choice, so the next round starts from the same one. `chosen` is
      // looked up anew at each use and so follows the selection.
      await page.keyboard.press("ArrowLeft");
    }
  });
});
