/*
 * Covers the modals around a battle: inviting and sharing, the rules, disputes and reminders. Most
 * are reached through the menu on a battle's page, the rules from a lobby card and reminders from
 * a page of their own. Tests combine what the modal shows with the requests that the back end
 * recorded, and stage refusals or delays to see what survives closing and trying again.
 */
import type { Page, Route } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Set before each test from its back end, so that the helpers need only the page.
 */
let backEndOrigin = "";

async function battleNamed(
  page: Page,
  name: string,
): Promise<{ id: number; code: string; startsAt: number }> {
  const battles = await (await page.request.get(`${backEndOrigin}/control/battles`)).json();
  return battles.find((battle: { name: string }) => battle.name === name);
}

/** Opens a battle's page and there a modal, from its menu. */
async function openFromBattle(page: Page, name: string, action: string): Promise<string> {
  const { code } = await battleNamed(page, name);
  await openSignedIn(page, `/battles/${code}`);
  await openModal(page, action);
  return code;
}

/**
 * Needs a battle's page already on screen with no modal open, since it begins with the page's own
 * menu.
 */
async function openModal(page: Page, action: string) {
  await page.getByRole("button", { name: "More" }).click();
  await page.getByRole("menuitem", { name: action }).click();
}

test.beforeEach(({ backEnd }) => {
  backEndOrigin = backEnd.origin;
});

test("invites others whom a search finds, and shares the link where there is no share sheet", async ({
  page,
  backEnd,
}) => {
  // The test reads the clipboard back later, which the browser refuses without permission.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  const code = await openFromBattle(page, "Night Watch", "Share");
  const modal = page.getByRole("dialog", { name: "Invite Quellors" });
  const search = modal.getByRole("combobox");
  // Typed key by key, so that the search runs as it would for a person; finding nobody must not
  // wipe the text.
  await search.pressSequentially("nobody at all");
  await expect(page.getByText("Not found")).toBeVisible();
  await expect(search).toHaveValue("nobody at all");

  const chosen = modal.getByRole("row");
  // The same search is made twice and its first result taken each time. The count reaches 2 only
  // if somebody already chosen is not offered first again.
  for (const count of [1, 2]) {
    await search.fill("a");
    await page.getByRole("option", { name: "@" }).first().click();
    await expect(search).toHaveValue("");
    await expect(chosen).toHaveCount(count);
  }
  await expectAccessible(page);
  // The choice outlives the modal.
  await page.keyboard.press("Escape");
  await expect(modal).toBeHidden();
  await openModal(page, "Share");
  await expect(chosen).toHaveCount(2);

  // This browser has no share sheet to open, so the modal offers copying and the single services
  // instead.
  await expect(modal.getByRole("button", { name: "Share" })).toHaveCount(0);
  await modal.getByRole("button", { name: "Copy" }).click();
  await expect(modal.getByRole("button", { name: "Copied!" })).toBeVisible();
  // What is shared is the back end's public address for the battle, not the address of the
  // client's page.
  const link = `${backEnd.origin}/api/public/share/battle/${code}`;
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link);
  const opened = page.waitForEvent("popup");
  await modal.getByRole("button", { name: "Facebook" }).click();
  await (await opened).waitForURL((url) => url.searchParams.get("u") === link);

  await backEnd.command("answer", { path: "/api/battles/invitation/*", status: 404 });
  await modal.getByRole("button", { name: "Invite", exact: true }).click();
  await expect(modal.getByText("Failed to send invitations. Please try again.")).toBeVisible();
  // Whoever closes the modal meanwhile hears of it all the same.
  const held = new Promise<Route>((hold) => {
    void page.route("**/api/battles/invitation/**", hold, { times: 1 });
  });
  await modal.getByRole("button", { name: "Invite", exact: true }).click();
  await modal.getByRole("button", { name: "Close" }).click();
  await expect(modal).toBeHidden();
  await (await held).continue();
  await expect(page.getByText("Invites successfully sent")).toBeVisible();
  await openModal(page, "Share");
  // A successful invitation empties the choice, unlike merely closing the modal.
  await expect(chosen).toHaveCount(0);
  await search.fill("a");
  await page.getByRole("option", { name: "@" }).first().click();
  await modal.getByRole("button", { name: "Invite", exact: true }).click();
  await expect(modal.getByText("Invites successfully sent")).toBeVisible();
  // The last request invited one person and the one before it two, so the second from the end is
  // the one that was held.
  const invited = (await backEnd.requests(`/api/battles/invitation/${code}`)).at(-2)?.body;
  expect(invited).toEqual({ userIds: [expect.any(String), expect.any(String)] });
  await modal.getByRole("link", { name: "battle page." }).click();
  await expect(modal).toBeHidden();
  await openModal(page, "Share");
  await expect(search).toBeVisible();
  await expect(chosen).toHaveCount(0);
});

