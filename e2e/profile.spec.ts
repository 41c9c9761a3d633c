/*
 * Tests editing the profile, from typing into a field to what the back end has stored in the end.
 * The small locators at the top are shared by the tests, `editAndLeave` stops at the question
 * about unsaved changes, and `savedProfile` loads the page again to read the stored state. Some
 * tests also change data behind the page's back, or let a save fail, to see that nobody's changes
 * are lost. The last two cover deleting an account.
 */
import type { Page } from "@playwright/test";
import type { SettingsProfile } from "../src/core/api/account/types";
import { expect, test } from "./journey";
import { DEMO, logIn, openSignedIn } from "./signIn";

const firstName = (page: Page) => page.getByLabel("First Name");
/**
 * The app's own dialog. Questions asked by the browser itself do not appear here and are caught by
 * an event, as in the last test.
 */
const question = (page: Page) => page.getByRole("dialog", { name: "Unsaved changes" });
/**
 * Found by its English label, so it cannot be used once the client's language has changed.
 */
const saveButton = (page: Page) => page.getByRole("button", { name: "Save changes" });

/** The profile as the back end tells it anew. */
async function savedProfile(page: Page): Promise<SettingsProfile> {
  // An answer still on its way to the page before must not be taken for it.
  await page.goto("about:blank");
  // Registered before the navigation, so the answer cannot slip past. The pattern ends with the
  // path, which leaves out longer addresses that merely begin the same way.
  const answer = page.waitForResponse(/\/api\/settings\/profile$/);
  await page.goto("/profile");
  return (await answer).json();
}

/**
 * Ends with the question open. The caller has to answer it.
 */
async function editAndLeave(page: Page) {
  await openSignedIn(page, "/profile");
  await firstName(page).fill("Mara");
  await page.getByRole("link", { name: "Community" }).first().click();
  await expect(question(page)).toBeInViewport();
}

test("a field is changed and saved", async ({ page }) => {
  await openSignedIn(page, "/profile");
  await expect(saveButton(page)).toBeDisabled();
  await firstName(page).fill("");
  await expect(page.getByText("You must fill in the First Name")).toBeVisible();
  // Typed key by key, because `fill` sets the value directly and may pass over a limit on typing.
  // Of the ten letters in "Maximilian" the field keeps the first eight.
  await firstName(page).pressSequentially("Maximilian");
  await expect(firstName(page)).toHaveValue("Maximili");
  await page.getByRole("button", { name: /Country/ }).click();
  await page.getByRole("searchbox").fill("portu");
  await page.getByRole("option", { name: "Portugal" }).click();
  await saveButton(page).click();

  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  await expect(page.getByText("Maximili Kestrel")).toBeVisible();
  await expect(saveButton(page)).toBeDisabled();
  // Right after a save the link leads straight on, with no question in between.
  await page.getByRole("link", { name: "Community" }).first().click();
  await expect(page).toHaveURL(/\/community/);

  // Besides the two changed fields, this makes sure that the others were not altered by the save.
  expect(await savedProfile(page)).toMatchObject({
    username: "marlow_kestrel",
    firstName: "Maximili",
    lastName: "Kestrel",
    country: "Portugal",
    notificationLanguage: "en",
  });
});

test("a taken username cannot be saved, a suggested one can", async ({ page, backEnd }) => {
  await openSignedIn(page, "/profile");
  const username = page.getByLabel("Username");
  // A check that fails takes nobody from what was typed.
  const failed = page.waitForResponse(/username\/check/);
  await backEnd.command("answer", { path: "/api/profiles/username/check", status: 500 });
  await username.fill("ines");
  // Waits until the failing answer has been used for the first name, so that the next check gets a
  // true one.
  await failed;
  await username.fill("ines volta");
  await expect(page.getByText("Username is available")).toBeVisible();
  // A single character decides: the name with a space is free, the one with an underscore is
  // taken.
  await username.fill("ines_volta");
  await expect(page.getByText("Username is already taken")).toBeVisible();
  await expect(saveButton(page)).toBeDisabled();
  await page.getByRole("button", { name: "ines_volta_77" }).click();
  await expect(page.getByText("Username is available")).toBeVisible();
  await saveButton(page).click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  // The page's header takes over the new name without a reload.
  await expect(page.getByRole("banner").getByRole("link", { name: "Profile" })).toContainText("ines_volta");
});

