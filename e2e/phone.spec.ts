/*
 * Drives the client as it runs inside a phone, with a simulated shell at `window.phone` in place
 * of the native side. A `test.use({ phone })` setting chooses platform, biometrics and push
 * permission before the page opens. The tests then sign in, call the shell from within the page to
 * lock, tap, link or go back, and look at the page, the shell's recorded calls and the back end's
 * requests for the effect. Answers prepared through `backEnd.command` have to be in place before
 * the step that triggers the request.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { logIn, openSignedIn, openThroughLogin } from "./signIn";

/**
 * Lives in the browser, not in the test process, so it is reached only from callbacks given to
 * `page.evaluate` or `page.addInitScript`. Values from the test must be passed in as arguments,
 * since such callbacks cannot see the test's variables.
 */
interface PhoneShell {
  /**
   * Names have the form plugin, dot, method, such as `App.exitApp`. The tests read them to learn
   * what the app asked of the phone.
   */
  calls: { name: string; options: Record<string, unknown> }[];
  set(changes: Record<string, unknown>): void;
  tapPush(data: Record<string, string>): void;
  openLink(url: string): void;
  toBackground(): void;
  toForeground(): void;
  pressBack(): void;
  emit(plugin: string, event: string, data: object): void;
}

/**
 * Gives the callbacks a typed `window.phone`. This is a declaration alone and creates nothing at
 * run time.
 */
declare global {
  interface Window {
    phone: PhoneShell;
  }
}

/**
 * Shaped like a UUID, unlike the "123" used below: the tap carrying this id ends on the battle's
 * page, the tap carrying "123" on the notifications.
 */
const BATTLE_ID = "0a1b2c3d-0a1b-0a1b-0a1b-0a1b2c3d4e5f";

/** A phone on which nothing is asked: no biometrics, push messages allowed. */
const QUIET = { platform: "android", biometrics: "none", push: "granted" } as const;

/**
 * A locator is looked up anew on each use, so the same helper serves to show that the lock is
 * there and that it is gone.
 */
const lockScreen = (page: Page) => page.getByRole("dialog", { name: "Quellors is locked" });
const pushPrompt = (page: Page) => page.getByRole("dialog", { name: "Never miss a beat" });

/**
 * Waits until the offer has left the page, so that the next step does not act while the dialog is
 * still closing.
 */
async function logInWithFaceId(page: Page) {
  await openThroughLogin(page);
  const offer = page.getByRole("dialog", { name: "Enable Face ID?" });
  await offer.getByRole("button", { name: "Confirm" }).click();
  await expect(offer).toHaveCount(0);
}

/**
 * Simulates an absence without waiting for it. The clock has to move between the two events: the
 * app must leave at the old time and come back at the new one. Six minutes become 360,000 ms added
 * to `Date.now`. Calls stack, because each wraps the function it finds: after 1 and then 6 minutes
 * the page is 7 ahead, yet the second absence still measures 6. Timers keep their real pace, and a
 * reload brings back the true clock.
 */
async function returnAfter(page: Page, minutes: number) {
  await page.evaluate((away) => {
    window.phone.toBackground();
    const now = Date.now;
    Date.now = () => now() + away;
    window.phone.toForeground();
  }, minutes * 60_000);
}

