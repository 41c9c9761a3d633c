/*
 * Takes a battle through its form to the payment and the screen after it, and checks the request
 * that creates it. The helpers fill in parts of the form, and prepare strings them together up to
 * the payment without paying, so that a test can command a refusal first. What they fill in must
 * agree with the expected body: seven participants go with the distribution for seven, and the two
 * markets with SHARES and FOREX. Where the balance matters, it is set through the address.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const CREATION = "/api/battles/battle";

/**
 * Exact, as names otherwise match in part: "Set" would also find "Set notification".
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
const step = (page: Page, title: string | RegExp) => page.getByRole("heading", { level: 1, name: title });
const pay = (page: Page) => button(page, "Pay & Join");

async function describe(page: Page, type = "PUBLIC") {
  await page.getByText(type, { exact: true }).click();
  await page.getByLabel("Battle name").fill("Dawn Patrol");
  await page.getByLabel("Entry fee").fill("50");
  await page.getByLabel("Description").fill("Until the market opens");
}

/**
 * Takes the start that the picker proposes, so the test does not depend on the day it runs.
 */
async function pickStart(page: Page) {
  await page.getByRole("button", { name: /^Starting date/ }).click();
  await button(page, "Set").click();
}

async function chooseMarketsAndCover(page: Page) {
  await button(page, "Shares").click();
  await button(page, "Currencies").click();
  await button(page, "Default battle cover 2").click();
  await page.getByText("I read and agree to the").click();
}

/** Fills in a battle as far as its payment. */
async function prepare(page: Page, type = "PUBLIC") {
  await describe(page, type);
  await button(page, "Next").click();
  await pickStart(page);
  // A duel asks for the opponent in place of a number of participants. The name is typed key by
  // key, so that the suggestions come up as they would for a person.
  if (type === "DUAL") {
    await page.getByRole("combobox", { name: "Quellor's name" }).pressSequentially("ines");
    await page.getByRole("option", { name: /^ines_volta/ }).click();
  } else {
    await page.getByLabel("№ of maximum participants").fill("7");
  }
  await button(page, "Next").click();
  await chooseMarketsAndCover(page);
  await button(page, "Next").click();
  // Passes the prizes untouched, so the battle carries the distribution offered by default, which
  // the two lists below spell out.
  await button(page, "Next").click();
  await button(page, "Payment").click();
  await expect(step(page, "Battle payment")).toBeVisible();
}

/**
 * The shares add up to 100: 75 + 5 + 5 + 15. Their order counts too, as toEqual compares lists
 * place by place.
 */
const PLACES_FOR_SEVEN = [
  { recipient_type: "PLACE", place_number: 1, percentage: 75 },
  { recipient_type: "PLACE", place_number: 2, percentage: 5 },
  { recipient_type: "CREATOR", percentage: 5 },
  { recipient_type: "PLATFORM", percentage: 15 },
];
const ONE_WINNER = [
  { recipient_type: "PLACE", place_number: 1, percentage: 80 },
  { recipient_type: "PLATFORM", percentage: 15 },
  { recipient_type: "CREATOR", percentage: 5 },
];

for (const [type, own] of [
  ["PUBLIC", { max_participants: "7", prize_distribution: PLACES_FOR_SEVEN }],
  ["PRIVATE", { max_participants: "7", prize_distribution: PLACES_FOR_SEVEN }],
  [
    "DUAL",
    {
      quellors_name: expect.objectContaining({ username: "ines_volta" }),
      prize_distribution: ONE_WINNER,
    },
  ],
] as const) {
  test(`a ${type} battle is created with what was filled in`, async ({ page, backEnd }) => {
    // Just enough for an entry fee of 50: the next test shows that 59.99 is too little.
    await openSignedIn(page, "/controls/create-battle?balance=60");
    await prepare(page, type);
    await expect(page.getByText("$60.00")).toHaveCount(2);
    // The second press must not create a second battle, hence the count of requests below.
    await pay(page).dblclick();
    await expect(step(page, "Your battle created")).toBeVisible();

    const sent = await backEnd.requests(CREATION);
    expect(sent).toHaveLength(1);
    const body = sent[0]?.body as { start_date: string };
    // Compares the whole body, so a field too many fails as well: a duel must not send
    // max_participants. The end is worked out from the start that was sent, as that differs from
    // run to run: a start at 10:00 gives 11:00, an hour being 3,600,000 ms.
    expect(body).toEqual({
      battle_type: type,
      battle_name: "Dawn Patrol",
      entry_fee: "50",
      description: "Until the market opens",
      start_date: expect.stringMatching(/Z$/),
      duration: "1 hour",
      end_date: new Date(Date.parse(body.start_date) + 3_600_000).toISOString(),
      late_join: false,
      market_type: ["SHARES", "FOREX"],
      battle_cover: expect.stringContaining("/covers/2"),
      terms: true,
      ...own,
    });
    await expect(button(page, "Invite")).toHaveCount(type === "DUAL" ? 0 : 1);
    await button(page, "Go to the battle screen").click();
    await expect(page.getByRole("heading", { name: "Dawn Patrol" })).toBeVisible();
  });
}