// Makes two tests out of one. Both answers leave the page, but only Yes stores the new name, while
// No keeps the old one.
for (const [answer, name] of [
  ["Yes", "Mara"],
  ["No", "Marlow"],
] as const) {
  test(`unsaved changes, left with ${answer}`, async ({ page }) => {
    await editAndLeave(page);
    await question(page).getByRole("button", { name: answer }).click();
    await expect(page).toHaveURL(/\/community/);
    expect((await savedProfile(page)).firstName).toBe(name);
  });
}

test("a save that fails keeps the page and its changes, and asks again", async ({ page, backEnd }) => {
  await editAndLeave(page);
  const body = { errors: [{ message: "The name is not allowed" }] };
  // Limited to POST, so that only the save is refused and other requests to the same path are not.
  await backEnd.command("answer", { method: "POST", path: "/api/settings", status: 500, body });
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(question(page)).toHaveCount(0);
  await expect(page.getByRole("alert").filter({ hasText: "The name is not allowed" })).toBeVisible();
  await expect(page).toHaveURL("/profile");
  // What was typed must survive the failure, or there would be nothing left to save at the second
  // attempt.
  await expect(firstName(page)).toHaveValue("Mara");

  await page.getByRole("link", { name: "Community" }).first().click();
  // The prepared failure is used up, so the same answer now saves and leaves.
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(page).toHaveURL(/\/community/);
  expect((await savedProfile(page)).firstName).toBe("Mara");
});

test("Yes with a missing name stays on the page", async ({ page }) => {
  await openSignedIn(page, "/profile");
  // A single space is not an empty field, but has to count as a missing name all the same.
  await firstName(page).fill(" ");
  await page.getByRole("link", { name: "Community" }).first().click();
  await question(page).getByRole("button", { name: "Yes" }).click();
  await expect(question(page)).toHaveCount(0);
  await expect(page).toHaveURL("/profile");
  await expect(page.getByText("You must fill in the First Name")).toBeVisible();
});

test("the client's language, chosen on the page, is not undone by a save", async ({ page }) => {
  await openSignedIn(page, "/profile");
  await firstName(page).fill("Mara");
  // The menu is hovered first to bring out its language button.
  await page.locator(".side-menu").hover();
  await page
    .getByRole("button", { name: /English/ })
    .first()
    .click();
  await page.getByRole("option", { name: "Deutsch" }).click();
  // The page's own language field has to follow the choice made in the menu. Otherwise the save
  // would send the old language back.
  await expect(page.getByRole("main").getByRole("button", { name: /Deutsch/ })).toBeVisible();
  // Found by its class, since its label is no longer in English. For the same reason success is
  // read from the displayed name and not from the message.
  await page.locator(".profile__save button").click();
  await expect(page.getByText("Mara Kestrel")).toBeVisible();
  expect(await savedProfile(page)).toMatchObject({ firstName: "Mara", notificationLanguage: "de" });
});

test("what was changed elsewhere meanwhile is not undone by a save", async ({ page, backEnd }) => {
  await openSignedIn(page, "/profile");
  await firstName(page).fill("Mara");
  // Borrows the authorization header from one of the page's own requests, so that the calls below
  // act for the same user while the page knows nothing of them.
  const [request] = await backEnd.requests("/api/settings/profile");
  const elsewhere = { headers: { authorization: request?.headers.authorization ?? "" } };
  const settings = `${backEnd.origin}/api/settings`;
  await page.request.patch(`${settings}/phone_number`, {
    ...elsewhere,
    data: { phoneNumber: "+31687654321" },
  });
  // The page still holds the old phone number at this point. Sending everything it knows would
  // overwrite the new one.
  await saveButton(page).click();
  await expect(page.getByText("Changes saved successfully")).toBeVisible();
  expect(await savedProfile(page)).toMatchObject({ firstName: "Mara", phoneNumber: "+31687654321" });

  await page.goto("/account-settings?tab=notifications");
  const push = page.getByRole("switch", { name: "Push notifications" });
  // Changes one switch, so that there is something to save.
  await page.getByText("Email notifications").click();
  // Confirms the starting state, without which the last check would prove nothing.
  await expect(push).not.toBeChecked();
  await page.request.patch(`${settings}/update/notifications`, {
    ...elsewhere,
    data: {
      inAppNotification: true,
      emailNotification: true,
      pushNotification: true,
      telegramNotificationsEnabled: false,
    },
  });
  await saveButton(page).click();
  // After the save the page also shows the value that was set elsewhere.
  await expect(push).toBeChecked();
});

