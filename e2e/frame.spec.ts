/*
 * Browser journeys through the frame that surrounds the pages: toasts, notifications, side menu,
 * language choice, and how all of it fits small screens and large texts. The `signIn` fixture
 * opens the lobby, after which positions are read from bounding boxes or from what is in the
 * viewport. Two groups of tests are generated from tables, so a new row there is a new test.
 * `left` tells whether the menu covers the content or pushes it aside.
 */
import type { Page } from "@playwright/test";
import { expectAccessible } from "./accessible";
import { expect, test } from "./journey";
import { openSignedIn } from "./signIn";

const menu = (page: Page) => page.locator(".side-menu");
const content = (page: Page) => page.locator("main");
const left = async (page: Page) => (await content(page).boundingBox())?.x;

// The address opened and the path it must end on: for a signed-in user `/`, `/arena` and `/login`
// lead to `/battles`, and the payment's outcome has to survive that redirect.
for (const [from, to] of [
  ["/battles", "/battles"],
  ["/", "/battles"],
  ["/wallet", "/wallet"],
  ["/arena", "/battles"],
  ["/login", "/battles"],
]) {
  test(`a payment's return to ${from} is told once and leaves the address`, async ({ page, signIn }) => {
    await signIn();
    await page.goto(`${from}?paymentStatus=success&amount=25`);
    const toast = page.getByText("Payment success");
    await expect(toast).toHaveCount(1);
    await expect(page).toHaveURL((url) => url.pathname === to && !url.searchParams.has("paymentStatus"));
    // Counted again once the address is clean, since the change of address could have raised a
    // second toast.
    await expect(toast).toHaveCount(1);
  });
}

test("an invitation is dismissed in the notifications panel", async ({ page, signIn, backEnd }) => {
  await signIn();
  await page.getByRole("button", { name: /^Notification/ }).click();
  const panel = page.getByRole("dialog", { name: "Notifications" });
  const invitation = panel.getByRole("listitem").filter({ hasText: "Harbour Lights" });
  // An entry must be there first; a panel still loading would pass the check for absent texts
  // below.
  await expect(panel.getByRole("listitem").first()).toBeVisible();
  await expect(panel.getByText(/deposit|withdraw|wallet/i)).toHaveCount(0);

  await invitation.getByRole("button", { name: "Dismiss" }).click();
  await expect(invitation).toHaveCount(0);
  const declined = await backEnd.requests("/api/battles/invitation/");
  expect(declined.map(({ method, status }) => [method, status])).toEqual([["POST", 200]]);

  await page.keyboard.press("Escape");
  await expect(panel).toHaveCount(0);
  await expect(page.getByRole("button", { name: /^Notification/ })).toBeFocused();
});

test("lists that could not be loaded say so, and load on another try", async ({ page, signIn, backEnd }) => {
  // Set up before signing in, so that the first requests already fail. The generous count covers
  // repeated requests until `reset`.
  await backEnd.command("answer", { path: "/api/battles/notifications", status: 404, times: 20 });
  await backEnd.command("answer", { path: "/api/missions/completed", status: 404, times: 20 });
  await signIn();
  await page.getByRole("tab", { name: "Missions" }).click();
  const missions = page.getByRole("alert").filter({ hasText: "Failed to load missions" });
  await expect(missions).toBeVisible();
  await expect(page.getByText("No completed missions yet.")).toHaveCount(0);
  await page.getByRole("button", { name: /^Notification/ }).click();
  const panel = page.getByRole("dialog", { name: "Notifications" });
  await expect(panel.getByRole("alert")).toBeVisible();

  await backEnd.command("reset");
  await panel.getByRole("button", { name: "Try again" }).click();
  await expect(panel.getByRole("listitem").filter({ hasText: "Harbour Lights" })).toBeVisible();
  await page.keyboard.press("Escape");
  await missions.getByRole("button", { name: "Try again" }).click();
  await expect(missions).toHaveCount(0);
});

test("the menu is a drawer up to 768 px and a rail above", async ({ page, signIn }) => {
  await signIn();
  await page.setViewportSize({ width: 768, height: 900 });
  // Polled because the content may still be moving after the resize. At 768 px it starts at 0; one
  // pixel wider, it starts at 70, right of the rail.
  await expect.poll(() => left(page)).toBe(0);
  await expect(menu(page)).toBeHidden();
  await page.getByRole("button", { name: "Menu" }).click();
  await expect(page.getByRole("dialog", { name: "Menu" })).toBeFocused();
  await page.keyboard.press("Escape");
  await expect(menu(page)).toBeHidden();

  await page.setViewportSize({ width: 769, height: 900 });
  await expect(menu(page)).toHaveCSS("width", "70px");
  await expect.poll(() => left(page)).toBe(70);
});

test("the rail expands over the page and, pinned, beside it, also after a reload", async ({
  page,
  signIn,
}) => {
  await signIn();
  await menu(page).hover();
  await expect(menu(page)).toHaveCSS("width", "260px");
  // Still 70 while the menu is 260 px wide: hovering lays the menu over the content. Only pinning
  // moves the content to 260.
  expect(await left(page)).toBe(70);

  await page.getByRole("button", { name: "Pin sidebar", exact: true }).click();
  await expect.poll(() => left(page)).toBe(260);
  await page.reload();
  await expect(page.getByRole("button", { name: "Unpin sidebar" })).toBeVisible();
  expect(await left(page)).toBe(260);
});

