/*
 * Handles accounts and sessions from sign-up to a new password. Sign-up stores an unverified user
 * and mails a code, verify-email takes that code and opens the first session, and login serves
 * verified users from then on. A forgotten password goes through a session whose tokens travel in
 * a mailed link, and its access token then permits the reset. Routes that open or renew a session
 * answer through signedIn, so the client gets the same shape from each.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import { bearerToken, checkToken, createSession, refreshSession } from "../auth";
import { takeCaptchaToken } from "../captcha";
import { sendCode, takeCode } from "../codes";
import { command } from "../control";
import { endpoint, openEndpoint } from "../endpoint";
import { fail } from "../errors";
import { sendMail } from "../mailbox";
import { addUser, findUser, isAcceptablePassword, ownProfile, type User } from "../users";

/**
 * Addresses whose domain sign-up turns down, matched at the end of the address and in any case of
 * letters.
 */
const REFUSED_DOMAIN = /@refused-[1-4]\.example$/i;
const UNVERIFIED = "This users email is not verified. Please check your email for the activation link.";

export default function signIn(app: FastifyInstance): void {
  openEndpoint(
    app,
    "POST auth/login",
    {
      body: z.strictObject({
        email: z.string(),
        password: z.string(),
        rememberMe: z.boolean(),
        captchaToken: z.string(),
      }),
    },
    ({ body }) => {
      // The captcha comes before the account is looked up. The later checks run from the address
      // to the password and on to the account's state, so a block is reported just to somebody who
      // gave the right password.
      if (!takeCaptchaToken(body.captchaToken)) return fail(400, "Captcha verification failed");
      const user = findUser(body.email);
      if (!user) return fail(400, "Email does not exist");
      if (user.password !== body.password) return fail(400, "Invalid password");
      if (!user.isVerified) return fail(400, UNVERIFIED);
      // Status 423 sets a blocked account apart from the other refusals, which use 400.
      if (user.isBlocked) return fail(423, "Login was blocked by admin");
      return signedIn(user, createSession(user, body.rememberMe));
    },
  );

  openEndpoint(
    app,
    "POST auth/new/signup",
    {
      body: z.strictObject({
        email: z.string(),
        password: z.string(),
        confirmPassword: z.string(),
        country: z.string().min(1),
      }),
    },
    ({ body }) => {
      // Tested ahead of the general format check, so these addresses get their own message.
      if (REFUSED_DOMAIN.test(body.email))
        return fail(400, "Proton email is not allowed. Please try again with a different email address.");
      if (!z.email().safeParse(body.email).success) return fail(400, "email_address_invalid");
      if (body.password !== body.confirmPassword) return fail(400, "Passwords do not match");
      if (!isAcceptablePassword(body.password)) return fail(400, "Invalid password");
      // An address that signed up but was never verified may sign up again. The existing user is
      // then reused with the new password and country, so no second account appears for the same
      // address.
      const known = findUser(body.email);
      if (known?.isVerified) return fail(400, "Email already exists");
      const { email, password, country } = body;
      const user = known ?? addUser({ email, isVerified: false });
      Object.assign(user, { password, country });
      sendCode(user, "sign-up");
      return { message: "The email was sent successfully" };
    },
  );

  openEndpoint(
    app,
    "POST auth/verify-email",
    {
      body: z.strictObject({
        email: z.string(),
        token: z.string(),
        referralCode: z.string().optional(),
        affiliate_data: z.unknown().optional(),
        tracking_data: z.strictObject({
          eventId: z.string(),
          fbc: z.null(),
          fbp: z.null(),
          sourceUrl: z.string(),
          userAgent: z.string(),
        }),
      }),
    },
    ({ body }) => {
      const user = findUser(body.email);
      // takeCode runs only if the user exists, and both failures give the same answer.
      if (!user || !takeCode(user, "sign-up", body.token))
        return fail(400, "Token has expired or is invalid");
      // Login refuses users without this flag, so it must be set here for later sign-ins to work.
      user.isVerified = true;
      return signedIn(user, createSession(user));
    },
  );

  // Shared by the routes that need nothing but an address, whether it comes in the body or in the
  // query.
  const emailOnly = z.strictObject({ email: z.string() });

  openEndpoint(app, "POST auth/resend-code", { body: emailOnly }, ({ body }) => {
    const user = findUser(body.email);
    if (!user) return fail(400, "Email does not exist");
    sendCode(user, "sign-up");
    return { message: "The email was sent successfully" };
  });

  openEndpoint(app, "POST auth/forgot-password", { body: emailOnly }, ({ body, request }) => {
    const user = findUser(body.email);
    if (!user) return fail(400, "Email does not exist");
    const { access_token, refresh_token } = createSession(user);
    // The tokens go behind the "#" of the link, a part of the address that browsers do not send to
    // the server; the client reads them there.
    const fragment = new URLSearchParams({ access_token, refresh_token, type: "recovery" });
    const client = request.headers.origin ?? "http://localhost:5173";
    sendMail({
      to: user.email,
      subject: "Set a new password",
      link: `${client}/create-new-password#${fragment}`,
    });
    return { message: "The email was sent successfully" };
  });

  openEndpoint(
    app,
    "PUT auth/reset-password",
    { body: z.strictObject({ captchaToken: z.string(), password: z.string() }) },
    ({ body }) => {
      // The recovery session's access token travels in the captcha's field.
      const user = checkToken(body.captchaToken)?.user;
      if (!user) return fail(400, "Token has expired or is invalid");
      // The rules for a new password are checked in there, so a refusal comes from changePassword
      // and not from this handler.
      changePassword(user, body.password);
    },
  );

  openEndpoint(
    app,
    "GET auth/email_exists",
    { query: emailOnly },
    ({ query }) => findUser(query.email) !== undefined,
  );

  // The verdict depends on the ending of the address alone, which lets a test choose the outcome.
  openEndpoint(app, "POST validate-email", { query: emailOnly }, ({ query }) => ({
    verdict: query.email.endsWith("@invalid.example") ? "Invalid" : "Valid",
  }));

  openEndpoint(app, "POST auth/refresh", {}, ({ request }) => {
    // The user is split off from the session so that signedIn can put the profile in its place.
    const { user, ...session } = refreshSession(bearerToken(request));
    return signedIn(user, session);
  });

  endpoint(
    app,
    "POST auth/set-session",
    {
      body: z.strictObject({
        access_token: z.string(),
        refresh_token: z.string(),
        remember_me: z.boolean(),
        affiliate_data: z.unknown().optional(),
      }),
    },
    ({ body }) => {
      const owner = checkToken(body.access_token);
      if (!owner) return fail(401, "Token has expired or is invalid");
      // The answer names the session to which the access token in the body belongs.
      return { session_id: owner.sessionId };
    },
  );

  openEndpoint(app, "POST auth/logout", {}, () => ({ message: "Logged out" }));

  // An unknown address counts as not blocked.
  openEndpoint(
    app,
    "GET admin/user-block/check-login-block",
    { query: emailOnly },
    ({ query }) => findUser(query.email)?.isBlocked ?? false,
  );

  command(
    app,
    "session",
    "{ email }: a session of that account, as its login would answer",
    z.strictObject({ email: z.string() }),
    ({ email }) => {
      // Because fail does not return, user is certain to be set after this line. The account's
      // verification is not asked for, so the command also works before the code was entered.
      const user = findUser(email) ?? fail(400, "Email does not exist");
      return signedIn(user, createSession(user));
    },
  );
}

/**
 * Refuses the present password with 422 and an unacceptable one with 400. The assignment relies on
 * fail throwing, since neither check returns by itself.
 */
export function changePassword(user: User, password: string): void {
  if (password === user.password) fail(422, "New password should be different from the old password.");
  if (!isAcceptablePassword(password)) fail(400, "Invalid password");
  user.password = password;
}

/**
 * Joins the session with ownProfile's view of the user instead of the stored user object, which
 * also holds the password.
 */
function signedIn(user: User, session: ReturnType<typeof createSession>) {
  return { ...session, user: ownProfile(user) };
}
