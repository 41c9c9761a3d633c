/*
 * Walks the ways into an account: signing up with a mailed code, resetting a password by link, and
 * signing in through other services. Codes and links are taken from the back end's mailbox, as a
 * user would take them from the mail. The tests then compare the page with what was sent, since a
 * wrong order of checks or a repeated call shows only there. Time is moved in two places, the
 * page's clock and the back end's, and the two do not follow each other.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { DEMO, logIn, PASSWORD } from "./signIn";

const ADA = "ada@mail.example";

const otp = (page: Page) => page.getByLabel("OTP code");
/**
 * Exact names keep a short label from also matching a longer one, such as "Confirm" within another
 * button's name.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

/**
 * Expects the sign-up page to be open already and ends on the page that asks for the code. The
 * country is not touched, so it has to be known by then.
 */
async function signUp(page: Page, email = ADA) {
  await page.getByLabel("Email").fill(email);
  await page.getByLabel("Password", { exact: true }).fill(PASSWORD);
  await button(page, "Sign up").click();
  await expect(page).toHaveURL("/verify-account");
}

async function chooseUsername(page: Page, name: string) {
  const prompt = page.getByRole("dialog", { name: "Welcome to the Arena, Quellor!" });
  await prompt.getByLabel("User name").fill(name);
  // Submitting has to wait for the answer about this name.
  await expect(prompt.getByText("Username is available")).toBeVisible();
  await prompt.getByRole("button", { name: "Submit" }).click();
  await expect(prompt).toHaveCount(0);
}

test("a sign-up with a referral code leads to the battles", async ({ page, backEnd }) => {
  await page.goto("/signup?referralCode=Q1001");
  await signUp(page);
  const [request] = await backEnd.requests("/api/auth/new/signup");
  // Compares just the fields named here. The country was not typed but found from the address.
  expect(request?.body).toMatchObject({ email: ADA, confirmPassword: PASSWORD, country: "Netherlands" });

  // Everything that is pending outlives a reload, and a code may be pasted as it stands in the mail.
  await page.reload();
  await otp(page).fill("000000");
  await button(page, "Confirm").click();
  await expect(otp(page)).toHaveAccessibleDescription("Token has expired or is invalid");
  const [mail] = await backEnd.mail(ADA);
  // A paste event made by a script inserts nothing by itself, so the field is filled only if the
  // page handles the event. The code is split after three digits and ends with a space, as in "123
  // 456 ".
  await otp(page).evaluate(
    (input, code) => {
      const clipboardData = new DataTransfer();
      clipboardData.setData("text", code);
      input.dispatchEvent(new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true }));
    },
    `${mail?.code?.slice(0, 3)} ${mail?.code?.slice(3)} `,
  );
  await button(page, "Confirm").click();

  await expect(page).toHaveURL("/battles");
  const kept = await page.evaluate(() => Object.keys(sessionStorage));
  // Both entries had to outlast the reload, and both have to be gone once the account is verified.
  expect(kept.filter((key) => ["signup_email", "referral_code"].includes(key))).toEqual([]);
  // The last request, because the first one carried the wrong code.
  const verification = (await backEnd.requests("/api/auth/verify-email")).at(-1);
  expect(verification?.body).toMatchObject({ email: ADA, referralCode: "Q1001" });

  const prompt = page.getByRole("dialog");
  // Escape must not close the prompt; the next line could not fill in the name otherwise.
  await page.keyboard.press("Escape");
  await prompt.getByLabel("User name").fill("marlow_kestrel");
  await expect(prompt.getByText("Username is already taken")).toBeVisible();
  await expect(prompt.getByRole("button", { name: "Submit" })).toBeDisabled();
  await chooseUsername(page, "ada_l");
  await expect(page).toHaveURL("/battles");
  await expect(page.getByRole("main")).toBeVisible();
  await expect(prompt).toHaveCount(0);
});