test("a cancelled share sheet can be opened again from the modal", async ({ page }) => {
  // Runs before the page's own scripts, so the client finds a share function from the start.
  await page.addInitScript(() => {
    const shared: ShareData[] = [];
    Object.assign(window, { shared });
    navigator.share = async (data = {}) => {
      // Pushing returns the new length: the first call gets 1 and fails as a cancelled sheet does,
      // the second gets 2 and succeeds.
      if (shared.push(data) === 1) throw new DOMException("Share canceled", "AbortError");
    };
  });
  const code = await openFromBattle(page, "Night Watch", "Share");
  // Choosing Share in the menu has already made the first call, so this press is the second.
  await page.getByRole("dialog").getByRole("button", { name: "Share" }).click();
  const shared = await page.evaluate(() => (window as unknown as { shared: ShareData[] }).shared);
  expect(shared).toHaveLength(2);
  expect(shared[1]).toMatchObject({
    title: "Quellors",
    url: expect.stringMatching(new RegExp(`/${code}$`)),
    text: expect.stringContaining("has invited you to join"),
  });
});

test("nobody can be invited to a duel, but its link can be shared", async ({ page }) => {
  await openFromBattle(page, "Duel at Dusk", "Share");
  const modal = page.getByRole("dialog", { name: "Invite Quellors" });
  // Only inviting is blocked; the ways to pass on the link stay open.
  await expect(modal.getByRole("combobox")).toBeDisabled();
  await expect(modal.getByRole("button", { name: "Invite", exact: true })).toBeDisabled();
  await expect(modal.getByRole("button", { name: "Telegram" })).toBeEnabled();
});

test("the rules name the prizes of the card's own battle, at the second try if need be", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page);
  const { id } = await battleNamed(page, "Night Watch");
  // Refusing two requests makes the rules fail at first, so that Try again has something to mend.
  await backEnd.command("answer", { path: `/api/battles/${id}`, status: 503, times: 2 });
  const card = page.getByRole("article").filter({ hasText: "Night Watch" });
  await card.getByRole("button", { name: "Rules" }).click();
  const rules = page.getByRole("dialog", { name: "Battle Rules" });
  await rules.getByRole("button", { name: "Try again" }).click();
  // A list item inside a list item picks out the prizes alone, without the rules around them.
  await expect(rules.getByRole("listitem").getByRole("listitem")).toHaveText([
    "1st: 65%",
    "2nd: 10%",
    "3rd: 5%",
  ]);
  await expectAccessible(page);
  // The corner lies outside the dialog, and a press there must close it.
  await page.mouse.click(5, 5);
  await expect(rules).toBeHidden();
});