test("a language is chosen without a reload", async ({ page, signIn }) => {
  await signIn();
  // A mark on `window` dies with its document, so finding it at the end proves that no reload took
  // place.
  await page.evaluate(() => Object.assign(window, { isSameDocument: true }));
  await menu(page).hover();
  await page.getByRole("button", { name: /English/ }).click();
  await page.getByRole("option", { name: "Deutsch" }).click();
  await expect(page.getByRole("button", { name: /Deutsch/ })).toBeVisible();
  expect(await page.evaluate(() => "isSameDocument" in window)).toBe(true);
});

test.describe("on a phone", () => {
  test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

  test("a long swipe to the left closes the menu, a short one does not", async ({ page, signIn }) => {
    await signIn();
    await page.getByRole("button", { name: "Menu" }).tap();
    await expect(menu(page)).toBeInViewport({ ratio: 1 });

    // The finger ends at x = 260 here and at 240 in the next swipe, so the distance that closes
    // the menu lies above 40 and is at most 60 px.
    await swipeLeft(page, 40);
    await expect(menu(page)).toBeInViewport({ ratio: 1 });
    await swipeLeft(page, 60);
    await expect(menu(page)).toBeHidden();
  });

  test("a question keeps its button in view above the keyboard", async ({ page, signIn }) => {
    await signIn("new@quellors.example");
    const prompt = page.getByRole("dialog", { name: "Welcome to the Arena, Quellor!" });
    await expect(prompt.getByLabel("User name")).toBeFocused();
    // A lower viewport stands in for the space that an on-screen keyboard takes.
    await page.setViewportSize({ width: 390, height: 300 });
    await page.keyboard.type("marlow_kestrel");
    // The suggestions lengthen the dialog, so the checks of what is in view wait for them. They
    // may themselves be scrolled away, hence attached and not in view.
    await expect(prompt.getByText("Try one of these")).toBeAttached();
    await expect(prompt.getByRole("button", { name: "Submit" })).toBeInViewport({ ratio: 1 });
    await expect(prompt.getByLabel("User name")).toBeInViewport({ ratio: 1 });
  });

  test("login and sign-up stay whole with texts of twice the size", async ({ page }) => {
    for (const path of ["/login", "/signup"]) {
      await page.goto(path);
      await page.addStyleTag({ content: "html { font-size: 200% }" });
      for (const control of await page.locator("main :is(button, input, a):visible").all()) {
        const box = await control.boundingBox();
        // A control without a box gives null and fails as well. With x = 20 and a width of 350 the
        // right edge is 370 and fits; at x = 50 it would be 400, past the screen's 390.
        expect(box && box.x >= 0 && box.x + box.width <= 390, await control.innerText()).toBe(true);
      }
    }
  });

  test("the menu stays in reach with texts of twice the size", async ({ page, signIn }) => {
    await signIn();
    await page.addStyleTag({ content: "html { font-size: 200% }" });
    await expect(page.getByRole("button", { name: "Menu" })).toBeInViewport({ ratio: 1 });
  });
});

/**
 * Sends raw touch events through the DevTools protocol, which ties it to Chromium. The finger
 * starts at x = 300 and moves in steps of 10, so a distance of 40 gives 290, 280, 270 and 260;
 * other distances are rounded down to a multiple of 10.
 */
async function swipeLeft(page: Page, distance: number) {
  const client = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", x?: number) =>
    client.send("Input.dispatchTouchEvent", { type, touchPoints: x === undefined ? [] : [{ x, y: 560 }] });
  await touch("touchStart", 300);
  for (let moved = 10; moved <= distance; moved += 10) await touch("touchMove", 300 - moved);
  await touch("touchEnd");
  await client.detach();
}

for (const [theme, width] of [
  ["light", 1280],
  ["dark", 390],
] as const) {
  test(`no serious accessibility fault in the ${theme} theme at ${width} px`, async ({ page, signIn }) => {
    await page.emulateMedia({ colorScheme: theme });
    await page.setViewportSize({ width, height: 800 });
    await page.goto("/login");
    await expect(page.getByRole("checkbox", { name: "I am human" })).toBeVisible();
    await expectAccessible(page);

    await signIn();
    await expect(page.getByRole("heading", { name: "Your Active Battles" })).toBeVisible();
    await expect(page.getByRole("button", { name: "Go to arena" }).first()).toBeVisible();
    await expectAccessible(page);

    await page.getByRole("button", { name: width > 768 ? /^Notification/ : "Menu" }).click();
    await expect(page.getByRole("dialog")).toBeInViewport();
    await expectAccessible(page);
  });
}

test("a page opened by its address starts at its top", async ({ page }) => {
  await openSignedIn(page, "/community");
  await expect(page.getByRole("article").first()).toBeVisible();
  // Leaves a scroll position behind that the next page must not take over. The posts are awaited
  // first, as a page without them might be too short to scroll.
  await page.evaluate(() => window.scrollTo(0, 2000));
  await page.goto("/profile");
  await expect(page.getByLabel("Last name")).toBeVisible();
  expect(await page.evaluate(() => window.scrollY)).toBe(0);
});