test.describe("with biometrics", () => {
  test.use({ phone: { platform: "ios", push: "granted" } });

  test("the app locks after a long absence and opens to its user", async ({ page }) => {
    await logInWithFaceId(page);
    // A lock that falls would stay, and take the press.
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    // One minute must not lock and six must, which places the limit somewhere between the two.
    await returnAfter(page, 1);
    await page.getByRole("button", { name: "Rules" }).first().click();
    const rules = page.getByRole("dialog", { name: "Battle Rules" });
    await expect(rules).toBeInViewport();
    await expect(lockScreen(page)).toHaveCount(0);

    await returnAfter(page, 6);
    await expect(lockScreen(page)).toBeInViewport();
    // Escape is pressed twice because a browser may let a page cancel the first request to close a
    // modal dialog but not a second one straight after it. The back button is the third way out
    // that must not work.
    await page.keyboard.press("Escape");
    await page.keyboard.press("Escape");
    await page.evaluate(() => window.phone.pressBack());
    await expect(lockScreen(page)).toBeInViewport();
    // The back press must not have moved the page beneath the lock either.
    await expect(page).toHaveURL("/battles");

    await page.evaluate(() => window.phone.set({ biometricsPass: true }));
    await lockScreen(page).getByRole("button", { name: "Unlock with Face ID" }).click();
    await expect(lockScreen(page)).toHaveCount(0);
    // The dialog opened before the lock is still there afterwards: locking covers the page without
    // resetting it.
    await expect(rules).toBeInViewport();
  });

  test("an app that starts locked shows nothing else, whatever opens under the lock", async ({
    page,
    backEnd,
  }) => {
    await logInWithFaceId(page);
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    // Takes effect at the next load, ahead of the page's own scripts, so the observer sees the
    // document from its beginning. It leaves a lasting mark on the root element, which catches
    // even a brief flash of the content that a later look at the page would miss.
    await page.addInitScript(() => {
      new MutationObserver(() => {
        // Counts as seen when the main content exists while no open lock screen does.
        const isOpen = document.querySelector("main") && !document.querySelector(".lock-screen[open]");
        if (isOpen) document.documentElement.dataset.seen = "unlocked";
      }).observe(document, { childList: true, subtree: true });
    });
    // The answer is meant for the next start, not for this one's profile.
    const profiles = async () =>
      (await backEnd.requests("/api/profiles")).filter(({ path }) => path === "/api/profiles");
    await expect.poll(async () => (await profiles()).length).toBeGreaterThan(0);
    await backEnd.command("answer", { path: "/api/profiles", status: 423, body: {} });
    await page.reload();
    await expect(lockScreen(page)).toBeInViewport();
    await expect(page.locator("html")).not.toHaveAttribute("data-seen");

    // Checked for being attached, not visible, because at this moment it lies under the lock.
    const alert = page.locator(".blocking-alert");
    await expect(alert).toBeAttached();
    await page.evaluate(() => window.phone.set({ biometricsPass: true }));
    await lockScreen(page).getByRole("button", { name: "Unlock with Face ID" }).click();
    await expect(lockScreen(page)).toHaveCount(0);
    // The click succeeds only if nothing covers the button, so it also shows that the alert became
    // usable once the lock was gone.
    await alert.getByRole("button", { name: "Ok" }).click();
  });

  test("how a payment ended is told once the app is unlocked", async ({ page }) => {
    await logInWithFaceId(page);
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    // A full page load, so the app starts anew and locks, with the payment's result already in the
    // address.
    await page.goto("/?paymentStatus=success");
    const toast = page.getByText("Payment success");
    await expect(toast).toBeAttached();
    // Time spent under the lock must not use up the message: after 3.5 seconds it still has to be
    // visible on unlocking, and only then go away by itself.
    await page.waitForTimeout(3500);
    await page.evaluate(() => window.phone.set({ biometricsPass: true }));
    await lockScreen(page).getByRole("button", { name: "Unlock with Face ID" }).click();
    await expect(toast).toBeVisible();
    await expect(toast).toHaveCount(0);
  });

  test("the lock falls only once the user is logged out, and the face signs in again", async ({
    page,
    backEnd,
  }) => {
    await logInWithFaceId(page);
    // The logout below is expected to unregister the device, so the registration has to have been
    // sent first.
    await expect
      .poll(async () => (await backEnd.requests("/api/device-tokens/register")).length)
      .toBeGreaterThan(0);
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    await returnAfter(page, 6);
    // The back end hangs; the logout must not.
    await backEnd.command("answer", { path: "/api/device-tokens/unregister", delay: 20_000 });
    await lockScreen(page).getByRole("button", { name: "Log out" }).click();
    await expect.poll(() => backEnd.requests("/api/device-tokens/unregister")).toHaveLength(1);
    // The order of these checks is the point: the request is out and the lock still stands, then
    // the login page is reached, then the lock is gone. Were the lock to fall first, the signed-in
    // page would show for a moment.
    await expect(lockScreen(page)).toBeInViewport();
    await expect(page).toHaveURL("/login");
    await expect(lockScreen(page)).toHaveCount(0);

    await page.evaluate(() => window.phone.set({ biometricsPass: true }));
    await page.getByRole("button", { name: "Log in with Face ID" }).click();
    // Logging out from the lock screen keeps what the face needs to sign in again.
    await expect(page).toHaveURL("/battles");
  });

  test("an expired session behind the face asks for the password", async ({ page, backEnd }) => {
    await logInWithFaceId(page);
    await page.evaluate(() => window.phone.set({ biometricsPass: false }));
    await returnAfter(page, 6);
    await lockScreen(page).getByRole("button", { name: "Log out" }).click();
    await page.evaluate(() => window.phone.set({ biometricsPass: true }));

    const signIn = page.getByRole("button", { name: "Log in with Face ID" });
    const alert = page.getByRole("dialog", { name: "Session Expired" });
    // Prepared for nine requests, so that a repeated attempt by the client meets the same refusal
    // instead of a normal answer.
    await backEnd.command("answer", {
      path: "/hosted-auth/*",
      status: 403,
      times: 9,
      body: { msg: "expired" },
    });
    await signIn.click();
    await expect(alert).toContainText("Please log in with your password.");
    await alert.getByRole("button", { name: "Ok" }).click();
    // Once the session is known to have expired, signing in by face is no longer offered, and
    // allowing it again leads to the hint below.
    await expect(signIn).toHaveCount(0);

    await page.getByText("Allow Face ID").click();
    await expect(page.getByText("Log in once with your password, then enable from Settings.")).toBeVisible();
  });
});

