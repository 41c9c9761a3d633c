/*
 * Keeps a client open while something around it fails, and checks that it recovers without losing
 * the session or typed text. Many tests abort requests for script files through `page.route` and
 * later lift the block, as if a release had removed files or the network had dropped them.
 * `window.isOld` serves as a mark that vanishes when the page is loaded anew. The last tests turn
 * to a second tab and to storage that is cleared, forbidden or unable to keep a write.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { logIn, openSignedIn, openThroughLogin } from "./signIn";

/** The client stays open for hours: releases, tabs, connections and storage change around it. */

/** The list loads when it is wanted. */
const openLanguages = (page: Page) => page.getByRole("button", { name: /, Language$/ }).click();

test("after a release the pages of the new one open", async ({ page }) => {
  await page.goto("/login");
  // The old frame is gone until the page loads anew.
  await page.route(/PageFrame.*\.js/, (route) => route.abort(), { times: 1 });
  // Only the first request for the frame fails, so one reload is enough. Arriving at `/battles`
  // shows that the login has outlived it.
  await logIn(page);
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
  await expect(page).toHaveURL("/battles");
});

test("a page that never loads leaves a way to try again", async ({ page }) => {
  await openSignedIn(page);
  // Without `times` the block lasts until `unroute`, so a reload doesn't help either and the
  // client has to offer the button.
  await page.route(/TrainingCampPage.*\.js/, (route) => route.abort());
  await page.getByRole("link", { name: "Training Camp" }).click();
  const tryAgain = page.getByRole("button", { name: "Try Again" });
  await expect(tryAgain).toBeVisible();
  await page.unroute(/TrainingCampPage.*\.js/);
  await tryAgain.click();
  await expect(page.getByRole("tab").first()).toBeVisible();
});

