/*
 * Tests signing in, tokens, sign-up, password recovery and the control commands against the whole
 * app. Requests go in through inject, so no port is opened. The tests share one app, and its world
 * is reset before each of them. Helpers wrap the /control/ and /api/ addresses, and the tests use
 * the former to bring about what a client cannot, such as expiry or a planned answer.
 */
import { beforeEach, expect, test } from "vitest";
import { createApp } from "./app";

const app = await createApp();

beforeEach(async () => {
  // Later tests rely on this: one changes the demo account's password, and another expects an
  // exact list of received requests.
  await control("reset");
});

async function control(name: string, body: object = {}) {
  // Returns only the parsed answer, so a refused command does not fail the test at this point.
  return (await app.inject({ method: "POST", url: `/control/${name}`, payload: body })).json();
}

async function call(method: "GET" | "POST" | "PUT", path: string, payload?: object, token?: string) {
  const headers = token ? { authorization: `Bearer ${token}` } : {};
  return app.inject({ method, url: `/api/${path}`, payload, headers });
}

async function signIn(email: string, password = "Arena!2026", captchaToken?: string) {
  // Fetches a fresh captcha token for each sign-in unless the test brings its own, as the one
  // about using a token twice does.
  captchaToken ??= (await app.inject({ method: "POST", url: "/captcha/solve" })).json().token;
  return call("POST", "auth/login", { email, password, rememberMe: false, captchaToken });
}

async function lastMail(email: string) {
  // The mailbox puts new messages in front, so the first entry is the latest; without mail for the
  // address the result is undefined.
  return (await app.inject({ url: "/control/mail", query: { email } })).json()[0];
}

test("an expired token is refused until it has been refreshed, unless refreshing is refused", async () => {
  const { access_token: token, session_id } = (await signIn("demo@quellors.example")).json();
  expect((await call("GET", "profiles", undefined, token)).json().username).toBe("marlow_kestrel");

  await control("tokens/expire");
  expect((await call("GET", "profiles", undefined, token)).statusCode).toBe(401);

  // Refreshing is tried with the expired token itself. The session id must stay the same, which
  // shows that the session goes on and only its token is replaced.
  const refreshed = (await call("POST", "auth/refresh", {}, token)).json();
  expect(refreshed.session_id).toBe(session_id);
  expect((await call("GET", "profiles", undefined, refreshed.access_token)).statusCode).toBe(200);

  await control("refresh", { refuse: true });
  expect((await call("POST", "auth/refresh", {}, token)).statusCode).toBe(401);
});

test("a token runs out with the clock, and a forged one is worth nothing", async () => {
  const { access_token: token } = (await signIn("demo@quellors.example")).json();
  // One added letter is enough to make the token invalid while the clock still stands within its
  // lifetime.
  expect((await call("GET", "profiles", undefined, `${token}x`)).statusCode).toBe(401);
  // Moves the world's time on by 61 minutes, 3,660,000 milliseconds, without waiting.
  await control("clock", { advance: 61 * 60_000 });
  expect((await call("GET", "profiles", undefined, token)).statusCode).toBe(401);
});

test.each([
  ["demo@quellors.example", "Wrong!2026", 400, "Invalid password"],
  ["nobody@quellors.example", "Arena!2026", 400, "Email does not exist"],
  ["blocked@quellors.example", "Arena!2026", 423, "Login was blocked by admin"],
  [
    "unverified@quellors.example",
    "Arena!2026",
    400,
    "This users email is not verified. Please check your email for the activation link.",
  ],
])("signing in as %s with %s answers %i", async (email, password, status, message) => {
  const answer = await signIn(email, password);
  // Status and body are compared together, so a failing row shows both at once.
  expect([answer.statusCode, answer.json()]).toEqual([status, { errors: [{ message }] }]);
});

test("a captcha token counts once", async () => {
  const { token } = (await app.inject({ method: "POST", url: "/captcha/solve" })).json();
  expect((await signIn("demo@quellors.example", "Arena!2026", token)).statusCode).toBe(200);
  expect((await signIn("demo@quellors.example", "Arena!2026", token)).statusCode).toBe(400);
});

test("a new account is confirmed with the code that was sent", async () => {
  const email = "ada@mail.example";
  const password = "Sturdy#42";
  await call("POST", "auth/new/signup", { email, password, confirmPassword: password, country: "Kenya" });
  // The account exists but is not confirmed yet, so even the right password is answered with 400.
  expect((await signIn(email, password)).statusCode).toBe(400);

  const tracking_data = { eventId: "1", fbc: null, fbp: null, sourceUrl: "", userAgent: "" };
  const confirm = (token: string) =>
    call("POST", "auth/verify-email", { email, token, referralCode: "", tracking_data });
  // A wrong code is tried first; it must not use up the real one, which is confirmed right after.
  expect((await confirm("000000")).json()).toEqual({
    errors: [{ message: "Token has expired or is invalid" }],
  });
  const { code } = await lastMail(email);
  expect((await confirm(code)).json().user).toMatchObject({ email, country: "Kenya", username: null });
  expect((await signIn(email, password)).statusCode).toBe(200);
});

test("the recovery link's session sets a new password, other than the old one", async () => {
  await call("POST", "auth/forgot-password", { email: "demo@quellors.example" });
  const { link } = await lastMail("demo@quellors.example");
  // The link carries its token after the #, as in "#access_token=abc&type=x". Dropping the #
  // leaves a text that URLSearchParams can read, here giving "abc".
  const captchaToken = new URLSearchParams(new URL(link).hash.slice(1)).get("access_token");
  const reset = (password: string) => call("PUT", "auth/reset-password", { captchaToken, password });

  // The order matters: the present password is refused with 422 first, and the same recovery token
  // must still work for the new one.
  expect((await reset("Arena!2026")).statusCode).toBe(422);
  expect((await reset("Second!Wind7")).statusCode).toBe(200);
  expect((await signIn("demo@quellors.example", "Second!Wind7")).statusCode).toBe(200);
});

test("a request that holds more than the service knows is refused", async () => {
  const { access_token: token } = (await signIn("demo@quellors.example")).json();
  const answer = await call("GET", "profiles?verbose=1", undefined, token);
  // Looks for the parameter's name in the message, since the strict query schema reports which
  // entry it did not know.
  expect([answer.statusCode, answer.json().errors[0].message]).toEqual([
    400,
    expect.stringContaining("verbose"),
  ]);
});

test("planned answers replace the real ones as often as asked", async () => {
  // Without times the plan holds for one request, so the first call gets 409 and the second
  // reaches the real endpoint. The text body is sent as it stands, without JSON quotes.
  await control("answer", { method: "GET", path: "/api/auth/*", status: 409, body: "DUAL" });
  const ask = () => call("GET", "auth/email_exists?email=demo@quellors.example");
  const planned = await ask();
  expect([planned.statusCode, planned.body]).toEqual([409, "DUAL"]);
  expect((await ask()).body).toBe("true");

  const requests = (await app.inject("/control/requests?path=/api/auth")).json();
  // Notes are listed oldest first, and the planned answer is noted like the real one.
  expect(requests.map((one: { status: number }) => one.status)).toEqual([409, 200]);
});