test("a dispute, its refusal the second time, and an answer nobody waits for", async ({ page, backEnd }) => {
  const modal = page.getByRole("dialog", { name: "Dispute the battle results" });
  const submit = async () => {
    await modal.getByRole("button", { name: /Dispute category/ }).click();
    await page.getByRole("option", { name: "PNL results are wrongly calculated." }).click();
    await modal.getByLabel("Description of the problem").fill("My profit is missing.");
    // A double click must send one dispute only; the list of requests at the end would show a
    // second.
    await modal.getByRole("button", { name: "Submit" }).dblclick();
  };
  const path = "/api/battles/disputes";
  // Reduces each request to the names of its fields, and to an empty list where no body was
  // recorded.
  const sent = async () => (await backEnd.requests(path)).map(({ body }) => Object.keys(body ?? {}));

  const code = await openFromBattle(page, "Yesterday's Heroes", "Dispute");
  await expect(modal.getByLabel("Battle ID")).toHaveValue(code);
  await modal.getByRole("button", { name: "Submit" }).click();
  await expect(modal.getByText("Description is required")).toBeVisible();
  await expectAccessible(page);
  expect(await sent()).toEqual([]);

  // The refusal is held for 1.5 seconds, so that the modal can be closed and opened again before
  // it arrives.
  await backEnd.command("answer", { path, status: 404, delay: 1500 });
  await submit();
  await modal.getByRole("button", { name: "Close" }).click();
  await expect(modal).toBeHidden();
  await openModal(page, "Dispute");
  // The counter at zero shows a new form, not the one submitted before.
  await expect(modal.getByText("0/200")).toBeVisible();
  // Outlasts the 1.5 seconds. The late refusal belongs to the closed form and must not replace the
  // new one.
  await page.waitForTimeout(1700);
  await expect(modal.getByRole("button", { name: "Submit" })).toBeVisible();

  const file = { name: "proof.png", mimeType: "image/png", buffer: Buffer.from("picture") };
  // The name ends in .png, but the file is declared as SVG, and the type decides.
  await modal.locator("input[type=file]").setInputFiles({ ...file, mimeType: "image/svg+xml" });
  await expect(modal.getByText("proof.png")).toHaveCount(0);
  await modal.locator("input[type=file]").setInputFiles(file);
  await expect(modal.getByText("proof.png")).toBeVisible();
  await backEnd.command("answer", { path, status: 404, delay: 300 });
  await submit();
  // After a refusal the form comes back with its text, so it can be submitted again without
  // filling it in.
  await modal.getByRole("button", { name: "Try again" }).click();
  await expect(modal.getByLabel("Description of the problem")).toHaveValue("My profit is missing.");
  await modal.getByRole("button", { name: "Submit" }).click();
  await expect(modal.getByText("Your dispute has been submitted.")).toBeVisible();
  await modal.getByRole("button", { name: "Ok" }).click();

  // The refusal must hold each time, not only at the first repetition.
  for (const _ of ["a second time", "a third time"]) {
    await openModal(page, "Dispute");
    await submit();
    await expect(modal.getByText(/^You can't dispute twice/)).toBeVisible();
    await modal.getByRole("button", { name: "Ok" }).click();
  }
  // Two staged refusals without recorded fields, then the accepted dispute with its file, then two
  // repetitions without one. Five entries for five submissions also show that no double click was
  // sent twice.
  expect(await sent()).toEqual([[], [], ["form", "files"], ["form"], ["form"]]);
});

test("a reminder at a preset time, at one's own, and none in the past", async ({ page, backEnd }) => {
  const open = () => page.getByRole("button", { name: "Night Watch" }).click();
  const modal = page.getByRole("dialog", { name: "Reminder" });
  const save = modal.getByRole("button", { name: "Save" });
  // Looks at saved reminders only, leaving out requests that merely read them; each entry is one
  // list of minutes.
  const minutes = async () =>
    (await backEnd.requests("/api/battles/notifications"))
      .filter(({ method }) => method === "POST")
      .map(({ body }) => (body as { minutes_before_start: number[] }).minutes_before_start);
  await openSignedIn(page, "/controls/battle-reminder");
  await open();
  // Saving while the reminder is switched off sends nothing and keeps the modal open.
  await save.click();
  await expect(modal).toBeInViewport();
  expect(await minutes()).toEqual([]);

  await modal.getByText("Enable reminder").click();
  await expectAccessible(page);
  await save.click();
  await expect(modal).toBeHidden();
  await expect(page.getByText("Reminder has been successfully set for the battle.")).toBeVisible();
  // One hour is the preset that applies when no time is chosen.
  expect(await minutes()).toEqual([[60]]);

  // An hour before this start is past already.
  await page.getByRole("button", { name: "New York Minute" }).click();
  await save.click();
  await expect(modal.getByRole("button", { name: /Time/ })).toHaveAccessibleDescription(/Select time/);
  await page.keyboard.press("Escape");
  await expect(modal).toBeHidden();
  expect(await minutes()).toHaveLength(1);

  await open();
  await expect(modal.getByRole("switch")).toBeChecked();
  await modal.getByRole("button", { name: /Time/ }).click();
  await page.getByRole("option", { name: "Custom" }).click();
  await page.keyboard.press("Escape");
  const clock = modal.getByRole("textbox", { name: "Select time" });
  // The time string begins with hours, minutes and seconds in local time, so its first five
  // characters have the form 09:05.
  const clockTime = (moment: number) => new Date(moment).toTimeString().slice(0, 5);
  // Ten minutes ago is no valid choice: the modal objects, and saving adds no request.
  await clock.fill(clockTime(Date.now() - 600_000));
  await expect(modal.getByText("Custom time cannot be after battle start time")).toBeVisible();
  await save.click();
  expect(await minutes()).toHaveLength(1);

  const { startsAt } = await battleNamed(page, "Night Watch");
  await clock.fill(clockTime(startsAt - 30 * 60_000));
  await save.click();
  await expect(modal).toBeHidden();
  // The new request carries the earlier 60 along with the custom time. The empty default lets a
  // missing request fail at the expectation below instead of while unpacking.
  const [, [hour, own] = []] = await minutes();
  expect(hour).toBe(60);
  // The clock holds whole minutes, so the dropped seconds can move the result slightly away from
  // 30.
  expect(own).toBeGreaterThanOrEqual(29);
  expect(own).toBeLessThanOrEqual(31);
});
