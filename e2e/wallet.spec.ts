/*
 * Checks the wallet history: which questions the page sends, how it shows the answers, and the
 * files it exports. Each test starts signed in with the first list already shown, so a route set
 * inside a test affects later requests and not that one. Expected request bodies are written as
 * differences from the first question. Where timing matters, tests answer the list themselves
 * instead of leaving it to the back end.
 */
import { readFileSync } from "node:fs";
import type { Download, Page } from "@playwright/test";
import { unzipSync } from "fflate";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

/**
 * Without a leading slash, so that it fits both the recorded path under /api/ and the route
 * patterns.
 */
const LIST = "transactions/wallet";
/**
 * What the page asks for before anything is chosen, and again after all filters are cleared.
 */
const FIRST_QUESTION = {
  period: "7d",
  amountFrom: -1_000_000,
  amountTo: 1_000_000,
  paymentMethod: [],
  status: [],
  transactionType: [],
  sortField: "created_at",
  sortOrder: "desc",
};

// A zone away from UTC shows whether days are cut at the user's midnight. The moments expected
// below depend on it.
test.use({ timezoneId: "America/New_York" });

test.beforeEach(async ({ page }) => {
  await openSignedIn(page, "/controls/wallet");
  await expect(page.getByText("#90400")).toBeVisible();
});

test("the history is asked for, sorted and filtered", async ({ page, backEnd }) => {
  const questions = async () => (await backEnd.requests(`/api/${LIST}`)).map(({ body }) => body);
  const lastQuestion = async () => (await questions()).at(-1);
  expect(await questions()).toEqual([FIRST_QUESTION]);
  await expectAccessible(page);

  // The chosen period asks again.
  await page.getByRole("button", { name: "7 days" }).click();
  // The same question twice: pressing the period that is already chosen loads the list again.
  await expect.poll(questions).toEqual([FIRST_QUESTION, FIRST_QUESTION]);
  // A new column starts with the largest amounts, and further presses switch the direction back
  // and forth.
  for (const sortOrder of ["desc", "asc", "desc"]) {
    await page.getByRole("button", { name: "AMOUNT" }).click();
    await expect.poll(lastQuestion).toEqual({ ...FIRST_QUESTION, sortField: "amount", sortOrder });
  }

  await page.getByRole("button", { name: "Filters" }).click();
  const panel = page.getByRole("dialog", { name: "Filters" });
  await panel.getByRole("button", { name: "Entry Fee" }).click();
  await panel.getByRole("button", { name: "Completed" }).click();
  // The second press takes the choice back, so no status is sent.
  await panel.getByRole("button", { name: "Completed" }).click();
  await panel.getByRole("spinbutton", { name: /^day, Start Date/ }).click();
  // Sixteen digits in one go: when the start date is complete, typing runs on into the end date,
  // giving 2 to 4 March 2026.
  await page.keyboard.type("0203202604032026");
  await panel.getByRole("spinbutton", { name: "Amount range, Max" }).fill("100");
  const lowest = panel.getByRole("spinbutton", { name: "Amount range, Min" });
  await lowest.fill("2000000");
  await lowest.blur();
  // Two million lies outside the range and falls back to the lowest amount. That equals amountFrom
  // of the first question, so it does not appear among the differences below.
  await expect(lowest).toHaveValue("-1000000");
  await expectAccessible(page);

  // Closing applies nothing and forgets nothing.
  await panel.getByRole("button", { name: "Close" }).click();
  await page.getByRole("button", { name: "Filters" }).click();
  await panel.getByRole("button", { name: "Apply" }).click();
  // Drops two keys: the chosen days take the place of the period, and the status was emptied.
  const { period: _, status: __, ...rest } = FIRST_QUESTION;
  // New York is five hours behind UTC on these days. 2 March begins there at 05:00 UTC, and 4
  // March ends a millisecond before 05:00 UTC on 5 March.
  const narrowed = {
    ...rest,
    transactionType: ["FEE"],
    startDateFrom: "2026-03-02T05:00:00.000Z",
    startDateTo: "2026-03-05T04:59:59.999Z",
    amountTo: 100,
    sortField: "amount",
  };
  await expect.poll(lastQuestion).toEqual(narrowed);
  await expect(page.getByRole("button", { name: "3 Filters" })).toBeVisible();
  await page.getByRole("button", { name: "1 month" }).click();
  // A period chosen afterwards is added to the days instead of replacing them, and the count of
  // filters rises from 3 to 4.
  await expect.poll(lastQuestion).toEqual({ ...narrowed, period: "1m" });

  await page.getByRole("button", { name: "4 Filters" }).click();
  await panel.getByRole("button", { name: "Clear all filters" }).click();
  await panel.getByRole("button", { name: "Apply" }).click();
  // Clearing brings back the first sorting and the period of 7 days as well, not just the panel's
  // fields.
  await expect.poll(lastQuestion).toEqual(FIRST_QUESTION);
});

