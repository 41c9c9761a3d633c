/*
 * Journeys through the account settings: tabs, phone number, password, notification channels,
 * Telegram, referrals and what a phone adds to them. A typical one opens a tab with a stored
 * session, changes something, and compares the screen with the body or query that the back end
 * recorded. Failures are ordered beforehand with the `answer` command; without `times` it is
 * relied on to spoil a single request, so pressing the same control again succeeds. The locators
 * at the top take the page and are looked up afresh at each use, which lets them serve before and
 * after a change of tab.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn, openThroughLogin, PASSWORD } from "./signIn";

const SETTINGS = "/account-settings";

const tab = (page: Page, name: string) => page.getByRole("tab", { name });
const saveButton = (page: Page) => page.getByRole("button", { name: "Save changes" });
/**
 * The dialog that holds up leaving while something is unsaved. "Yes" saves and then goes on, "No"
 * drops the change and goes on, and a save that fails keeps the user where they were.
 */
const question = (page: Page) => page.getByRole("dialog", { name: "Unsaved changes" });
/**
 * The box holds the number without its country code: 687654321 typed here is sent as +31687654321.
 */
const phone = (page: Page) => page.getByRole("textbox", { name: "Phone number" });

test("the open tab is in the address and comes back on the next visit", async ({ page }) => {
  // No tab is called "wallet", so the page falls back to Security. The check below makes sure that
  // this fallback is not remembered as if somebody had chosen it.
  await openSignedIn(page, `${SETTINGS}?tab=wallet`);
  await expect(tab(page, "Security")).toHaveAttribute("aria-selected", "true");
  const remembered = () => page.evaluate(() => localStorage.getItem("account-settings-active-tab"));
  expect(await remembered()).toBeNull();

  // Changing the tab may rewrite `tab` alone; the other parameter and the hash have to survive it.
  await page.goto(`${SETTINGS}?tab=security&from=mail#top`);
  await tab(page, "Referral").click();
  await expect(page).toHaveURL(`${SETTINGS}?tab=referral&from=mail#top`);
  await expect.poll(remembered).toBe("referral");
  // With no tab in the address, the remembered one decides.
  await page.goto(SETTINGS);
  await expect(tab(page, "Referral")).toHaveAttribute("aria-selected", "true");

  await page.locator(".side-menu").hover();
  // Pinning keeps the menu unfolded while the pointer goes back and forth between it and the tabs.
  await page.getByRole("button", { name: "Pin sidebar" }).click();
  await page.getByRole("button", { name: "Settings" }).click();
  const entry = page.getByRole("link", { name: "Security" });
  await entry.click();
  await tab(page, "Notifications").click();
  await expect(tab(page, "Notifications")).toHaveAttribute("aria-selected", "true");
  // The same link is pressed again with the settings already on screen: the tab must follow it
  // then too, not just when the page is first opened.
  await entry.click();
  await expect(tab(page, "Security")).toHaveAttribute("aria-selected", "true");
});

test("a changed phone number is saved on the way to another tab", async ({ page, backEnd }) => {
  await openSignedIn(page, SETTINGS);
  await expect(phone(page)).toHaveValue("612345678");
  // Nothing differs from the stored number yet, so there is nothing to save.
  await expect(saveButton(page)).toBeDisabled();
  await phone(page).fill("687654321");
  await tab(page, "Notifications").click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  // After the save the tab that was asked for opens by itself, without a second click.
  await expect(tab(page, "Notifications")).toHaveAttribute("aria-selected", "true");
  const [saved] = await backEnd.requests("/api/settings/phone_number");
  expect(saved?.body).toEqual({ phoneNumber: "+31687654321" });

  await tab(page, "Security").click();
  await expect(phone(page)).toHaveValue("687654321");
  await phone(page).fill("611111111");
  await tab(page, "Notifications").click();
  // "No" throws 611111111 away, so the field shows the last saved number again on return.
  await question(page).getByRole("button", { name: "No" }).click();
  await tab(page, "Security").click();
  await expect(phone(page)).toHaveValue("687654321");
});