test("a taken address is refused while it is typed, and a late answer says nothing of the next", async ({
  page,
  backEnd,
}) => {
  await page.goto("/signup");
  const email = page.getByLabel("Email");
  // With the password in place, the state of the button depends on the address alone.
  await page.getByLabel("Password", { exact: true }).fill(PASSWORD);
  await email.pressSequentially(DEMO, { delay: 10 });
  await expect(email).toHaveAccessibleDescription(/already registered/);
  await expect(button(page, "Sign up")).toBeDisabled();
  // An address that is already registered is not sent on to the second check.
  expect(await backEnd.requests("/api/validate-email")).toEqual([]);

  // Says "taken" after 1.2 seconds, by which time the field holds another address.
  await backEnd.command("answer", { path: "/api/auth/email_exists", body: true, delay: 1200 });
  await email.fill("slow@mail.example");
  // The question about the slow address must have left before the address is replaced, or there
  // would be no late answer.
  await expect.poll(async () => (await backEnd.requests("/api/auth/email_exists")).length).toBeGreaterThan(1);
  await email.fill(ADA);
  await expect.poll(async () => (await backEnd.requests("/api/validate-email")).length).toBe(1);
  // Outlasts the delay, so the late answer has come in before the field is checked.
  await page.waitForTimeout(1500);
  await expect(email).toHaveAccessibleDescription("");
  await expect(button(page, "Sign up")).toBeEnabled();
});

test("without a country from the address the user chooses one", async ({ page, backEnd }) => {
  await backEnd.command("answer", { path: "/geolocation/json", status: 500 });
  await page.goto("/signup");
  await page.getByLabel("Email").fill(ADA);
  await page.getByLabel("Password", { exact: true }).fill(PASSWORD);
  await expect(button(page, "Sign up")).toBeDisabled();
  await page.getByRole("button", { name: /country/ }).click();
  // Typed in lower case and without the accent, and still finds the country.
  await page.getByPlaceholder("Search country...").fill("cote");
  await page.getByRole("option", { name: "Côte d'Ivoire" }).click();
  await button(page, "Sign up").click();
  await expect(page).toHaveURL("/verify-account");
  const [request] = await backEnd.requests("/api/auth/new/signup");
  expect(request?.body).toMatchObject({ country: "Côte d'Ivoire" });
});

test("an expired code is replaced by another once the minute is over", async ({ page, backEnd }) => {
  // Has to come before the page loads, so that its countdown runs on the clock that the test
  // controls.
  await page.clock.install();
  await page.goto("/signup");
  await signUp(page);
  const [first] = await backEnd.mail(ADA);
  // Moves the back end's clock alone. After 16 minutes the code has expired there, while the
  // page's minute is still running.
  await backEnd.command("clock", { advance: 16 * 60_000 });
  await otp(page).fill(first?.code ?? "");
  await button(page, "Confirm").click();
  await expect(otp(page)).toHaveAccessibleDescription("Token has expired or is invalid");

  await expect(button(page, "Resend")).toHaveCount(0);
  // Fires the page's timers for just over a minute, which brings the Resend button.
  await page.clock.runFor(61_000);
  const body = { errors: [{ message: "Too many codes for today" }] };
  await backEnd.command("answer", { path: "/api/auth/resend-code", status: 429, body });
  await button(page, "Resend").click();
  await expect(otp(page)).toHaveAccessibleDescription("Too many codes for today");
  // A refused request starts the wait again, so another minute has to pass.
  await page.clock.runFor(61_000);
  await button(page, "Resend").click();
  await expect(otp(page)).toHaveValue("");
  await expect(otp(page)).toHaveAccessibleDescription("");
  await expect(page.getByText("Resend in")).toBeVisible();
  await expect.poll(async () => (await backEnd.mail(ADA)).length).toBe(2);
  // The newest mail comes first, so the same expression as above now gives the second code.
  const [second] = await backEnd.mail(ADA);
  await otp(page).fill(second?.code ?? "");
  await button(page, "Confirm").click();
  await expect(page).toHaveURL("/battles");
});

