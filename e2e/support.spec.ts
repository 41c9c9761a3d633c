/*
 * Journeys through customer support: the tabs, the list of requests with its search, filters and
 * order, the form for a new request, and the discussion inside one. The tests act as a user would
 * and then compare the bodies that the back end recorded, mostly as whole objects, so that a
 * superfluous field fails as well as a missing one. Failures and delays are ordered through
 * `backEnd.command` before the step they are meant for, and the test then goes on to the attempt
 * that succeeds.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const tab = (page: Page, name: string) => page.getByRole("tab", { name });
/**
 * The exact name is needed: by default part of a name is enough, and "Submit" would also find
 * "Submit new request".
 */
const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();
const description = (page: Page) => page.getByLabel("Description of the problem");
const details = (page: Page) => page.getByRole("dialog", { name: "Details" });
const answer = (page: Page) => page.getByPlaceholder("Type your answer here");

test("the page opens on its last tab, and the address follows", async ({ page }) => {
  await openSignedIn(page, "/support?tab=faq");
  await page.getByRole("button", { name: "How is the winner found?" }).click();
  await expect(page.getByText("Everybody starts with the same balance.")).toBeVisible();
  await expectAccessible(page);
  // No tab is named this time, so FAQ can come only from what the earlier visit left behind.
  await page.goto("/support");
  await expect(tab(page, "FAQ")).toHaveAttribute("aria-selected", "true");

  await page.goto("/support?tab=faq&from=mail#top");
  await tab(page, "Request history").click();
  await expect(page).toHaveURL("/support?tab=request-history&from=mail#top");
  await page.getByRole("navigation").getByRole("button", { name: "Customer support" }).click();
  await page.getByRole("link", { name: "FAQ" }).click();
  await expect(tab(page, "FAQ")).toHaveAttribute("aria-selected", "true");
  // The unfolded menu lies over it.
  await tab(page, "Request history").press("Enter");
  await expect(tab(page, "Request history")).toHaveAttribute("aria-selected", "true");
  // The link was already used once; it must bring the tab back although the page has been open all
  // along.
  await page.getByRole("link", { name: "FAQ" }).click();
  await expect(tab(page, "FAQ")).toHaveAttribute("aria-selected", "true");
});

test("searching, filtering and sorting ask for exactly what was chosen", async ({ page, backEnd }) => {
  await openSignedIn(page, "/support");
  const lastRequest = async () => (await backEnd.requests("/api/support/tickets")).at(-1)?.body;
  await expect(page.getByRole("button", { name: "Technical Issues" })).toBeVisible();
  // Whatever was not chosen is left out of the body; an empty search or filter list would not
  // match.
  expect(await lastRequest()).toEqual({ sortOrder: "desc" });
  await expectAccessible(page);

  await press(page, "Date and time");
  await expect.poll(lastRequest).toEqual({ sortOrder: "asc" });
  // Turns the order back from ascending to descending, which the bodies below rely on.
  await press(page, "Date and time");
  // The spaces around the word must not be sent. The search travels as `category`, apart from the
  // chosen `categories`.
  await page.getByRole("searchbox").fill("  battle ");
  await expect.poll(lastRequest).toEqual({ category: "battle", sortOrder: "desc" });

  await press(page, "Filters");
  await page.getByRole("dialog").getByRole("button", { name: "Trading & Battle" }).click();
  await press(page, "Closed");
  await press(page, "Apply");
  const filtered = {
    category: "battle",
    categories: ["TRADING_AND_BATTLE"],
    statuses: ["Closed"],
    sortOrder: "desc",
  };
  await expect.poll(lastRequest).toEqual(filtered);
  await expect(page.getByRole("row")).toHaveCount(2);
  await press(page, "Filters");
  await press(page, "Clear all filters");
  // Clearing the filters takes away categories and statuses but keeps the search and the order.
  await expect.poll(lastRequest).toEqual({ category: "battle", sortOrder: "desc" });
  await page.getByRole("searchbox").fill("zebra");
  await expect(page.getByText("No support requests found")).toBeVisible();
});

test("a list that fails can be asked for again", async ({ page, backEnd }) => {
  // Two failures, as the list may make good a single one by asking again itself.
  await backEnd.command("answer", { path: "/api/support/tickets", status: 500, times: 2 });
  await openSignedIn(page, "/support");
  await press(page, "Try again");
  await expect(page.getByRole("button", { name: "Technical Issues" })).toBeVisible();
});

