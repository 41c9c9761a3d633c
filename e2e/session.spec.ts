/*
 * Browser journeys through the life of a session: being sent to the login page, signing in, having
 * an expired token renewed or refused, and meeting a back end that fails. Tests that begin signed
 * in store a session and then park the page on `about:blank`, so the back end can be changed
 * before the client asks for anything. `backEnd.command` sets up that change, and
 * `backEnd.requests` tells afterwards what arrived. The order therefore matters: sign in, command,
 * then open a page of the client.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { DEMO, logIn, openSignedIn, openThroughLogin } from "./signIn";

/** Leaves a signed-in browser without a page: one that stands open would ask the back end meanwhile. */
async function signInAndLeave(page: Page) {
  await openSignedIn(page);
  await page.goto("about:blank");
}

test("a deep link leads through the login back to it", async ({ page }) => {
  await page.goto("/battles/history?accountId=7");
  await expect(page).toHaveURL("/login");
  await logIn(page);
  await expect(page).toHaveURL("/battles/history?accountId=7");
  // The stored target must be gone once it has been used, or a later login could be led to this
  // old address.
  expect(await page.evaluate(() => sessionStorage.getItem("redirectAfterLogin"))).toBeNull();

  // A fresh load shows that the session was stored and not merely held in memory.
  await page.reload();
  await expect(page).toHaveURL("/battles/history?accountId=7");
  await expect(page.getByRole("main")).toBeVisible();
});

test("Back leads out of the site after a login and after a logout", async ({ page }) => {
  // Gives the history an entry outside the site. One step back reaches it only if the login page
  // and the redirects replace their entries instead of adding new ones.
  await page.goto("about:blank");
  await openThroughLogin(page);
  await page.goBack();
  await expect(page).toHaveURL("about:blank");

  await page.goto("/battles");
  await page.getByRole("button", { name: "Log out" }).click();
  await expect(page).toHaveURL("/login");
  await page.goBack();
  await expect(page).toHaveURL("about:blank");
});

test("a login that fails says why", async ({ page, backEnd }) => {
  await page.goto("/login");
  await page.getByLabel("Email").fill(DEMO);
  await page.getByLabel("Password", { exact: true }).fill("Wrong!2026");
  await page.getByRole("button", { name: "Log in", exact: true }).click();
  await expect(page.getByText("Captcha is required")).toBeVisible();
  // The missing captcha is caught in the client, so the password never travels.
  expect(await backEnd.requests("/api/auth/login")).toEqual([]);

  await logIn(page, DEMO, "Wrong!2026");
  await expect(page.getByLabel("Password", { exact: true })).toHaveAccessibleDescription(/\w/);
  // The box must be cleared after a failure: each attempt needs its own answer, and the next
  // `logIn` ticks it anew.
  await expect(page.getByRole("checkbox", { name: "I am human" })).not.toBeChecked();

  await logIn(page, "blocked@quellors.example");
  await expect(page.getByRole("dialog", { name: "Action blocked" })).toBeInViewport();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(page).toHaveURL("/login");
});

test("a social sign-in that brings no session says so", async ({ page }) => {
  await page.goto("/social-callback?code=unknown");
  await expect(page.getByRole("dialog", { name: "Login Failed" })).toBeInViewport();
  await expect(page).toHaveURL("/login");
});

test("an expired token is renewed unseen", async ({ page, backEnd }) => {
  await signInAndLeave(page);
  await backEnd.command("tokens/expire");
  await page.goto("/battles");
  await expect.poll(async () => (await backEnd.requests("/api/auth/refresh")).length).toBe(1);
  // `at(-1)` looks at the latest profile request, as an earlier one may have been refused with the
  // old token. With no request yet, `?.` gives undefined and the poll goes on.
  await expect.poll(async () => (await backEnd.requests("/api/profiles")).at(-1)?.status).toBe(200);
  await expect(page).toHaveURL("/battles");
  await expect(page.getByRole("alertdialog").or(page.getByRole("dialog"))).toHaveCount(0);
});

test("what was refused while the token was renewed comes with the new one", async ({ page, backEnd }) => {
  await signInAndLeave(page);
  await backEnd.command("tokens/expire");
  // Longer than the lists try by themselves.
  await backEnd.command("answer", { path: "/api/auth/refresh", delay: 7000 });
  await page.goto("/battles");
  const failures = page.getByRole("button", { name: "Try again" });
  // The failures must be seen first: a count of 0 would also hold before the lists had given up.
  // They then have to vanish without anybody pressing the button.
  await expect(failures).not.toHaveCount(0);
  await expect(failures).toHaveCount(0);
  await expect(page.getByRole("button", { name: /^Notification \(\d/ })).toBeVisible();
});

test("a refused renewal gives one alert and the login page", async ({ page, backEnd }) => {
  await signInAndLeave(page);
  await backEnd.command("refresh", { refuse: true });
  await backEnd.command("tokens/expire");
  await page.goto("/battles");
  await expect(page).toHaveURL("/login");
  const alert = page.getByRole("dialog", { name: "Session Expired" });
  await expect(alert).toBeInViewport();
  await alert.getByRole("button", { name: "Ok" }).click();
  await expect(alert).toHaveCount(0);
  // Unlike the deep link above, a session that ran out leaves no address to return to.
  expect(await page.evaluate(() => sessionStorage.getItem("redirectAfterLogin"))).toBeNull();
});

test("failing answers lead to one error page", async ({ page, backEnd }) => {
  await signInAndLeave(page);
  await backEnd.command("answer", { path: "/api/*", status: 500, times: 20 });
  await page.goto("/battles");
  await expect(page).toHaveURL("/error?error=SYSTEM_ERROR");
  await expect(page.getByRole("heading", { name: "Something went wrong." })).toBeVisible();
  // Drops what is left of the 20 failures, which would otherwise hit the main page as well.
  await backEnd.command("reset");
  await page.getByRole("button", { name: "Go to main page" }).click();
  await expect(page).toHaveURL("/battles");
});

test("the first page already shows the stored theme", async ({ page, context }) => {
  // An init script runs before the page's own scripts, so the theme is already stored at the very
  // first load.
  await context.addInitScript(() => localStorage.setItem("theme", "dark"));
  await page.goto("/login");
  await expect(page.locator("html")).toHaveClass("dark");
});
