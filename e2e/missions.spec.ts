/*
 * Takes missions on the lobby's tab through joining, starting, running, failing and feedback, and
 * checks the rows when lists are empty or refused. `openMissions` leads there and `card` finds a
 * mission by its heading. Locators are looked up anew at each use, so one `mission` stays valid
 * while its card changes state and moves along the row. Most refusals are set just before the step
 * they hit, and the step is then repeated to show that it still works.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Several cards may bear the same name, so callers narrow the result with `first()`.
 */
const card = (page: Page, name: string) =>
  page.getByRole("article").filter({ has: page.getByRole("heading", { name, exact: true }) });

async function openMissions(page: Page) {
  await openSignedIn(page);
  await page.getByRole("tab", { name: "Missions" }).click();
}

test("a free mission is joined, started and opens in the arena", async ({ page, backEnd }) => {
  await openMissions(page);
  const mission = card(page, "Gold Standard").first();
  await expect(mission).toContainText("Available");

  await backEnd.command("answer", { path: "/api/missions/purchase", status: 409 });
  await mission.getByRole("button", { name: "Join Free" }).click();
  await expect(mission.getByRole("alert")).toHaveText("Couldn't join. Please try again.");

  // Neither status nor body is given: the usual answer just comes half a second late, which keeps
  // "Joining..." on the card long enough to be seen.
  await backEnd.command("answer", { path: "/api/missions/purchase", delay: 500 });
  await mission.getByRole("button", { name: "Join Free" }).click();
  // The message of the failed try has to go once the next one begins.
  await expect(mission.getByRole("alert")).toHaveCount(0);
  await expect(mission.getByRole("button", { name: "Joining..." })).toBeDisabled();
  await expect(mission).toContainText("Ready to Start");
  // It now stands at the end of the row, and the view has followed it there.
  await expect(mission.getByRole("button", { name: "Start Mission" })).toBeFocused();
  await expect(mission).toBeInViewport();

  // A refused start leaves nothing behind.
  await backEnd.command("answer", { path: "/api/missions/start", status: 409 });
  // The wait must begin before the click, or the event could pass unseen. The tab opens even
  // though the server then refuses the start, so the client has to close it again.
  const refused = page.waitForEvent("popup");
  await mission.getByRole("button", { name: "Start Mission" }).click();
  const emptyTab = await refused;
  // The tab may be gone by now, and waiting for a close that has already happened would end in a
  // timeout.
  if (!emptyTab.isClosed()) await emptyTab.waitForEvent("close");

  const opened = page.waitForEvent("popup");
  await mission.getByRole("button", { name: "Start Mission" }).click();
  const arena = await opened;
  await arena.waitForURL(/\/arena\/\w+\?mode=mission&mission_attempt=[\w-]+&auth_relay=/);
  await expect(mission).toContainText("In Progress");
  await expect(mission.getByRole("button", { name: "Open Arena" })).toBeEnabled();
});

test("a running attempt follows its figures, and its clock the last five minutes", async ({
  page,
  backEnd,
}) => {
  const progress = (body: object) =>
    backEnd.command("answer", { path: "/api/missions/attempts/*/progress", body });
  // 303 seconds are 00:05:03, so the clock crosses the five-minute mark about three seconds into
  // the test and changes from `--soon` to `--now`. The amounts are strings here and numbers
  // further down; the card has to show both with two decimals.
  await progress({ time_remaining_seconds: 303, total_pnl: "-300", pnl_percent: "-3", total_trades: 7 });
  await openMissions(page);
  const mission = card(page, "Both Sides of the Coin").first();
  const clock = mission.getByRole("timer");
  // Accepts 03, 02 or 01, as a second or two may pass before the clock is read.
  await expect(clock).toHaveText(/^00:05:0[123]$/);
  await expect(clock).toHaveClass(/--soon/);
  await expect(mission).toContainText("-300.00");
  await expect(mission).toContainText("-3.00%");
  await expect(clock).toHaveClass(/--now/);
  await expect(clock).toHaveText(/^00:0(5:00|4:5\d)$/);

  // Figures that cannot be had anew stay, and so does the clock.
  const failing = page.waitForResponse((response) => response.url().endsWith("/progress"));
  await backEnd.command("answer", { path: "/api/missions/attempts/*/progress", status: 500 });
  await mission.getByRole("button", { name: "Refresh stats" }).click();
  await failing;
  await expect(mission).toContainText("-300.00");
  // The refresh brought no new time, so the clock must have counted on by itself from the earlier
  // 303 seconds.
  await expect(clock).toHaveText(/^00:04:/);

  await progress({ time_remaining_seconds: 0, total_pnl: 0, pnl_percent: 0 });
  await mission.getByRole("button", { name: "Refresh stats" }).click();
  await expect(clock).toHaveText("Expired");
  // Zero carries a plus sign here, unlike the live results in the lobby, where it has none.
  await expect(mission).toContainText("+0.00%");
});