test("with too little money the battle waits for a deposit", async ({ page }) => {
  await openSignedIn(page, "/controls/create-battle?balance=59.99");
  await prepare(page);
  await expect(page.getByText("Not enough balance, deposit now")).toBeVisible();
  await expect(pay(page)).toBeDisabled();
  await expectAccessible(page);

  await button(page, "Cancel").click();
  await button(page, "Back to the battle creation").click();
  await expect(page.getByLabel("Battle name")).toHaveValue("Dawn Patrol");
  // A fee of 49 brings the cost within 59.99. The other steps have kept what was filled in, so
  // pressing straight through them reaches the payment.
  await page.getByLabel("Entry fee").fill("49");
  for (const next of ["Next", "Next", "Next", "Next", "Payment"]) await button(page, next).click();
  await expect(pay(page)).toBeEnabled();
});

test("each step says what is missing, and neither Enter nor a double press pays", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page, "/controls/create-battle");
  await button(page, "Next").click();
  await expect(page.getByText("This field is required")).toHaveCount(3);
  await describe(page);
  await expect(page.getByText("This field is required")).toHaveCount(0);
  await page.getByLabel("Entry fee").press("Enter");
  await expect(step(page, "Set battle’s duration and fee")).toBeFocused();

  await pickStart(page);
  await page.getByLabel("№ of maximum participants").fill("20");
  await page.getByText("Late join", { exact: true }).click();
  await page.getByLabel("Late entry fee").fill("15");
  await button(page, "Previous").click();
  // Changing to a duel and back clears the participants and the late join. The start picked before
  // is kept: it is not filled in again below, and Enter still leads on.
  for (const type of ["DUAL", "PUBLIC"]) await page.getByText(type, { exact: true }).click();
  await button(page, "Next").click();
  await expect(page.getByLabel("№ of maximum participants")).toHaveValue("");
  await expect(page.getByLabel("Late join")).not.toBeChecked();
  await page.getByLabel("№ of maximum participants").fill("20");
  await page.getByLabel("№ of maximum participants").press("Enter");

  await button(page, "Next").click();
  await expect(page.getByText("To create a battle you need to accept Terms & Conditions.")).toBeVisible();
  await expect(page.getByText("This is required")).toHaveCount(2);
  await chooseMarketsAndCover(page);
  // Given as a buffer with a type, so no file on disk is needed. The GIF is refused, and choosing
  // a ready cover takes the message away.
  await page.setInputFiles("input[type=file]", {
    name: "cover.gif",
    mimeType: "image/gif",
    buffer: Buffer.from("GIF89a"),
  });
  await expect(page.getByText(/^The photo must be in JPEG or PNG format/)).toBeVisible();
  await button(page, "Default battle cover 3").click();
  await expect(page.getByText(/^The photo must be in JPEG or PNG format/)).toHaveCount(0);
  await expectAccessible(page);
  await button(page, "Next").click();

  await page.getByRole("button", { name: /1st Place/ }).click();
  // The places get 50 + 20 + 10 = 80, as much as 75 + 5 in the distribution for seven.
  await page.getByRole("option", { name: "50% - 20% - 10%" }).click();
  await expect(page.getByText('20% of the "Total prize"')).toBeVisible();
  await button(page, "Next").click();
  await expectAccessible(page);
  // The second press may fall when the payment step already stands there, and it must not count as
  // paying.
  await button(page, "Payment").dblclick();
  await expect(step(page, "Battle payment")).toBeVisible();
  expect(await backEnd.requests(CREATION)).toEqual([]);
});

