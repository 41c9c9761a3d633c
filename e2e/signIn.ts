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

export async function openSignedIn(page: Page, path = "/battles"): Promise<void> {
  await page.goto(path);
  await logIn(page);
  await page.waitForURL((url) => url.pathname + url.search === path);
}