test.describe("push messages", () => {
  // Leaves `push` out, unlike the other groups, which grant it: here the app has to ask.
  test.use({ phone: { platform: "android", biometrics: "none" } });

  test("allowed, registered, and a tapped one opens its page", async ({ page, backEnd }) => {
    await openSignedIn(page);
    await pushPrompt(page).getByRole("button", { name: /allow/i }).click();
    // Yields undefined until a registration has been sent, so the poll goes on until the latest
    // one has the expected body.
    await expect
      .poll(async () => (await backEnd.requests("/api/device-tokens/register")).at(-1)?.body)
      .toEqual({ token: "messaging-token", platform: "android" });

    await page.evaluate(() => window.phone.tapPush({ type: "battle_invite", battleId: "123" }));
    await expect(page).toHaveURL("/notifications");
    await page.evaluate((battleId) => window.phone.tapPush({ type: "battle_update", battleId }), BATTLE_ID);
    await expect(page).toHaveURL(`/battles/${BATTLE_ID}`);

    // A tap that starts the app waits for it.
    await page.addInitScript(() => window.phone?.tapPush({ type: "chat_message" }));
    await page.goto("/battles");
    await expect(page).toHaveURL("/support");
  });

  test("are not asked for again after a no", async ({ page }) => {
    await openSignedIn(page);
    await pushPrompt(page).getByRole("button", { name: /later/i }).click();
    await page.reload();
    const calls = () => page.evaluate(() => window.phone.calls.map(({ name }) => name));
    // That no question appears proves nothing until the app has looked at the permission, so this
    // call is awaited first.
    await expect.poll(calls).toContain("PushNotifications.checkPermissions");
    // The question would follow now.
    await page.waitForTimeout(500);
    await expect(pushPrompt(page)).toHaveCount(0);
    expect(await calls()).not.toContain("PushNotifications.requestPermissions");
  });
});

