/*
 * Feeds the client nulls, wrong types and incomplete records, over HTTP and as pushed messages,
 * and expects the pages to keep working. Uncaught page errors are gathered throughout and judged
 * at the end.
 */
import { expect, test } from "./journey";

const ANSWERS: Record<string, unknown> = {
  "**/api/statistics": { onlineUsers: null },
  "**/api/battles?*": { content: null },
  "**/api/missions/active": [null, { id: "lost" }],
  "**/api/missions/available": "",
  "**/api/ranking/user": "<html>",
  "**/api/battles/notifications?*": { content: [null, { id: "n1", title: { en: "Hi" } }] },
};

test("answers that make no sense take no page down", async ({ page, signIn, backEnd }) => {
  const crashes: string[] = [];
  page.on("pageerror", ({ message }) => crashes.push(message));
  // The routes must stand before signing in, which sets off the first requests.
  for (const [address, json] of Object.entries(ANSWERS)) {
    await page.route(address, (route) => route.fulfill({ json }));
  }
  await signIn();
  await expect(page.getByRole("heading", { level: 1 })).toBeVisible();
  const push = (message: unknown) => backEnd.command("push", { channel: "presence", message });
  // Pushing is repeated until one listener is reached, as the client's channel may not be
  // connected yet.
  await expect.poll(() => push({ type: "user_balance", balance: {} })).toEqual({ reached: 1 });
  await push({ concernTrigger: "TIER_UPGRADE", title: { en: "Gold" }, message: "Well fought" });
  await expect(page.locator(".toast").filter({ hasText: "Well fought" })).toBeVisible();
  await page.getByRole("button", { name: /^Notifications?( \(\d+\))?$/ }).click();
  await expect(page.getByRole("dialog")).toContainText("Well fought");
  await page.keyboard.press("Escape");
  await page.getByRole("tab", { name: "Missions" }).click();
  await page.waitForLoadState("networkidle");
  await expect(page.getByRole("tabpanel")).toBeVisible();
  // Checked last, so that it covers every step above.
  expect(crashes).toEqual([]);
});