test("a release takes no typed text away, and the next page is a new one", async ({ page }) => {
  await openSignedIn(page, "/community/create");
  const title = page.getByLabel("Title");
  await title.fill("Half a thought");
  // A property set on `window` lasts as long as the document, so its absence later proves a full
  // load.
  await page.evaluate(() => Object.assign(window, { isOld: true }));
  // Answers every asset with 404, like a server that no longer has the files of the old release.
  await page.route(/\/assets\//, (route) => route.fulfill({ status: 404 }));
  await page.getByRole("button", { name: /^Notification/ }).click();
  await page.getByRole("dialog", { name: "Notifications" }).getByRole("button", { name: "Close" }).click();
  // The list can't be loaded now. The client has to report that and not reload, since a reload
  // would empty the title field.
  await openLanguages(page);
  await expect(page.getByText("Something went wrong")).toBeVisible();
  await expect(title).toHaveValue("Half a thought");

  await page.unroute(/\/assets\//);
  // Leaving the page is the moment to change over: the link must end in a full load, which the
  // missing mark confirms.
  await page.getByRole("link", { name: "Battles" }).click();
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
  expect(await page.evaluate(() => "isOld" in window)).toBe(false);
});

/**
 * Notes the present time as that of a reload for a missing file. The client then shows its error
 * at once instead of loading the page anew, which would hide the message these tests look for.
 */
const reloadHasNotHelped = (page: Page) =>
  page.evaluate(() => sessionStorage.setItem("reloadedForChunk", String(Date.now())));

for (const { path, button, file, name } of [
  { path: "/battles", button: "Rules", file: /BattleRulesModal.*\.js/, name: "Battle Rules" },
  { path: "/community", button: "Reply", file: /PostDialogs.*\.js/, name: /reply/i },
]) {
  test(`"${button}" that could not be had says so, and opens by a later press`, async ({ page }) => {
    await openSignedIn(page, path);
    await reloadHasNotHelped(page);
    await page.route(file, (route) => route.abort());
    const opener = page.getByRole("button", { name: button }).first();
    await opener.click();
    await expect(page.getByText("Something went wrong")).toBeVisible();
    // With the file back, the same button must work without a reload. A client that kept the
    // failed load as its final result would fail here.
    await page.unroute(file);
    await opener.click();
    await expect(page.getByRole("dialog", { name })).toBeVisible();
  });
}

test("logging in after a release says that it failed, or loads the new one", async ({ page }) => {
  await page.goto("/login");
  await reloadHasNotHelped(page);
  // Blocks the code of both ways to sign in. The Google button reports the failure in an alert,
  // the form in the description of its password field.
  await page.route(/\/(signIn|socialSignIn).*\.js/, (route) => route.abort());
  await page.getByRole("button", { name: "Google" }).click();
  await expect(page.getByRole("alert")).toHaveText("Something went wrong");
  await logIn(page);
  await expect(page.getByLabel("Password", { exact: true })).toHaveAccessibleDescription(
    "Something went wrong",
  );
  // Takes away the note of a recent reload, so the next failure may load the page anew. `logIn`
  // had filled in the email, so an empty field proves that load.
  await page.evaluate(() => sessionStorage.clear());
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByLabel("Email")).toHaveValue("");
});

test("a start that misses a file signs nobody out", async ({ page }) => {
  await openSignedIn(page);
  // It is asked for ahead, and again when needed.
  await page.route(/secureStorageWeb/, (route) => route.abort(), { times: 2 });
  await page.reload();
  // A client that took the missing file for a missing session would end at the login page instead
  // of the lobby.
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
});

test("what is missing without a connection comes with the next one, and the page stays", async ({
  page,
  context,
}) => {
  await openSignedIn(page);
  const heading = page.getByRole("heading", { name: "Your Active Battles" });
  await expect(heading).toBeVisible();
  await page.evaluate(() => Object.assign(window, { isOld: true }));
  await context.setOffline(true);
  await openLanguages(page);
  // Gives the failed load time to do harm, such as replacing the page with an error.
  await page.waitForTimeout(500);
  await expect(heading).toBeVisible();
  await context.setOffline(false);
  // Nobody presses the button a second time: the list has to appear by itself once the connection
  // is back, and the mark checked next shows that no reload brought it.
  await expect(page.getByRole("option", { name: "Deutsch" })).toBeVisible();
  expect(await page.evaluate(() => "isOld" in window)).toBe(true);
});

test("tabs sign out and in together", async ({ page, context }) => {
  await openSignedIn(page);
  // Pages of one context share their storage, so this one acts as a second tab of the same
  // browser.
  const other = await context.newPage();
  await other.goto("/battles/history");
  await expect(other.getByRole("main")).toBeVisible();

  await page.locator(".side-menu").hover();
  await page.getByRole("button", { name: "Log out" }).click();
  await expect(page).toHaveURL("/login");
  await expect(other).toHaveURL("/login");
  // A remembered path would take the next login back to `/battles/history`. Following another
  // tab's logout must not leave one, which is why this tab ends at `/battles` below.
  expect(await other.evaluate(() => sessionStorage.getItem("redirectAfterLogin"))).toBeNull();

  await logIn(page);
  await expect(other).toHaveURL("/battles");
});

test("a sign-in after the site's data was cleared is kept", async ({ page }) => {
  await page.goto("/login");
  // A browser whose data is cleared while the page still reads it answers that read half a minute later.
  await expect(page.getByLabel("Email")).toBeVisible();
  // The clearing goes through the DevTools protocol, which Playwright offers in Chromium only.
  const client = await page.context().newCDPSession(page);
  await client.send("Storage.clearDataForOrigin", {
    origin: new URL(page.url()).origin,
    storageTypes: "indexeddb",
  });
  await logIn(page);
  await expect(page).toHaveURL("/battles");
  // Until here the session might live in memory alone. Only a reload shows that it was stored.
  await page.reload();
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
});

test("a browser that forbids storage still signs in and out", async ({ page }) => {
  // An init script runs before the page's own scripts and again at every load, so the client never
  // sees working storage.
  await page.addInitScript(() => {
    for (const name of ["localStorage", "sessionStorage", "indexedDB"]) {
      Object.defineProperty(window, name, {
        // The mere reading of the property throws, as it does in a browser that blocks storage.
        // Guarding only `getItem` or `setItem` would not be enough.
        get() {
          throw new DOMException("Access is denied for this document.", "SecurityError");
        },
      });
    }
    navigator.locks.request = () => Promise.reject(new DOMException("Access is denied.", "SecurityError"));
  });
  await openThroughLogin(page);
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
  await page.locator(".side-menu").hover();
  await page.getByRole("button", { name: "Log out" }).click();
  await expect(page).toHaveURL("/login");
  await logIn(page);
  await expect(page).toHaveURL("/battles");
});

test("on a full disk the next user signs in all the same", async ({ page, backEnd }) => {
  await openSignedIn(page);
  await page.locator(".side-menu").hover();
  await page.getByRole("button", { name: "Log out" }).click();
  await expect(page).toHaveURL("/login");
  // The browser grants each change, and drops it when its transaction ends.
  await page.evaluate(() => {
    // Keeps the native method, which the replacement calls with its own `this`; that is also why
    // the replacement is a `function` and no arrow.
    const { put } = IDBObjectStore.prototype;
    // Once committed, a transaction can't be aborted from here.
    IDBTransaction.prototype.commit = () => {};
    IDBObjectStore.prototype.put = function (...entry) {
      const request = put.apply(this, entry);
      // A request reports success before its transaction has completed. Aborting at that moment
      // undoes a write that the client has already seen succeed.
      request.addEventListener("success", () => this.transaction.abort());
      return request;
    };
  });
  await logIn(page);
  await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
  // A refused request would show that the client had gone on with a missing or outdated session
  // after the lost write.
  expect((await backEnd.requests()).filter(({ status }) => status === 401)).toEqual([]);
});
