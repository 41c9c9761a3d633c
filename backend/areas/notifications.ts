/*
 * Lists, marks, deletes and creates battle notifications for the signed-in user, and passes
 * requests for reminders on to the reminders module. The handlers work on what notificationsOf
 * returns for that user. A control command raises a notification for a chosen account by hand.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import { findBattle } from "../battles/battles";
import { notificationRecord, notificationsOf, notify, removeNotifications } from "../battles/notifications";
import { remind } from "../battles/reminders";
import { command } from "../control";
import { endpoint, pageOf, texts, wholeNumber } from "../endpoint";
import { found } from "../errors";
import { DEMO_EMAIL, findUser } from "../users";

/** The user's notifications about battles, and the reminders they ask for. */
export default function notifications(app: FastifyInstance): void {
  endpoint(
    app,
    "GET battles/notifications",
    { query: z.strictObject({ page: wholeNumber, size: wholeNumber, sort: texts.optional() }) },
    ({ user, query }) => pageOf(notificationsOf(user).map(notificationRecord), query.page, query.size),
  );
  endpoint(
    app,
    "PUT battles/notifications/mark-as-read",
    { body: z.strictObject({ ids: z.array(z.string()) }) },
    ({ user, body }) => {
      // The loop runs over the user's own notifications, not over the ids sent, so unknown or
      // foreign ids are ignored and marking one twice changes nothing.
      for (const one of notificationsOf(user)) if (body.ids.includes(one.id)) one.isRead = true;
    },
  );
  endpoint(app, "DELETE battles/notifications/notification/:id", {}, ({ user, params }) =>
    removeNotifications(user, params.id),
  );
  // Called without an id, in contrast to the route above that names a single notification.
  endpoint(app, "DELETE battles/notifications/all", {}, ({ user }) => removeNotifications(user));

  endpoint(
    app,
    "POST battles/notifications",
    {
      body: z.strictObject({
        battle_id: z.string(),
        minutes_before_start: z.array(z.number().int()),
        notification_types: z.array(z.enum(["PUSH", "EMAIL", "PLATFORM", "TELEGRAM"])),
      }),
    },
    ({ user, body }) => remind(user, findBattle(body.battle_id), body.minutes_before_start),
  );

  // The email defaults to the demo account, and an unknown one ends in found before anything is
  // sent. Without a battleId the notification is tied to no battle.
  command(
    app,
    "notify",
    "{ trigger, title, message, battleId?, email? }: a notification for the user (the demo account), kept and pushed",
    z.strictObject({
      trigger: z.string(),
      title: z.string(),
      message: z.string(),
      battleId: z.string().optional(),
      email: z.string().default(DEMO_EMAIL),
    }),
    ({ trigger, title, message, battleId, email }) =>
      notify(found(findUser(email), "User"), trigger, title, message, battleId ? findBattle(battleId) : null),
  );
}
