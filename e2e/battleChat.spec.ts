/*
 * Exercises the chat of a battle through its button, list and input field. Messages by others come
 * from back-end commands, one's own are typed, and the number on the button tells how many are
 * unread.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Matches part of the accessible name, so the button is found whether or not it carries a count.
 */
const button = (page: Page) => page.getByRole("button", { name: /battle chat/ });
const field = (page: Page) => page.getByPlaceholder("Type your message here");
const send = (page: Page) => page.getByRole("button", { name: "Send" });
const messages = (page: Page) => page.getByRole("log").getByRole("listitem");

test("messages of others are counted until they are seen; one's own come back from the chat", async ({
  page,
  backEnd,
}) => {
  const battles = await (await page.request.get(`${backEnd.origin}/control/battles`)).json();
  const { id, code } = battles.find(({ name }: { name: string }) => name === "Amsterdam Open");
  const say = (text: string) => backEnd.command(`battles/${id}/say`, { text });

  await openSignedIn(page, `/battles/${code}`);
  await expect(button(page)).toHaveText(/Chat\d/);
  await button(page).click();
  await expect(messages(page).last()).toBeInViewport();
  // The same button closes the chat; having been seen, the messages leave no number behind.
  await button(page).click();
  await expect(button(page)).toHaveText("Chat");

  await say("first");
  // The id is kept to delete this message while unread, which must lower the count from 2 to 1.
  const { id: secondId } = await say("second");
  await expect(button(page)).toHaveText("Chat2");
  await backEnd.command(`battles/${id}/delete-message`, { messageId: secondId });
  await expect(button(page)).toHaveText("Chat1");
  await page.reload();
  await expect(button(page)).toHaveText("Chat1");

  await button(page).click();
  // The limit lies between 255 and 256 characters: one more disables sending, and the 255 below go
  // through.
  await field(page).fill("x".repeat(256));
  await expect(send(page)).toBeDisabled();
  await field(page).fill("   ");
  await field(page).press("Enter");
  await field(page).fill("y".repeat(255));
  await field(page).press("Enter");
  await expect(messages(page).last()).toHaveText("y".repeat(255));
  await expect(field(page)).toHaveValue("");
  await expect(field(page)).toBeFocused();

  // The end of the battle changes the page, not the chat.
  await field(page).fill("gg");
  await backEnd.command(`battles/${id}/end`);
  await expect(page.getByText("ENDED", { exact: true })).toBeVisible();
  await expect(field(page)).toHaveValue("gg");
});

test("who created the battle pins one message at a time", async ({ page, backEnd }) => {
  const battles = await (await page.request.get(`${backEnd.origin}/control/battles`)).json();
  const { code } = battles.find(({ name }: { name: string }) => name === "Kestrel's Own");
  await openSignedIn(page, `/battles/${code}`);
  await button(page).click();
  const pins = messages(page).getByRole("button");
  // Each of the six messages offers a pin. Once one is pinned only its button remains, so pressing
  // it again brings back all six.
  await expect(pins).toHaveCount(6);
  await pins.first().click();
  await expect(pins).toHaveCount(1);
  await pins.click();
  await expect(pins).toHaveCount(6);
});
