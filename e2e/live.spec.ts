/*
 * Pushes messages over the `presence` channel to a signed-in client and checks what they change:
 * the stored balance, toasts, the unread count and the session. Each test starts with
 * `openListening`, which returns only when a push reaches one listener and the demo user is
 * stored, because a push sent earlier could get lost. Results are read from the toasts, the URL
 * and the `user-storage` entry in localStorage.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { DEMO, logIn, openSignedIn } from "./signIn";

const RIVAL = "rival@quellors.example";

/**
 * A missing entry is parsed as `{}`, so the result is undefined and no error as long as nobody is
 * stored. Callers can therefore poll it during sign-in.
 */
const storedUser = (page: Page): Promise<{ userId: string; email: string; balance: number } | undefined> =>
  page.evaluate(() => JSON.parse(localStorage.getItem("user-storage") ?? "{}").state?.user);
const toasts = (page: Page, text: string) => page.locator(".toast").filter({ hasText: text });

/** Opens the lobby and waits until the back end can reach the user there. */
async function openListening(page: Page, backEnd: { command(name: string, body: object): Promise<unknown> }) {
  await openSignedIn(page);
  await expect
    .poll(() => backEnd.command("push", { channel: "presence", message: { type: "hello" } }))
    .toEqual({ reached: 1 });
  // An open channel doesn't prove that the user has been stored yet, and `userId` is read from
  // that record next.
  await expect.poll(async () => (await storedUser(page))?.email).toBe(DEMO);
  return (await storedUser(page)) ?? { userId: "" };
}

test("a pushed balance changes the user whom it is for", async ({ page, backEnd }) => {
  const { userId } = await openListening(page, backEnd);
  const push = (message: object) => backEnd.command("push", { channel: "presence", message });
  await push({ type: "user_balance", userId, balance: 77.5 });
  await expect.poll(async () => (await storedUser(page))?.balance).toBe(77.5);

  // That nothing happens can't be waited for. The toast of a later push on the same channel shows
  // that the page has got past this one, so the balance read afterwards must still be 77.5.
  await push({ type: "user_balance", userId: "somebody-else", balance: 1 });
  await push({ concernTrigger: "TIER_UPGRADE", title: "After the balance", message: "" });
  await expect(toasts(page, "After the balance")).toBeVisible();
  expect((await storedUser(page))?.balance).toBe(77.5);
});

test("the same notification twice gives two toasts and one entry", async ({ page, backEnd }) => {
  await openListening(page, backEnd);
  const bell = page.getByRole("button", { name: /^Notifications? \(\d+\)$/ });
  // The text must be the bare number: the words around it belong to the accessible name only, and
  // with them `Number` would give NaN.
  const unread = async () => Number((await bell.textContent()) ?? 0);
  await expect(bell).toBeVisible();
  const before = await unread();
  const message = { id: "n1", concernTrigger: "BATTLE_JOIN", title: "New rival", message: "Ben has joined" };
  await backEnd.command("push", { channel: "presence", message });
  await backEnd.command("push", { channel: "presence", message });
  await expect(toasts(page, "Ben has joined")).toHaveCount(2);
  expect(await unread()).toBe(before + 1);
});

test("a forced logout ends the session that it names, and no other", async ({ page, backEnd }) => {
  await openListening(page, backEnd);
  await backEnd.command("force-logout", { sessionId: 1 });
  // A logout that names another session leaves no trace to wait for, so a wrong one gets two
  // seconds to show itself.
  await page.waitForTimeout(2000);
  await expect(page).toHaveURL("/battles");

  await backEnd.command("force-logout");
  await expect(toasts(page, "Session Expired")).toBeVisible();
  await expect(page).toHaveURL("/login");
  // The toast is looked for again because it has to outlive the change to the login page.
  await expect(toasts(page, "Session Expired")).toBeVisible();
});

test("the next user finds nothing of the former one", async ({ page, backEnd }) => {
  const { userId } = await openListening(page, backEnd);
  const invitation = { concernTrigger: "BATTLE_INVITE", title: "For Marlow", message: "Only for Marlow" };
  await backEnd.command("push", { channel: "presence", message: invitation });
  await expect(toasts(page, "For Marlow")).toBeVisible();
  await backEnd.command("force-logout");
  await expect(page).toHaveURL("/login");
  await expect(toasts(page, "For Marlow")).toHaveCount(0);
  expect(await backEnd.command("push", { channel: "presence", message: {} })).toEqual({ reached: 0 });

  await logIn(page, RIVAL);
  await expect.poll(async () => (await storedUser(page))?.email).toBe(RIVAL);
  await expect(page.locator("body")).not.toContainText("Marlow");
  // Spreading both storages into plain objects puts their keys and values into one string, so a
  // leftover is found wherever it stands.
  const stored = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  expect(stored).not.toContain(userId);
  expect(stored).not.toContain(DEMO);
  expect(await backEnd.command("push", { channel: `presence:${userId}`, message: {} })).toEqual({
    reached: 0,
  });
});