test("an emptied phone number is removed", async ({ page, backEnd }) => {
  await openSignedIn(page, SETTINGS);
  await phone(page).fill("");
  await phone(page).press("Tab");
  await saveButton(page).click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  const [saved] = await backEnd.requests("/api/settings/phone_number");
  // Removal is sent as an empty string, not as a country code with nothing behind it.
  expect(saved?.body).toEqual({ phoneNumber: "" });
  // The empty value now counts as the saved one, so the button is locked again.
  await expect(saveButton(page)).toBeDisabled();
  await expect(phone(page)).toHaveValue("");
});

test("a phone number that cannot be saved keeps the tab and says why", async ({ page, backEnd }) => {
  await openSignedIn(page, SETTINGS);
  await phone(page).fill("12");
  // The button is locked for an invalid number, yet the question still offers to save it. That way
  // round the button needs its own check, which is what the next steps try.
  await expect(saveButton(page)).toBeDisabled();
  await tab(page, "Referral").click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(question(page)).toHaveCount(0);
  await expect(page.getByText("Please enter a valid phone number")).toBeVisible();
  await expect(phone(page)).toHaveValue("12");
  // The number was turned down in the client; no request went out.
  expect(await backEnd.requests("/api/settings/phone_number")).toEqual([]);

  await phone(page).fill("687654321");
  // This time the number is valid and the back end refuses it. Leaving for another page has to be
  // called off just like a change of tab.
  await backEnd.command("answer", { method: "PATCH", path: "/api/settings/phone_number", status: 500 });
  await page.getByRole("link", { name: "Community" }).first().click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByRole("alert").filter({ hasText: "Unknown error" })).toBeVisible();
  await expect(phone(page)).toHaveValue("687654321");
  await expect(page).toHaveURL(SETTINGS);
});

test("a changed phone number is asked about on the way out of the password change too", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page, SETTINGS);
  await phone(page).fill("687654321");
  await page.getByRole("button", { name: "Change password" }).click();
  // The password form hides the phone field, but the change in it still counts as unsaved and must
  // bring up the question.
  await expect(phone(page)).toBeHidden();
  await backEnd.command("answer", { method: "PATCH", path: "/api/settings/phone_number", status: 400 });
  await page.getByRole("link", { name: "Community" }).first().click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByRole("alert").filter({ hasText: "Unknown error" })).toBeVisible();
  // The failed save leads back to the phone field with the typed number in it, and "Change
  // password" can be pressed once more.
  await expect(phone(page)).toHaveValue("687654321");

  await page.getByRole("button", { name: "Change password" }).click();
  await page.getByRole("link", { name: "Community" }).first().click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page).toHaveURL(/\/community/);
  // The refused attempt is in the list as well, so the last request is the one that was saved.
  const saved = (await backEnd.requests("/api/settings/phone_number")).at(-1);
  expect(saved?.body).toEqual({ phoneNumber: "+31687654321" });
});

test("a new password must differ from the old one", async ({ page }) => {
  await openSignedIn(page, SETTINGS);
  // An unsaved change is made first, to see at the end that the password change neither loses nor
  // saves it.
  await phone(page).fill("687654321");
  await page.getByRole("button", { name: "Change password" }).click();
  const oldPassword = page.getByLabel("Enter old password");
  const newPassword = page.getByLabel("Enter new password");
  const submit = page.getByRole("button", { name: "Submit" });
  await expect(oldPassword).toBeFocused();
  await newPassword.fill("short");
  await expect(submit).toBeDisabled();
  // The new password is long enough to unlock the button although the old one is still empty. That
  // gap is reported after the press.
  await newPassword.fill(PASSWORD);
  await submit.click();
  await expect(page.getByText("Please fill in all fields")).toBeVisible();

  // Old and new are now the same, which leads to a dialog and, once it is closed, a message on the
  // page.
  await oldPassword.fill(PASSWORD);
  await submit.click();
  await page.getByRole("dialog", { name: "Invalid password" }).getByRole("button", { name: "OK" }).click();
  await expect(page.getByText("New password should be different from the old password.")).toBeVisible();
  await newPassword.fill("Another!2027");
  await submit.click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  // What stood on the page before is still there.
  await expect(phone(page)).toHaveValue("687654321");
  // The button is still enabled, so the phone number is still waiting to be saved.
  await expect(saveButton(page)).toBeEnabled();
});