test("a forgotten password is replaced through the link in the mail", async ({ page, backEnd }) => {
  await page.goto("/forgot-password");
  await page.getByLabel("Email").fill("nobody@mail.example");
  await button(page, "Confirm").click();
  await expect(page.getByLabel("Email")).toHaveAccessibleDescription("This email doesn't exist");
  // The unknown address is turned away before a mail is asked for.
  expect(await backEnd.requests("/api/auth/forgot-password")).toEqual([]);
  await page.getByLabel("Email").fill(DEMO);
  await backEnd.command("answer", { path: "/api/auth/forgot-password", status: 500 });
  await button(page, "Confirm").click();
  await expect(page.getByLabel("Email")).toHaveAccessibleDescription(/try again later/);
  await button(page, "Confirm").click();
  await expect(page.getByRole("main")).toContainText(DEMO);

  const [mail] = await backEnd.mail(DEMO);
  const link = mail?.link ?? "";
  // The right link with the wrong purpose must be refused. The real link is opened further down
  // and still works, so this attempt does not use it up.
  await page.goto(link.replace("type=recovery", "type=signup"));
  await expect(page.getByRole("heading")).toContainText("invalid or expired");
  await expect(page).toHaveURL("/create-new-password");
  await expect(button(page, "Try again")).toBeFocused();

  // Goes to another page first, so that the link is opened by a full load and not as a change
  // within the same page.
  await page.goto("/login");
  await page.goto(link);
  const password = page.getByLabel("Password", { exact: true });
  const confirmation = page.getByLabel("Confirm password");
  // The password in use until now. The back end refuses it as a new one, and the page explains
  // that at the field.
  await password.fill(PASSWORD);
  await confirmation.fill(PASSWORD);
  await button(page, "Confirm").click();
  await page.getByRole("dialog", { name: "Invalid password" }).getByRole("button", { name: "Ok" }).click();
  await expect(password).toHaveAccessibleDescription(/different from the old/);

  await password.fill("Second!Wind7");
  // The confirmation still holds the former text, so changing the first field alone brings up the
  // mismatch.
  await expect(confirmation).toHaveAccessibleDescription("Passwords do not match");
  await confirmation.fill("Second!Wind7");
  await button(page, "Confirm").click();
  await button(page, "Go to login").click();
  // The page's own message is not taken as proof; logging in with the new password is.
  await logIn(page, DEMO, "Second!Wind7");
  await expect(page).toHaveURL("/battles");
});

test("a social sign-in goes on to the page that was asked for, once", async ({ page, backEnd }) => {
  // Asked for without being signed in, so the page has to be remembered through the whole sign-in.
  await page.goto("/battles/history");
  await button(page, "Google").click();
  // The country is recorded long after the user has arrived and moved on.
  await backEnd.command("answer", { path: "/geolocation/json", delay: 1500 });
  await page.getByRole("button", { name: "Continue" }).click();
  await expect(page).toHaveURL("/battles/history");
  // Stands for a user who has moved on. A late redirect to the remembered page would undo this
  // address.
  await page.evaluate(() => history.pushState(null, "", "/battles/history?moved"));

  const country = async () => (await backEnd.requests("/api/profiles/country")).map(({ query }) => query);
  await expect.poll(country).toEqual([{ country: "Netherlands", email: DEMO }]);
  await page.waitForTimeout(300);
  await expect(page).toHaveURL("/battles/history?moved");
  const sent = async (path: string) => (await backEnd.requests(path)).length;
  // Coming back from the other service must set up the session once, even though the country is
  // recorded later.
  expect(await sent("/api/auth/set-session")).toBe(1);
});

test("a refused or blocked social sign-in ends at the login page and says why", async ({ page }) => {
  await page.goto("/login");
  await button(page, "Facebook").click();
  await page.getByRole("button", { name: "Cancel" }).click();
  const refusal = page.getByRole("dialog", { name: "Login Failed" });
  await expect(refusal).toContainText("The user denied the request");
  await expect(page).toHaveURL("/login");

  await page.goto("/social-callback?error=x&error_description=%3Cimg%20src%3Dx%3E%20%26amp%3B");
  // The description is decoded once, from the address, and shown as text: the tag stays visible
  // and &amp; is not turned into a bare ampersand.
  await expect(refusal).toContainText("<img src=x> &amp;");
  await refusal.getByRole("button", { name: "Ok" }).click();

  await button(page, "Sign in with Apple").click();
  await page.getByLabel("Account").fill("blocked@quellors.example");
  await page.getByRole("button", { name: "Continue" }).click();
  await expect(page.getByRole("dialog", { name: "Action blocked" })).toBeInViewport();
  await expect(page).toHaveURL("/login");
});

test("nothing moves when the captcha arrives", async ({ page }) => {
  // Hands the moment of arrival to the test: the route below holds the script until arrive is
  // called.
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route("**/captcha/api.js", async (route) => {
    await arrival;
    await route.continue();
  });
  await page.goto("/login");
  // A font that loads late could move the button too and be mistaken for the captcha's doing.
  await page.evaluate(() => document.fonts.ready);
  const place = await button(page, "Log in").boundingBox();
  arrive();
  await expect(page.getByRole("checkbox", { name: "I am human" })).toBeVisible();
  // Compares position and size, so the space for the captcha has to be kept free from the start.
  expect(await button(page, "Log in").boundingBox()).toEqual(place);
});