test.describe("around the client", () => {
  // Keeps the prompts for biometrics and push away, as an open one would take the back press meant
  // for something else.
  test.use({ phone: QUIET });

  test("the back button closes what is open, then goes back, then leaves", async ({ page }) => {
    await page.goto("/login");
    await logIn(page, "blocked@quellors.example");
    const alert = page.getByRole("dialog", { name: "Action blocked" });
    await expect(alert).toBeInViewport();
    await page.evaluate(() => window.phone.pressBack());
    await expect(alert).toHaveCount(0);
    await expect(page).toHaveURL("/login");

    await page.getByRole("link", { name: "Forgot password?" }).click();
    await expect(page).toHaveURL("/forgot-password");
    await page.evaluate(() => window.phone.pressBack());
    await expect(page).toHaveURL("/login");
    // Emitted by hand to say that there is nothing to go back to, whatever the browser's history
    // holds after the steps above. The list of calls is read once, without polling, so
    // `App.exitApp` must be recorded by then.
    await page.evaluate(() => window.phone.emit("App", "backButton", { canGoBack: false }));
    expect(await page.evaluate(() => window.phone.calls.map(({ name }) => name))).toContain("App.exitApp");
  });

  test("the back button closes menus and search results in a page first", async ({ page }) => {
    await openSignedIn(page, "/community");
    // Functions rather than finished actions, so that each opens its popover only when its turn
    // comes, after the one before has been closed.
    const openings = [
      () => page.getByRole("article").first().getByRole("button", { name: "More" }).click(),
      () => page.getByRole("button", { name: "▾" }).click(),
      () => page.getByPlaceholder("Search").fill("trade"),
    ];
    for (const open of openings) {
      await open();
      await expect(page.locator(".popover")).toBeVisible();
      await page.evaluate(() => window.phone.pressBack());
      await expect(page.locator(".popover")).toHaveCount(0);
      await expect(page).toHaveURL("/community");
    }
  });

  test("the back button leads from a scenario's details to the list", async ({ page }) => {
    await openSignedIn(page, "/training-camp/practice");
    await page.getByRole("button", { name: /First Steps/ }).click();
    await expect(page.getByRole("heading", { name: "First Steps" })).toBeVisible();
    await page.evaluate(() => window.phone.pressBack());
    // Focus returns to the entry that was opened, and the address stays the same: the details are
    // a state of the page, not a page of their own.
    await expect(page.getByRole("button", { name: /First Steps/ })).toBeFocused();
    await expect(page).toHaveURL("/training-camp/practice");
  });

  test("a sign-in at a provider comes back as a link", async ({ page }) => {
    await page.goto("/login");
    // Awaited from before the click, or a popup that opens quickly could be missed.
    const opened = page.waitForEvent("popup");
    await page.getByRole("button", { name: "Facebook" }).click();
    const browser = await opened;
    await browser.waitForURL(/authorize/);
    // Plays the provider's part outside the browser. The popup's `/authorize` address becomes
    // `/consent` with the answer appended, and two redirects are read from their `location`
    // headers instead of followed, because the second one holds the link that the phone would hand
    // to the app.
    const answered = async (answer: string) => {
      const consent = `${browser.url().replace("/authorize", "/consent")}&answer=${answer}`;
      const website = await page.request.get(consent, { maxRedirects: 0 });
      const link = await page.request.get(website.headers().location ?? "", { maxRedirects: 0 });
      return link.headers().location ?? "";
    };

    const refusal = await answered("refuse");
    await page.evaluate((url) => window.phone.openLink(url), refusal);
    await expect(page).toHaveURL("/login");
    const alert = page.getByRole("dialog", { name: "Login Failed" });
    await expect(alert).toContainText("Social login was not completed");
    await alert.getByRole("button", { name: "Ok" }).click();

    const acceptance = await answered("accept");
    // A link with another path has to be ignored, and must not spoil the real one that follows it.
    await page.evaluate(
      (url) => window.phone.openLink(url.replace("auth/callback", "elsewhere")),
      acceptance,
    );
    await page.evaluate((url) => window.phone.openLink(url), acceptance);
    await expect(page).toHaveURL("/battles");

    // Signed in, nobody is led away by a stranger's link.
    await page.evaluate((url) => window.phone.openLink(url), refusal);
    // The page is already where it should be, so without a pause the checks would pass before a
    // wrong reaction had time to show.
    await page.waitForTimeout(500);
    await expect(page).toHaveURL("/battles");
    await expect(alert).toHaveCount(0);
  });
});
