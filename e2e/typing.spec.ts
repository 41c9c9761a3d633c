/*
 * Checks text fields with input that plain key presses do not cover: words composed by an input
 * method, digits of several scripts, and dates typed section by section. Composition is driven
 * through the browser's debugging protocol, other text through Playwright's keyboard. The date
 * test counts requests as well as reading them, so its steps depend on their order.
 */
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/** What keyboards of all languages write arrives, and stays as it was typed. */

test("a name is cut only once the keyboard has composed it", async ({ page }) => {
  await openSignedIn(page, "/profile");
  const name = page.getByLabel("First Name");
  await name.fill("");
  // Playwright's keyboard has no call for an unfinished composition. The debugging protocol has,
  // but in Chromium-based browsers only.
  const keyboard = await page.context().newCDPSession(page);
  // The field takes 8 characters, and the last of these texts has 9. It must stay whole, since
  // cutting it here would disturb the word being composed.
  for (const text of ["z", "zh", "zhi'qian", "zhi'qiang"]) {
    await keyboard.send("Input.imeSetComposition", {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
    await expect(name).toHaveValue(text);
  }
  // Committing replaces the nine Latin letters and marks with two characters, well within the
  // limit.
  await keyboard.send("Input.insertText", { text: "志强" });
  await expect(name).toHaveValue("志强");
  await keyboard.send("Input.imeSetComposition", {
    text: "Maximilian",
    selectionStart: 10,
    selectionEnd: 10,
  });
  // Nor is it saved cut meanwhile, as phones compose every word.
  await expect(page.getByText("Maximum 8 characters")).toBeVisible();
  await expect(page.getByRole("button", { name: "Save changes" })).toBeDisabled();
  // Now the word is final and is cut: 2 characters are there already, so 6 of the 10 letters fit.
  await keyboard.send("Input.insertText", { text: "Maximilian" });
  await expect(name).toHaveValue("志强Maximi");
});

test("a fee takes the digits of any script, and the mouse wheel leaves it alone", async ({ page }) => {
  await openSignedIn(page, "/controls/create-battle");
  const fee = page.getByLabel("Entry fee");
  await fee.click();
  // One, five and zero in Devanagari, Arabic-Indic and full-width digits, which the field turns
  // into 150.
  await page.keyboard.insertText("१");
  await page.keyboard.insertText("٥");
  await page.keyboard.insertText("０");
  await expect(fee).toHaveValue("150");
  // The click above left the field focused and the pointer over it, the situation in which a
  // number field may change with the wheel.
  await page.mouse.wheel(0, 100);
  await page.waitForTimeout(200);
  await expect(fee).toHaveValue("150");
});

test("a range of days may be open at its end or emptied, and says when it ends before it begins", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page, "/controls/wallet");
  // Waits for the first list. Its request is number 1 in the counts below.
  await expect(page.getByText("#90400")).toBeVisible();
  const panel = page.getByRole("dialog", { name: "Filters" });
  const problem = panel.getByText("End date must be after start date");
  const openFilters = () => page.getByRole("button", { name: "Filters" }).click();
  const dayOf = (field: string) => panel.getByRole("spinbutton", { name: new RegExp(`^day, ${field}`) });
  // Typing starts in the day section and moves on by itself, so 02032026 fills in day 02, month 03
  // and year 2026.
  const typeDay = async (field: string, day: string) => {
    await dayOf(field).click();
    await page.keyboard.type(day);
  };
  const apply = () => panel.getByRole("button", { name: "Apply" }).click();
  // Sums up the latest request in one text, such as "3: 2026-03-04 to 2026-03-06", with "-" for a
  // day that was not sent. The leading count shows that an Apply sent exactly one request and that
  // typing or clearing sent none.
  const appliedDays = async () => {
    const requests = await backEnd.requests("/api/transactions/wallet");
    const filters = requests.at(-1)?.body as Record<string, string> | undefined;
    const days = [filters?.startDateFrom, filters?.startDateTo].map((moment) => moment?.slice(0, 10) ?? "-");
    return `${requests.length}: ${days.join(" to ")}`;
  };

  await openFilters();
  await typeDay("End Date", "02032026");
  await panel.getByRole("button", { name: "Clear all filters" }).click();
  await expect(dayOf("End Date")).toHaveText("dd");
  await typeDay("End Date", "02032026");
  await panel.getByRole("button", { name: "Bonus" }).click();
  await apply();
  // An end without a beginning is not sent, although 2 March was typed.
  await expect.poll(appliedDays).toBe("2: - to -");

  await openFilters();
  await typeDay("Start Date", "04032026");
  await typeDay("End Date", "02032026");
  await expect(problem).toBeVisible();
  await typeDay("End Date", "06032026");
  await expect(problem).toHaveCount(0);
  await apply();
  await expect.poll(appliedDays).toBe("3: 2026-03-04 to 2026-03-06");

  await openFilters();
  await panel.getByRole("spinbutton", { name: /^year, Start Date/ }).click();
  // Backspace empties a section and then steps to the one before it, so the loop runs from the
  // year back until the day shows its placeholder.
  while ((await dayOf("Start Date").innerText()) !== "dd") await page.keyboard.press("Backspace");
  await apply();
  await expect.poll(appliedDays).toBe("4: - to -");

  await openFilters();
  await panel.getByRole("button", { name: "Clear all filters" }).click();
  // Thai, Persian and Devanagari digits for 05 03 2026. With no end day, the range stays open.
  await typeDay("Start Date", "๐๕۰۳२०२६");
  await apply();
  await expect.poll(appliedDays).toBe("5: 2026-03-05 to -");
});