test("a new request: refused files, a failure, then sent with its picture", async ({ page, backEnd }) => {
  await openSignedIn(page, "/support");
  await press(page, "Submit new request");
  await press(page, "Submit");
  await expect(page.getByText("Description is required")).toBeVisible();
  await description(page).fill("The chart stays empty.");

  const file = async (name: string, mimeType: string) => {
    // Listening starts before the click, since the chooser opens in answer to it.
    const chooser = page.waitForEvent("filechooser");
    await page.getByRole("button", { name: /upload/ }).click();
    // Both files hold the single byte "x", so what sets the refused letter apart from the accepted
    // picture is name and type.
    await (await chooser).setFiles({ name, mimeType, buffer: Buffer.from("x") });
  };
  await file("letter.docx", "application/vnd.openxmlformats-officedocument.wordprocessingml.document");
  await expect(page.getByText("letter.docx")).toHaveCount(0);
  await file("chart.png", "image/png");
  await expect(page.getByText("chart.png")).toBeVisible();
  await expectAccessible(page);

  await backEnd.command("answer", { method: "POST", path: "/api/support", status: 500 });
  await press(page, "Submit");
  // "Try again" leads back to the filled form and does not send it by itself; the text and the
  // picture must have outlived the failure.
  await press(page, "Try again");
  await expect(description(page)).toHaveValue("The chart stays empty.");
  await expect(page.getByText("chart.png")).toBeVisible();
  await press(page, "Submit");
  await expect(page.getByText("Your request has been submitted.")).toBeVisible();
  await press(page, "Ok");
  // One such request was in the list before, and the new one joins it without a reload of the
  // page.
  await expect(page.getByRole("button", { name: "Technical Issues" })).toHaveCount(2);

  await press(page, "Submit new request");
  await expect(description(page)).toHaveValue("");
  await description(page).fill("A question without a picture");
  await press(page, "Submit");
  await expect(page.getByText("Your request has been submitted.")).toBeVisible();
  // The lookup may also return longer paths, such as the one for the tickets, so those that match
  // exactly are picked out.
  const sent = (await backEnd.requests("/api/support")).filter(({ path }) => path === "/api/support");
  const form = {
    quelorName: "marlow_kestrel",
    emailAddress: "demo@quellors.example",
    requestCategory: "TECHNICAL_ISSUES",
    fileUrl: null,
  };
  // The last two requests are the ones that went through: first the one with the picture, then the
  // one without. The failed attempt stands before them.
  expect(sent.at(-2)?.body).toMatchObject({ form, files: { name: "chart.png" } });
  expect(sent.at(-1)?.body).toEqual({ form: { ...form, description: "A question without a picture" } });
});

test("an answer in a request's discussion is sent once, and support replies", async ({ page, backEnd }) => {
  await openSignedIn(page, "/support");
  await page.getByRole("button", { name: "Account & Verification" }).click();
  await expect(details(page)).toContainText("On Hold");
  const messages = "/api/support/QS-2121/messages";
  await answer(page).fill("Here is the letter.");
  await expect(page.getByRole("button", { name: "Send" })).toBeEnabled();
  await expectAccessible(page);

  await backEnd.command("answer", { method: "PATCH", path: messages, status: 500 });
  await answer(page).press("Enter");
  // The text was in the field before the answer too, so checking it means something only once the
  // failure has been recorded.
  await expect
    .poll(async () => (await backEnd.requests(messages)).some(({ status }) => status === 500))
    .toBe(true);
  await expect(answer(page)).toHaveValue("Here is the letter.");

  await expect(page.getByRole("button", { name: "Send" })).toBeEnabled();
  // The 800 ms keep the first answer under way while Enter is pressed again, which must not send
  // the message twice.
  await backEnd.command("answer", { method: "PATCH", path: messages, delay: 800 });
  await answer(page).press("Enter");
  await answer(page).press("Enter");
  await expect(answer(page)).toHaveValue("");
  await expect(answer(page)).toBeFocused();
  await expect(details(page).getByText("Here is the letter.")).toHaveCount(1);
  await expect(details(page).getByText("Thank you, that helps.")).toBeInViewport();
  // One failed and one successful attempt make two; a double sending would make three.
  expect((await backEnd.requests(messages)).filter(({ method }) => method === "PATCH")).toHaveLength(2);
  // The sent message and the reply appeared without the request being loaded a second time.
  expect(await backEnd.requests("/api/support/ticket/303")).toHaveLength(1);

  // Counted before closing, so that the check can demand exactly one new load of the list,
  // whatever the steps above have caused.
  const lists = (await backEnd.requests("/api/support/tickets")).length;
  await press(page, "Close");
  await expect.poll(async () => (await backEnd.requests("/api/support/tickets")).length).toBe(lists + 1);
});
