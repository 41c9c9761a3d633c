/*
 * Works on the notifications page: marking as read, dismissing, deleting, and an invitation that
 * is accepted elsewhere. `beforeEach` has already opened the page, so an answer set within a test
 * meets the action that follows. Each refusal serves one request: after it the page must still
 * show the former state, and a second try must succeed.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const PATH = "/api/battles/notifications";

test.beforeEach(async ({ page }) => {
  await openSignedIn(page, "/notifications");
});

const card = (page: Page, text: string) =>
  page.getByRole("main").getByRole("listitem").filter({ hasText: text });
const unread = (page: Page) => page.getByRole("main").getByRole("button", { name: /Unread/ });

test("pointing at a notification marks it read, also after a failure", async ({ page, backEnd }) => {
  await expect(unread(page)).toHaveText("Unread (6)");
  await backEnd.command("answer", { method: "PUT", path: `${PATH}/mark-as-read`, status: 500 });
  const welcome = card(page, "Welcome to Gold");
  await welcome.hover();
  // The count was 6 before the hover too, so the check below means something only once the refused
  // request has been sent.
  await expect.poll(async () => (await backEnd.requests(`${PATH}/mark-as-read`)).length).toBe(1);
  await expect(unread(page)).toHaveText("Unread (6)");
  await welcome.click();
  await expect(unread(page)).toHaveText("Unread (5)");
  await expect(page).toHaveURL("/notifications");

  await unread(page).click();
  // The button also narrows the list to unread entries, so the one just read has to disappear.
  await expect(welcome).toHaveCount(0);
});

test("an invitation is dismissed, at the second try", async ({ page, backEnd }) => {
  const invitation = card(page, "Harbour Lights");
  const dismiss = invitation.getByRole("button", { name: "Dismiss" });
  await backEnd.command("answer", { method: "POST", path: "/api/battles/invitation/*", status: 500 });
  await dismiss.click();
  await expect(page.getByText("Unknown error")).toBeVisible();
  await dismiss.click();
  await expect(invitation).toHaveCount(0);
});

test("an invitation accepted elsewhere says so", async ({ page, backEnd }) => {
  await expect(card(page, "Harbour Lights")).toBeVisible();
  // The answer to the first load has passed already, so a reload is needed to read an invitation's
  // id. The `?` picks the request for the list, as the other paths go on with a slash.
  const answer = page.waitForResponse((response) => response.url().includes(`${PATH}?`));
  await page.reload();
  const { content } = await (await answer).json();
  const { id } = content.find(
    (one: { battle_invitation?: unknown }) => one.battle_invitation,
  ).battle_invitation;
  const accepted = card(page, "Volta's Invitational").getByText("Invitation Accepted");
  const message = {
    type: "battle_invitation_update",
    invitationId: id,
    status: "ACCEPTED",
    updatedAt: new Date(),
  };
  // The page may not listen yet.
  await expect(async () => {
    // Sending the same status again changes nothing further, so the push can be repeated until the
    // page has heard it.
    await backEnd.command("push", { channel: "presence", message });
    await expect(accepted).toBeVisible({ timeout: 500 });
  }).toPass();
});

test("a notification is deleted, and stays when that fails", async ({ page, backEnd }) => {
  const welcome = card(page, "Welcome to Gold");
  await backEnd.command("answer", { method: "DELETE", path: `${PATH}/notification/*`, status: 500 });
  await welcome.getByRole("button", { name: /Delete/ }).click();
  // The refused request must leave the card in place, or the second press on its button would find
  // nothing.
  await expect(page.getByText("Unknown error")).toBeVisible();
  await expect(page).toHaveURL("/notifications");
  await welcome.getByRole("button", { name: /Delete/ }).click();
  await expect(welcome).toHaveCount(0);
});