test("a failed mission says why, and takes feedback of 20 characters", async ({ page, backEnd }) => {
  await openMissions(page);
  const failed = page.getByRole("article").filter({ hasText: "Your drawdown of" }).first();
  await expect(failed).toContainText("has exceeded the maximum allowed 6%. The mission has ended.");
  await failed.getByRole("button", { name: "Leave Feedback" }).click();

  const dialog = page.getByRole("dialog", { name: "Leave Feedback" });
  const text = dialog.getByRole("textbox");
  const submit = dialog.getByRole("button", { name: "Submit Feedback" });
  await expect(text).toBeFocused();
  // Blanks at either end don't count: the field holds 23 characters, but the 19 between them are
  // one short of the minimum.
  await text.fill("  Nineteen letters ok  ");
  await expect(dialog).toContainText("19 / 300");
  await expect(submit).toBeDisabled();
  await text.fill("  Twenty letters, fine  ");
  await expect(dialog).toContainText("20 / 300");

  await backEnd.command("answer", { path: "/api/mission-feedback", status: 500 });
  await submit.click();
  await expect(dialog).toContainText("Failed to save feedback. Please try again.");
  await submit.click();
  await expect(dialog).toHaveCount(0);
  await expect(failed).toContainText("Feedback submitted");
  const sent = await backEnd.requests("/api/mission-feedback");
  // The refused request is on record as well, so the last POST is the one that was saved. Its text
  // still has the outer blanks: they are left out of the count, not of what is sent.
  expect(sent.filter(({ method }) => method === "POST").at(-1)?.body).toMatchObject({
    feedback: "  Twenty letters, fine  ",
  });
});

test("feedback that arrives late takes the place of what was typed, and is replaced", async ({
  page,
  backEnd,
}) => {
  await openMissions(page);
  const button = page.getByRole("button", { name: "Leave Feedback" }).first();
  await expect(button).toBeVisible();
  await page.clock.install();
  // Moves the page's clock on by 40 seconds, so that whatever it loaded at the start is at least
  // that old when the dialog opens.
  await page.clock.fastForward(40_000);
  const saved = { id: "f1", feedback: "Written on another device, long ago." };
  // The delay leaves time to type before the saved feedback arrives and takes the place of the
  // typed text.
  await backEnd.command("answer", { path: "/api/mission-feedback/by-attempt/*", body: saved, delay: 700 });
  await backEnd.command("answer", { method: "PUT", path: "/api/mission-feedback/f1", body: null });
  await button.click();
  const dialog = page.getByRole("dialog", { name: "Leave Feedback" });
  await dialog.getByRole("textbox").fill("Typed too soon");
  await expect(dialog.getByRole("textbox")).toHaveValue(saved.feedback);
  await dialog.getByRole("button", { name: "Update Feedback" }).click();
  await expect(dialog).toHaveCount(0);
  // Feedback that already exists is replaced under its own id, with a single request.
  expect(await backEnd.requests("/api/mission-feedback/f1")).toHaveLength(1);
});

test("without any missions both rows say so and the website is named", async ({ page, backEnd }) => {
  // Three lists feed the two rows, so all must be empty. `times: 9` leaves room for lists that are
  // fetched more than once.
  for (const list of ["available", "active", "completed"])
    await backEnd.command("answer", { path: `/api/missions/${list}`, body: [], times: 9 });
  await openMissions(page);
  await expect(page.getByText("You have no active missions.")).toBeVisible();
  await expect(page.getByText("No completed missions yet.")).toBeVisible();
  await expect(page.getByText(/^Browse and join missions on/)).toBeVisible();
});

test("a row that lacks a list offers another try behind its cards", async ({ page, backEnd }) => {
  // The client tries twice by itself, so a single refusal would never show. The running mission in
  // the same row comes from another list and must stay visible.
  await backEnd.command("answer", { path: "/api/missions/available", status: 404, times: 2 });
  await openMissions(page);
  await expect(card(page, "Both Sides of the Coin").first()).toBeVisible();
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(card(page, "Gold Standard").first()).toContainText("Available");
});
