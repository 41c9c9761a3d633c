/*
 * Keeps the users' notifications, latest first, and pushes new ones to where the user is signed
 * in. The list begins with invitations and results taken from the demo account's battles, and
 * later ones are put in front. Two shapes leave this module: the live message sent at once, and
 * the record for the API. Both look up the invitation through the battle when they are made, so a
 * record shows its present status and not the one at the time of sending.
 */
import type { ApiNotification, BattleInvitation } from "../../src/core/api/battles/types";
import type { JoinStatus } from "../../src/core/api/enums";
import { DAY, HOUR, MINUTE, now } from "../clock";
import { publish } from "../live";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser, type User } from "../users";
import { seeded } from "../world";
import { type Battle, battles, joinStatusOf, statusOf } from "./battles";

interface Notification {
  id: string;
  userId: string;
  title: string;
  message: string;
  /**
   * The battle object itself and not a copy, so later changes to its cover or invitations show up
   * in old notifications. Null marks one about the account.
   */
  battle: Battle | null;
  trigger: string;
  createdAt: number;
  isRead: boolean;
}

interface State {
  /**
   * Kept beside the list so that later notifications draw their ids from the same sequence as the
   * first ones.
   */
  random: Random;
  list: Notification[];
}

const state = seeded("notifications", (random): State => {
  const demo = findUser(DEMO_EMAIL);
  if (!demo) return { random, list: [] };
  // Dates a notification back by its age and counts it as read once it is older than a day. A
  // battle that ended two hours ago leaves an unread one.
  const note = (
    age: number,
    trigger: string,
    title: string,
    message: string,
    battle: Battle | null,
  ): Notification => ({
    id: random.uuid(),
    userId: demo.userId,
    title,
    message,
    battle,
    trigger,
    createdAt: now() - age,
    isRead: age > DAY,
  });
  // Spaced out by index: the first came 7 minutes ago, the second 102, the third 197.
  const invitations = battles()
    .filter((battle) => joinStatusOf(battle, demo) === "INVITED")
    .map((battle, index) =>
      note(
        (7 + index * 95) * MINUTE,
        "BATTLE_INVITE",
        "You have been invited",
        `Join "${battle.name}"`,
        battle,
      ),
    );
  // Takes the first twelve in the order of the list, planned battles before the earlier ones.
  // Their age is the time since the bell, so the notification carries the moment at which the
  // battle ended.
  const results = battles()
    .filter((battle) => statusOf(battle) === "PAST" && battle.participants.includes(demo.userId))
    .slice(0, 12)
    .map((battle) =>
      note(
        now() - battle.endsAt,
        "BATTLE_RESULTS",
        "The results are in",
        `"${battle.name}" has ended`,
        battle,
      ),
    );
  // The groups are joined first and then sorted by time, because invitations, account news and
  // results overlap.
  return {
    random,
    list: [
      ...invitations,
      note(3 * HOUR, "TIER_UPGRADE", "Welcome to Gold", "You have reached the Gold tier. Well fought.", null),
      note(5 * HOUR, "DEPOSIT_SUCCESS", "Deposit received", "Your deposit of $250.00 has arrived", null),
      ...results,
    ].sort((a, b) => b.createdAt - a.createdAt),
  };
});

export function notificationsOf(user: User): Notification[] {
  return state().list.filter((one) => one.userId === user.userId);
}

/**
 * Without an id all of the user's notifications go. With an id only that one goes, and only if it
 * is the user's own; an unknown id or somebody else's changes nothing.
 */
export function removeNotifications(user: User, id?: string): void {
  const { list } = state();
  // Keeps whatever belongs to others and, when an id is given, the user's own with a different id.
  state().list = list.filter((one) => one.userId !== user.userId || (id !== undefined && one.id !== id));
}

/** Keeps a notification for the user and shows it at once where they are signed in. */
export function notify(
  user: User,
  trigger: string,
  title: string,
  message: string,
  battle: Battle | null,
): void {
  const notification: Notification = {
    id: state().random.uuid(),
    userId: user.userId,
    title,
    message,
    battle,
    trigger,
    createdAt: now(),
    isRead: false,
  };
  // Putting it in front keeps the list latest first without sorting again.
  state().list.unshift(notification);
  // Goes out on the same channel as balance changes. The time is in whole seconds here, while the
  // API record gives it as an ISO string.
  publish(`presence:${user.userId}`, {
    id: notification.id,
    title,
    message,
    popupMessage: message,
    userId: user.userId,
    battleId: battle?.id ?? null,
    battleInvitationId: invitationOf(notification)?.id ?? null,
    orderId: null,
    timestamp: Math.floor(now() / 1000),
    priority: "NORMAL",
    data: null,
    isRead: false,
    concernType: battle ? "BATTLE" : "ACCOUNT",
    concernTrigger: trigger,
    battleCover: battle?.cover ?? null,
    battle_invitation: invitationOf(notification),
  });
}

/**
 * The invitation is looked up anew on each call: once the user has joined, an old invitation reads
 * "ACCEPTED" instead of "PENDING".
 */
export function notificationRecord(notification: Notification): ApiNotification {
  const invitation = invitationOf(notification);
  return {
    id: notification.id,
    title: notification.title,
    message: notification.message,
    battle_id: notification.battle?.id ?? null,
    battle_invitation_id: invitation ? String(invitation.id) : null,
    battle_cover: notification.battle?.cover ?? null,
    created_at: new Date(notification.createdAt).toISOString(),
    is_read: notification.isRead,
    concern_type: notification.battle ? "BATTLE" : "ACCOUNT",
    concern_trigger: notification.trigger,
    battle_invitation: invitation,
  };
}

/** Notifications tell of an invitation in words of their own. */
export function invitationStatus(status: JoinStatus): string {
  // An invitation and a request both wait for an answer, so they share one word. Statuses without
  // a word of their own, such as "DECLINED", pass unchanged.
  if (status === "INVITED" || status === "REQUESTED") return "PENDING";
  return status === "JOINED" ? "ACCEPTED" : status;
}

function invitationOf({ battle, trigger, userId }: Notification): BattleInvitation | null {
  // Only an invitation notification carries the invitation. Results of the same battle give false
  // here and a missing battle undefined; the next check turns both into null.
  const invitation = trigger === "BATTLE_INVITE" && battle?.invitations.find((one) => one.userId === userId);
  if (!invitation) return null;
  return {
    id: invitation.id,
    status: invitationStatus(invitation.status),
    updated_at: new Date(invitation.updatedAt).toISOString(),
  };
}
