import type { Page } from "@playwright/test";

export const PASSWORD = "Arena!2026";
export const DEMO = "demo@quellors.example";

/** Fills in the login form on screen and sends it. */
export async function logIn(page: Page, email = DEMO, password = PASSWORD): Promise<void> {
  await page.getByLabel("Email").fill(email);
  await page.getByLabel("Password", { exact: true }).fill(password);
  const captcha = page.getByRole("checkbox", { name: "I am human" });
  await captcha.check();
  // It is locked until its answer has come.
  await captcha.click({ trial: true });
  await page.getByRole("button", { name: "Log in", exact: true }).click();
}

/** Opens the path by way of the login page, as somebody does who has no session yet. */
export async function openThroughLogin(page: Page, path = "/battles"): Promise<void> {
  await page.goto(path);
  await logIn(page);
  await page.waitForURL((url) => url.pathname + url.search === path);
}

/** Opens the path with a session stored already: for all journeys that are not about signing in. */
export async function openSignedIn(page: Page, path = "/battles", email = DEMO): Promise<void> {
  const start = `/signed-in.html?${new URLSearchParams({ email, path })}`;
  await page.goto(start, { waitUntil: "commit" });
  await page.waitForURL((url) => url.pathname + url.search === path);
}