test("notification channels are saved together", async ({ page, backEnd }) => {
  await openSignedIn(page, `${SETTINGS}?tab=notifications`);
  const inApp = page.getByRole("switch", { name: "In-app notifications" });
  await expect(inApp).toBeChecked();
  await page.getByText("In-app notifications").click();
  const path = "/api/settings/update/notifications";
  // The refusal carries an empty list of errors, so there is no text to show from it and the
  // general message has to step in.
  await backEnd.command("answer", { method: "PATCH", path, status: 400, body: { errors: [] } });
  await saveButton(page).click();
  await expect(page.getByRole("alert").filter({ hasText: "Unknown error" })).toBeVisible();
  // A refused save leaves the choice as the user made it, so pressing the button again sends the
  // same choice. The Telegram switch in the next test goes back instead.
  await expect(inApp).not.toBeChecked();
  await saveButton(page).click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  await expect(saveButton(page)).toBeDisabled();
  await expect(inApp).not.toBeChecked();
  // The body names all four channels although one was changed; leaving the others out would not
  // match.
  expect((await backEnd.requests(path)).at(-1)?.body).toEqual({
    inAppNotification: false,
    emailNotification: true,
    pushNotification: false,
    telegramNotificationsEnabled: false,
  });
});

test("Telegram is connected on its own page and disconnected here", async ({ page, backEnd }) => {
  await openSignedIn(page, `${SETTINGS}?tab=notifications`);
  const telegram = page.getByRole("switch", { name: "Telegram notifications" });
  const press = () => page.getByText("Telegram notifications").click();
  // The 200 ms hold the answer back long enough for the switch to be seen in its state before the
  // failure arrives.
  const fail = (method: string, path: string) =>
    backEnd.command("answer", { method, path, status: 500, delay: 200 });

  await fail("POST", "/api/telegram/link");
  await press();
  // The switch moves ahead of the answer and returns when the request fails. The two checks must
  // stand in this order, because it was off before the press as well.
  await expect(telegram).toBeChecked();
  await expect(telegram).not.toBeChecked();
  await press();
  await expect(page).toHaveURL(/\/website\/telegram\?start=/);

  // Coming back must show the connection made meanwhile, not the state from before leaving.
  await page.goBack();
  await expect(telegram).toBeChecked();
  await fail("DELETE", "/api/telegram/unlink");
  await press();
  // The same pattern the other way round: off at once, on again after the failure, and off for
  // good at the second press.
  await expect(telegram).not.toBeChecked();
  await expect(telegram).toBeChecked();
  await press();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  await expect(telegram).not.toBeChecked();
});

test("referrals are searched and filtered", async ({ page, backEnd }) => {
  await openSignedIn(page, `${SETTINGS}?tab=referral`);
  const path = "/api/settings/filter/referrals";
  const lastQuery = async () => (await backEnd.requests(path)).at(-1)?.query;
  const row = (name: string) => page.getByRole("row").filter({ hasText: name });
  await expect(row("farah_n")).toBeVisible();
  // Typing key by key matters here: `fill` would set "fa" in one go, and the query for "f"
  // expected below would never be sent.
  await page.getByRole("searchbox", { name: "Search" }).pressSequentially("fa");
  await expect(row("dhalv")).toHaveCount(0);
  await expect
    .poll(async () => (await backEnd.requests(path)).map(({ query }) => query))
    .toEqual(expect.arrayContaining([{}, { username: "f" }, { username: "fa" }]));

  const filters = page.getByRole("dialog", { name: "Filters" });
  await page.getByRole("button", { name: "Filters" }).click();
  for (const choice of ["Gold", "Diamond", "Not deposited"])
    await filters.getByRole("button", { name: choice, exact: true }).click();
  await filters.getByRole("button", { name: "Apply" }).click();
  await expect(page.getByText("No referrals found")).toBeVisible();
  // Several ranks are joined by a comma, and "Not deposited" becomes "0". The ranges were not
  // touched, yet they go along with their full bounds, 0 to 10000 and 0 to 100.
  expect(await lastQuery()).toEqual({
    username: "fa",
    rank: "Gold,Diamond",
    hasDeposit: "0",
    profitFrom: "0",
    profitTo: "10000",
    winningRateFrom: "0",
    winningRateTo: "100",
  });
  await page.getByRole("button", { name: "Filters" }).click();
  await filters.getByRole("button", { name: "Clear all filters" }).click();
  // Clearing the filters leaves the search for "fa" in place, which this row still matches.
  await expect(row("farah_n")).toBeVisible();

  // A list tries again by itself, so a single failure might never bring up the "Try again" button.
  await backEnd.command("answer", { path, status: 500, times: 2 });
  await page.getByRole("searchbox", { name: "Search" }).fill("dhalv");
  await page.getByRole("button", { name: "Try again" }).click();
  await row("dhalv").click();
  await expect(page).toHaveURL(/\/profile\/user\/\d+$/);
});

