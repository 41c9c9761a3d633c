/*
 * Registers the routes through which the signed-in user reads and changes their own record, from
 * username and country to notification flags, e-mail address, referral and account removal.
 * Handlers receive the user from endpoint and mostly change that object in place, so there is no
 * separate save step here. E-mail change and deletion take two calls: the first issues a code
 * through sendCode, the second applies the change only once takeCode accepts it under the same
 * purpose string. Both ways of changing a username go through setUsername, so the format and
 * uniqueness rules hold for each.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type {
  DefaultAvatar,
  GeoLocation,
  SettingsProfile,
  UsernameAvailability,
} from "../../src/core/api/account/types";
import { battles, statusOf, takesPart } from "../battles/battles";
import { sendCode, takeCode } from "../codes";
import { endpoint, upload } from "../endpoint";
import { fail } from "../errors";
import { ORIGIN } from "../origin";
import { findUser, ownProfile, type User, users } from "../users";
import { changePassword } from "./signIn";

const USERNAME = /^[A-Za-z0-9_]{3,14}$/;

/** The user's own record: profile, settings, username, referrals. */
export default function account(app: FastifyInstance): void {
  endpoint(app, "GET profiles", {}, ({ user }) => ownProfile(user));

  endpoint(
    app,
    "PATCH profiles/country",
    { query: z.strictObject({ country: z.string(), email: z.string() }) },
    ({ user, query }) => {
      user.country = query.country;
    },
  );

  // Strict objects reject unknown keys, so the email that arrives in the query has to be declared
  // even though the handlers here act on the signed-in user and don't read it.
  const emailQuery = z.strictObject({ email: z.string() });
  endpoint(app, "GET profiles/username", { query: emailQuery }, ({ user }) => user.username ?? "");
  endpoint(
    app,
    "PATCH profiles/username",
    { query: z.strictObject({ email: z.string(), username: z.string() }) },
    ({ user, query }) => setUsername(user, query.username),
  );
  endpoint(
    app,
    "GET profiles/username/check",
    { query: z.strictObject({ username: z.string(), email: z.string().optional() }) },
    ({ user, query: { username } }): UsernameAvailability =>
      isTaken(username, user)
        ? { available: false, suggestions: suggest(username) }
        : { available: true, suggestions: [] },
  );

  endpoint(app, "GET settings/profile", {}, ({ user }): SettingsProfile => {
    const { username, firstName, lastName, country, notificationLanguage, phoneNumber, email, avatarUrl } =
      user;
    const profile = {
      username,
      firstName,
      lastName,
      country,
      notificationLanguage,
      phoneNumber,
      email,
      avatarUrl,
    };
    // The notification flags are flattened into the same object as the profile fields, not nested
    // under a key of their own.
    return { ...profile, ...user.notifications };
  });
  endpoint(
    app,
    "POST settings",
    {
      multipart: true,
      body: z.strictObject({
        profile: z
          .strictObject({
            username: z.string(),
            firstName: z.string(),
            lastName: z.string(),
            notificationLanguage: z.string(),
            country: z.string(),
            phoneNumber: z.string(),
          })
          .partial()
          .optional(),
        file: upload.optional(),
      }),
    },
    ({ user, body: { profile: { username, ...changes } = {}, file } }) => {
      // The username is taken out of the changes and goes through setUsername first, so a refused
      // name stops the request before the other fields are written. A form that sends back the
      // current name skips the checks.
      if (username !== undefined && username !== user.username) setUsername(user, username);
      // The profile schema is partial, so fields left out of the form are missing from changes and
      // keep their stored values.
      Object.assign(user, changes);
      if (file) user.avatarUrl = file.url;
    },
  );
  endpoint(
    app,
    "PATCH settings/phone_number",
    { body: z.strictObject({ phoneNumber: z.string() }) },
    ({ user, body }) => {
      // An empty string clears the number: it is stored as null.
      user.phoneNumber = body.phoneNumber || null;
    },
  );
  endpoint(
    app,
    "PATCH settings/update/notifications",
    {
      body: z.strictObject({
        inAppNotification: z.boolean(),
        emailNotification: z.boolean(),
        pushNotification: z.boolean(),
        telegramNotificationsEnabled: z.boolean(),
      }),
    },
    ({ user, body }) => {
      // The whole object is replaced, which works because the schema requires all four flags.
      // Making one optional would drop its stored value here.
      user.notifications = body;
    },
  );
  endpoint(
    app,
    "PUT settings/password/change",
    { body: z.strictObject({ oldPassword: z.string(), newPassword: z.string() }) },
    ({ user, body }) => {
      if (body.oldPassword !== user.password) return fail(400, "Invalid password");
      changePassword(user, body.newPassword);
    },
  );

  endpoint(
    app,
    "PUT settings/email/change",
    { body: z.strictObject({ newEmail: z.email() }) },
    ({ user, body }) => {
      // The address must be free before a code goes out. The user's email stays as it is until the
      // confirm route takes the code.
      if (findUser(body.newEmail)) return fail(400, "Email already exists");
      sendCode(user, "e-mail change", body.newEmail);
    },
  );
  endpoint(
    app,
    "POST settings/email/confirm",
    { body: z.strictObject({ newEmail: z.email(), verificationCode: z.string() }) },
    ({ user, body }) => {
      if (!takeCode(user, "e-mail change", body.verificationCode))
        return fail(400, "Token has expired or is invalid");
      user.email = body.newEmail;
    },
  );

  endpoint(app, "POST settings/delete/request-code", {}, ({ user }) => {
    // Anything not yet PAST counts, so a battle that is still upcoming blocks deletion just as a
    // running one does.
    const isFighting = battles().some((battle) => takesPart(battle, user) && statusOf(battle) !== "PAST");
    if (isFighting) return fail(400, "You can delete your account only after all battles have ended");
    sendCode(user, "deletion");
  });
  endpoint(
    app,
    "POST settings/delete/verify",
    { body: z.strictObject({ verificationCode: z.string() }) },
    ({ user, body }) => {
      if (!takeCode(user, "deletion", body.verificationCode))
        return fail(400, "Invalid or expired verification code");
      // The array from users() is edited in place, and the entry is found by object identity, not
      // by id.
      users().splice(users().indexOf(user), 1);
    },
  );

  endpoint(app, "PATCH settings/add/log", {}, () => undefined);
  endpoint(
    app,
    "PATCH settings/add/referral",
    { query: z.strictObject({ referralCode: z.string() }) },
    ({ user, query }) => {
      // Codes are computed from the account number, not stored, so the lookup recomputes one for
      // each user until it matches. A user's own code is refused like an unknown one.
      const referrer = users().find((other) => referralCode(other) === query.referralCode);
      if (!referrer || referrer === user) return fail(400, "Invalid referral code");
      user.referredBy = referrer.userId;
    },
  );
  // The link points at the site the request came from and falls back to the backend's own website
  // path when there is no Origin header.
  endpoint(
    app,
    "GET settings/get/referral",
    {},
    ({ user, request }) =>
      `${request.headers.origin ?? `${ORIGIN}/website`}/signup?referralCode=${referralCode(user)}`,
  );
  endpoint(app, "GET settings/geo-location", {}, (): GeoLocation => ({ countryCode: "NL", source: "ip" }));
  endpoint(app, "GET settings/default-avatars", {}, (): DefaultAvatar[] =>
    [1, 2, 3, 4, 5, 6].map((number) => ({ url: `${ORIGIN}/media/avatars/default-${number}.svg` })),
  );

  endpoint(app, "POST telegram/link", {}, ({ user }) => {
    // Asking for the link already switches the Telegram flag on; unlinking switches it off.
    user.notifications.telegramNotificationsEnabled = true;
    return { link: `${ORIGIN}/website/telegram?start=${user.accountId}` };
  });
  endpoint(app, "DELETE telegram/unlink", {}, ({ user }) => {
    user.notifications.telegramNotificationsEnabled = false;
  });

  const deviceToken = z.string().min(1);
  endpoint(
    app,
    "POST device-tokens/register",
    { body: z.strictObject({ token: deviceToken, platform: z.enum(["ios", "android", "web"]) }) },
    () => undefined,
  );
  endpoint(
    app,
    "POST device-tokens/unregister",
    { body: z.strictObject({ token: deviceToken }) },
    () => undefined,
  );
}

export function referralCode(user: User): string {
  // Account 1042 gets "Q1042". The referral route compares against this exact text, so a changed
  // format invalidates links already handed out.
  return `Q${user.accountId}`;
}

function setUsername(user: User, username: string): void {
  // Neither check returns after fail, so the assignment below depends on fail throwing.
  if (!USERNAME.test(username)) fail(400, "Username can only contain letters, numbers, and underscores");
  if (isTaken(username, user)) fail(400, "Username is already taken");
  user.username = username;
}

function isTaken(username: string, owner: User): boolean {
  // Case is ignored, so "Anna" blocks "anna" for others. The owner is left out, which lets them
  // change the case of their own name. Users without a username never match.
  return users().some((user) => user !== owner && user.username?.toLowerCase() === username.toLowerCase());
}

function suggest(username: string): string[] {
  // The cuts keep suggestions within the 14 characters USERNAME allows: 11 plus a suffix of 3, or
  // a prefix of 4 plus 10. "MarketWizard99" gives "MarketWizar_fx", "MarketWizar_77" and
  // "the_MarketWiza".
  const stem = username.slice(0, 11);
  return [`${stem}_fx`, `${stem}_77`, `the_${stem.slice(0, 10)}`];
}