test("the history is taken along as a spreadsheet and as a PDF", async ({ page, backEnd }) => {
  await page.getByRole("button", { name: "1 month" }).click();
  await expect(page.getByText("#90370")).toBeVisible();

  const spreadsheet = await save(page, "Export to Excel");
  expect(spreadsheet.suggestedFilename()).toBe("wallet-history.xlsx");
  // An xlsx file is a zip archive of XML parts, and this picks out the part with the first sheet.
  const sheet = Object.entries(unzipSync(await bytesOf(spreadsheet))).find(([name]) => /sheet1/.test(name));
  // The header counts as a row on both sides. If the sheet were missing, the left side would be
  // undefined and the check would fail.
  expect(new TextDecoder().decode(sheet?.[1]).match(/<row /g)?.length).toBe(
    await page.getByRole("row").count(),
  );

  const pdf = await save(page, "Export to PDF");
  expect(pdf.suggestedFilename()).toBe("wallet-history.pdf");
  // Reading a character per byte lets binary parts pass without errors, so the file can be
  // searched as text.
  const text = new TextDecoder("latin1").decode(await bytesOf(pdf));
  expect(text).toMatch(/^%PDF-/);
  expect(text).toContain("#90370");

  const [asked] = await backEnd.requests("/api/transactions/export/excel");
  // The export repeats the question behind the list on the screen, with the period chosen above.
  expect(asked?.body).toEqual({ ...FIRST_QUESTION, period: "1m" });
});

test("two quick presses save two files, and a file that failed says so", async ({ page }) => {
  const saved: Download[] = [];
  // Listens before the presses and collects whatever comes. The save helper waits for one download
  // and would not notice a second.
  page.on("download", (download) => saved.push(download));
  await page.getByRole("button", { name: "Export to PDF" }).dblclick();
  await expect.poll(() => saved.length).toBe(2);

  await page.route("**/transactions/export/pdf", (route) => route.fulfill({ status: 500 }));
  await page.getByRole("button", { name: "Export to PDF" }).click();
  await expect(page.getByText("Something went wrong, please try again later")).toBeVisible();
});

test("a slow answer to an earlier question changes nothing", async ({ page }) => {
  let answerLate = () => {};
  const isLate = new Promise<void>((resolve) => {
    // The executor runs at once, so answerLate already releases the promise when the route is set
    // up.
    answerLate = resolve;
  });
  await page.route(`**/${LIST}`, async (route) => {
    // The period becomes the row's number, so a row on the screen tells which question it answers.
    const { period } = route.request().postDataJSON();
    // Just the question for one month is held back, and the later one for three months overtakes
    // it.
    if (period === "1m") await isLate;
    await route.fulfill({ json: [{ historyId: period, amount: -0.5, status: "Approved" }] });
  });
  await page.getByRole("button", { name: "1 month" }).click();
  await page.getByRole("button", { name: "3 months" }).click();
  await expect(page.getByRole("row", { name: "#3m -$0.50 $0.00 Approved" })).toBeVisible();
  answerLate();
  await page.waitForTimeout(300);
  await expect(page.getByText("#1m")).toHaveCount(0);
  await expect(page.getByText("#3m")).toBeVisible();
});

test("a history that failed can be asked for again; an empty one says that", async ({ page }) => {
  // The route reads this at every request, so changing it later changes the next answer.
  let status = 400;
  await page.route(`**/${LIST}`, (route) => route.fulfill({ status, json: [] }));
  await page.getByRole("button", { name: "1 month" }).click();
  await expect(page.getByText("Something went wrong, please try again later")).toBeVisible();
  // The failed answer also carries an empty list, which must not pass for an empty history.
  await expect(page.getByText(/^Could not find/)).toHaveCount(0);
  status = 200;
  await page.getByRole("button", { name: "Try again" }).click();
  await expect(page.getByText(/^Could not find/)).toBeVisible();
  await expect(page.getByText("Something went wrong, please try again later")).toHaveCount(0);
});

test("on a phone the transactions are cards", async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(page.getByRole("listitem").filter({ hasText: "90400" })).toContainText("AMOUNT");
  // The word is now a label within a card and no longer a button that sorts.
  await expect(page.getByRole("button", { name: "AMOUNT" })).toHaveCount(0);
  await expectAccessible(page);
  expect((await save(page, "Excel")).suggestedFilename()).toBe("wallet-history.xlsx");
});

async function save(page: Page, button: string): Promise<Download> {
  // The wait begins before the click and is awaited after it. Begun after the click, it could miss
  // a quick download.
  const download = page.waitForEvent("download");
  await page.getByRole("button", { name: button }).click();
  return download;
}

async function bytesOf(download: Download): Promise<Uint8Array> {
  // The path is given once the download has finished, so the file is read whole.
  return readFileSync(await download.path());
}