test("a battle saved before waits at its payment, once, and keeps waiting when it is refused", async ({
  page,
  backEnd,
}) => {
  await openSignedIn(page);
  // Storage belongs to the page's origin, so a page of the client has to be open before the battle
  // can be written there.
  await page.evaluate(() => {
    const start = new Date(Date.now() + 3_600_000).toISOString();
    const formValues = {
      battle_type: "PUBLIC",
      battle_name: "Dawn Patrol",
      entry_fee: "50",
      description: "Saved",
      start_date: start,
      duration: "6 hours",
      max_participants: "5",
      late_join: false,
      market_type: ["CRYPTO"],
      battle_cover: {},
      terms: true,
      prize_distribution: [{ recipient_type: "PLACE", place_number: 1, percentage: 80 }],
    };
    // JSON cannot hold a file, so the picture lies beside the form values as a data URL, with its
    // name and type.
    const cover = {
      coverBase64: `data:image/png;base64,${btoa("cover")}`,
      coverName: "a.png",
      coverType: "image/png",
    };
    localStorage.setItem("battleFormState", JSON.stringify({ formValues, ...cover }));
  });
  await page.goto("/controls/create-battle");
  await expect(step(page, "Battle payment")).toBeVisible();

  // Refusals come in differing shapes: a list of errors, plain text, an empty object. Whichever it
  // is, the page must show an alert and let the payer try again.
  for (const [status, body] of [
    [400, { errors: [{ message: "Insufficient balance" }] }],
    [409, "This time is taken"],
    [413, {}],
    [422, { errors: [{ message: "The start has passed" }] }],
    [500, {}],
  ] as const) {
    await backEnd.command("answer", { path: CREATION, status, body });
    await pay(page).click();
    await expect(page.getByRole("alert")).toBeVisible();
    await expect(pay(page)).toBeEnabled();
  }
  await pay(page).click();
  await expect(step(page, "Your battle created")).toBeVisible();
  expect((await backEnd.requests(CREATION)).at(-1)?.body).toMatchObject({ battle_cover: "" });
  // Polled, as the picture goes up in a request of its own, which may come after the battle is
  // created.
  await expect.poll(async () => (await backEnd.requests("/api/covers/upload")).length).toBe(1);

  // Creating the battle uses up the saved one, so after a reload the form starts at its first
  // step.
  await page.reload();
  await expect(step(page, "Battle info")).toBeVisible();
});

test("the new battle's creator invites others", async ({ page, backEnd }) => {
  await openSignedIn(page, "/controls/create-battle");
  await prepare(page);
  await backEnd.command("answer", { path: CREATION, status: 400 });
  await pay(page).click();
  await expect(page.getByRole("alert")).toBeVisible();
  // Whoever starts again comes back to a new try.
  await button(page, "Cancel").click();
  await button(page, "Back to the battle creation").click();
  // The filled-in values come along into the new try, but the alert from the refused one must not.
  for (const next of ["Next", "Next", "Next", "Next", "Payment"]) await button(page, next).click();
  await expect(pay(page)).toBeEnabled();
  await expect(page.getByRole("alert")).toHaveCount(0);
  await pay(page).click();
  await button(page, "Invite").click();
  const dialog = page.getByRole("dialog", { name: "Invite Quellors" });
  await dialog.getByRole("combobox").pressSequentially("ines");
  await page.getByRole("option", { name: /^ines_volta/ }).click();
  await dialog.getByRole("button", { name: "Invite" }).click();
  await expect(page.getByText("Invites successfully sent")).toBeVisible();
  await button(page, "Ok").click();
  await expect(dialog).toHaveCount(0);
  expect((await backEnd.requests("/api/battles/invitation")).map(({ body }) => body)).toEqual([
    { userIds: [expect.any(String)] },
  ]);

  await button(page, "Set notification").click();
  await expect(page.getByRole("dialog", { name: /reminder/i })).toBeInViewport();
  await page.keyboard.press("Escape");
  await button(page, "Close").click();
  await expect(page).toHaveURL(/\/battles$/);
});