test("the referral link is copied and shared", async ({ page, context }) => {
  // Without these permissions the test could not read the clipboard back further down.
  await context.grantPermissions(["clipboard-read", "clipboard-write"]);
  await openSignedIn(page, `${SETTINGS}?tab=referral`);
  const link = page.getByLabel("Referral Link");
  await expect(link).toHaveValue(/\/signup\?referralCode=Q\d+$/);
  await page.getByRole("button", { name: "Copy" }).click();
  await expect(page.getByText("Referral link copied to clipboard!")).toBeVisible();
  const url = await link.inputValue();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(url);
  // Makes copying fail from here on. The page then has to focus the field and select the whole
  // link, so that the user can copy it by hand.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error("refused"))));
  await page.getByRole("button", { name: "Copy", exact: true }).click();
  await expect(link).toBeFocused();
  expect(await page.evaluate(() => String(getSelection()))).toBe(url);

  for (const [network, query] of [
    ["Twitter", { text: `Join me on Qeullors! Use my referral link: ${url}` }],
    ["Facebook", { u: url }],
    ["LinkedIn", { url }],
  ] as const) {
    // The wait has to begin before the click, or the popup could open before anybody listens for
    // it.
    const popup = page.waitForEvent("popup");
    await page.getByRole("button", { name: network }).click();
    const shared = await popup;
    await shared.waitForURL(/share/);
    // `searchParams` decodes the values, so the link is compared as plain text. Comparing the
    // whole object also rules out extra parameters.
    expect(Object.fromEntries(new URL(shared.url()).searchParams)).toEqual(query);
  }
});

test("a profile that cannot be loaded is never saved over", async ({ page, backEnd }) => {
  await backEnd.command("answer", { path: "/api/settings/profile", status: 404, times: 2 });
  await openSignedIn(page, `${SETTINGS}?tab=notifications`);
  // While the profile is missing no switch may be shown: its state would be made up, and saving it
  // would overwrite the real one.
  await expect(page.getByRole("switch", { name: "Email notifications" })).toHaveCount(0);
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByRole("switch", { name: "Email notifications" })).toBeChecked();
});

test("no serious accessibility fault", async ({ page }) => {
  await openSignedIn(page, SETTINGS);
  for (const name of ["Security", "Notifications", "Referral"]) {
    await tab(page, name).click();
    await expect(tab(page, name)).toHaveAttribute("aria-selected", "true");
    // A selected tab says nothing yet about the content below it, which gets a second to appear
    // before it is checked.
    await page.waitForTimeout(1000);
    await expectAccessible(page);
  }
});

test.describe("on a phone", () => {
  // Applies to this group alone. The denied push permission is what makes the Notifications tab
  // point to the system settings.
  test.use({ phone: { platform: "android", push: "denied", biometrics: "touch" } });

  test("biometric login and the phone's own settings", async ({ page }) => {
    await openThroughLogin(page, SETTINGS);
    // A dialog stands over the settings after the login and has to go before the switches can be
    // reached.
    await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
    const biometrics = page.getByRole("switch", { name: "Biometric Login" });
    // The fingerprint check fails first, which must leave the switch off; the same press with a
    // passing check turns it on.
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    await page.getByText("Biometric Login").click();
    await expect(biometrics).not.toBeChecked();
    await page.evaluate(() => window.phone.set({ biometricsPass: true }));
    await page.getByText("Biometric Login").click();
    await expect(biometrics).toBeChecked();

    await tab(page, "Notifications").click();
    await expect(page.getByText("Disabled in system settings")).toBeVisible();
    await page.getByRole("button", { name: "Open Settings" }).click();
    // The calls are reduced to their names inside the page, as `evaluate` can hand over nothing
    // but serialisable values.
    const calls = await page.evaluate(() => window.phone.calls.map(({ name }) => name));
    expect(calls).toContain("NativeSettings.open");
  });
});
