/*
 * Tries single controls at /controls, a page opened directly with no sign-in step. The tests for
 * the phone number, the filters and the date work a control and then read what it reports back, as
 * a value, an accessible name or a line of text. The last test reads computed styles instead, as
 * the frame round a focused control shows in no text.
 */
import { expect, test } from "./journey";

/** Controls whose screens are still to come, tried on the page that shows them all. */

for (const [country, search, digits, dialCode] of [
  ["United States", "united states", "4155552671", "+1"],
  ["United Kingdom", "+44", "2079460958", "+44"],
  ["Canada", "canada", "4165550123", "+1"],
] as const) {
  test(`a number of ${country} typed digit by digit`, async ({ page }) => {
    await page.goto("/controls");
    const select = page.getByRole("button", { name: /Select country/ }).first();
    await select.click();
    await page.getByRole("searchbox", { name: "Search country" }).fill(search);
    await page.getByRole("option", { name: new RegExp(`^${country}`) }).click();
    const box = page.getByRole("textbox", { name: "Phone number" }).first();
    await box.click();
    await page.keyboard.press("ControlOrMeta+A");
    await box.pressSequentially(digits);
    await expect(box).toHaveValue(digits);
    // The backslash escapes the plus, and the space after the code keeps +1 from matching a longer
    // one. The United States and Canada share +1, so the country's name is checked with it.
    await expect(select).toHaveAccessibleName(new RegExp(`${country}.*\\${dialCode} `));
  });
}

test("filters change nothing before Apply", async ({ page }) => {
  await page.goto("/controls");
  const applied = page.getByText("Applied filters:");
  const open = page.getByRole("button", { name: "Open filters" });
  await open.click();
  await page.getByRole("dialog").getByRole("button", { name: "Crypto" }).click();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(applied).toHaveText("Applied filters: {}");

  // Crypto is not pressed again: the choice left behind by Escape waits in the dialog, and Apply
  // is what hands it on.
  await open.click();
  await page.getByRole("button", { name: "Apply" }).click();
  await expect(applied).toContainText("Crypto");
});

for (const width of [390, 1440]) {
  test(`at ${width} px a moment can be no earlier than allowed`, async ({ page }) => {
    await page.clock.setFixedTime(new Date("2026-03-02T14:55:20Z"));
    await page.setViewportSize({ width, height: 900 });
    await page.goto("/controls");
    const field = page.getByRole("button", { name: /^Starts/ });
    await field.click();
    const picker = page.getByRole("dialog");
    // A sheet scrolls itself into place: what the journey scrolls meanwhile moves it past that.
    await expect(picker).toBeInViewport({ ratio: 1 });
    // The day before the fixed one. The space in front of the 1 keeps 11, 21 and 31 March from
    // matching.
    await expect(picker.getByRole("button", { name: / 1 March/ })).toBeDisabled();
    await picker.getByRole("button", { name: "Set" }).click();
    await expect(field).toHaveText("03/02/26 - 15:06:00");
  });
}

test("the keyboard's frame stands round a control, not round what holds it", async ({ page }) => {
  await page.goto("/controls");
  const select = page.getByRole("button", { name: /^Select Market$|Market/ }).first();
  await page.getByRole("textbox", { name: "Time" }).focus();
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  await expect(select).toBeFocused();
  // What holds the control may carry the focus attribute too, so the elements are narrowed to
  // those with an outline drawn.
  const framed = await page
    .locator("[data-focus-visible]")
    .evaluateAll((all) =>
      all.filter((one) => getComputedStyle(one).outlineStyle !== "none").map(({ tagName }) => tagName),
    );
  expect(framed).toEqual(["BUTTON"]);
});