test("a logout asks nothing of unsaved changes", async ({ page }) => {
  await openSignedIn(page, "/profile");
  await firstName(page).fill("Mara");
  await page.locator(".side-menu").hover();
  await page.getByRole("button", { name: "Log Out" }).click();
  await expect(page).toHaveURL("/login");
  // Neither the question about unsaved changes nor another dialog may be left over on the login
  // page.
  await expect(page.getByRole("dialog")).toHaveCount(0);
});

test("a new picture leaves the unsaved changes alone", async ({ page }) => {
  await openSignedIn(page, "/profile");
  await firstName(page).fill("Mara");
  const picture = page.getByRole("main").locator(".profile__picture img");
  const pickPicture = () => page.getByRole("button", { name: "Select profile picture" }).click();

  await pickPicture();
  await page.getByRole("button", { name: "Select image 2" }).click();
  await expect(picture).toHaveAttribute("src", /^data:image\/svg/);

  await pickPicture();
  const chooser = page.waitForEvent("filechooser");
  await page.getByRole("button", { name: "Upload your own image" }).click();
  // A screenshot serves as a real PNG, which spares a file on disk.
  const photograph = { name: "me.png", mimeType: "image/png", buffer: await page.screenshot() };
  await (await chooser).setFiles(photograph);
  // A PNG went in and a JPEG is shown, so the picture was converted on the way.
  await expect(picture).toHaveAttribute("src", /^data:image\/jpeg/);

  await expect(firstName(page)).toHaveValue("Mara");
  // The value alone is not enough: the page must also still know that it is unsaved, which the
  // question shows.
  await page.getByRole("link", { name: "Community" }).first().click();
  await expect(question(page)).toBeInViewport();
});

test("an account with a running battle stays", async ({ page, backEnd }) => {
  await openSignedIn(page, "/profile");
  await page.getByRole("button", { name: "Delete account" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Delete account" }).click();
  await expect(page.getByText("only after all battles have ended")).toBeVisible();
  // The refusal comes before a code is sent.
  expect(await backEnd.mail(DEMO)).toEqual([]);
});

test("an account goes only with the right code", async ({ page, backEnd, signIn }) => {
  const email = "new@quellors.example";
  await signIn(email);
  // A new account has to choose a user name before the dialog closes and the profile can be
  // opened.
  await page.getByLabel("User name").fill("short_stay");
  await page.getByRole("button", { name: "Submit" }).click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await page.goto("/profile");
  // Nothing of an account that goes is worth a question.
  await firstName(page).fill("Mara");
  const questions: string[] = [];
  // Catches the browser's own questions, such as the one on leaving a page. Once there is a
  // listener it has to answer them, or the page would hang. They are accepted so that the test
  // goes on, and recorded so that the check at the end can show that none came.
  page.on("dialog", (browserQuestion) => {
    questions.push(browserQuestion.type());
    void browserQuestion.accept();
  });
  await page.getByRole("button", { name: "Delete account" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Delete account" }).click();

  const code = page.getByLabel("Verification Code");
  const confirm = page.getByRole("button", { name: "Delete My Account" });
  await expect(code).toBeFocused();
  await expect(page.getByRole("button", { name: /Resend in \d+s/ })).toBeDisabled();
  // Dashes and spaces are dropped. Five digits remain, one too few for the button to be enabled.
  await code.fill("00-00 0");
  await expect(code).toHaveValue("00000");
  await expect(confirm).toBeDisabled();
  await code.fill("000000");
  await confirm.click();
  await expect(code).toHaveAccessibleDescription("Invalid or expired verification code");
  // A wrong code stays in the field, so that it can be corrected.
  await expect(code).toHaveValue("000000");

  // Read only now, after the wrong attempt: the code that was mailed still has to work.
  const [mail] = await backEnd.mail(email);
  await code.fill(mail?.code ?? "");
  await confirm.click();
  await expect(page).toHaveURL("/login");
  expect(questions).toEqual([]);
  // Nothing of the user may stay behind in the browser's storage.
  expect(await page.evaluate(() => localStorage.getItem("user-storage"))).toBeNull();
  await logIn(page, email);
  // Signing in again fails with some message at the password field, whatever its wording: the
  // account is gone.
  await expect(page.getByLabel("Password", { exact: true })).toHaveAccessibleDescription(/\w/);
});
