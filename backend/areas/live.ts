/*
 * Pushes live data to connected clients and lets the world move on by itself. Two sockets give
 * each user a channel of their own, named after the user id, and timers publish to those channels
 * and to the shared "leaderboard" channel. Presence sockets set user.online, which the statistics
 * and the random newcomers both read. Two control commands act on one account and reach its
 * clients through the same channels.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import { lastSessionOf } from "../auth";
import { changeBalance } from "../balance";
import { battles, statusOf, takesPart } from "../battles/battles";
import { keepBattlesComing } from "../battles/newBattles";
import { notify } from "../battles/notifications";
import { announceChanges } from "../battles/reminders";
import { resultOf, round } from "../battles/trading";
import { command } from "../control";
import { openEndpoint } from "../endpoint";
import { found } from "../errors";
import { every, listening, publish, socket } from "../live";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser, type User, users } from "../users";
import { isLively, seeded } from "../world";
import { leaderboard } from "./ranking";

const draw = seeded("events", (random: Random) => random);

/** What reaches the client by itself: presence, the figures of running battles, the leaderboard. */
export default function live(app: FastifyInstance): void {
  socket(app, "/ws/presence", {
    channel: ({ user }) => `presence:${user.userId}`,
    opened: ({ user }) => {
      user.online = true;
    },
    closed: ({ user, channel }) => {
      // With two tabs open, closing one leaves a listener on the channel and the user stays
      // online; the flag falls when none is left.
      user.online = listening(channel).length > 0;
    },
  });
  socket(app, "/ws/active-battles", {
    channel: ({ user }) => `active-battles:${user.userId}`,
    opened: ({ user, send }) => send(activeBattles(user)),
  });
  openEndpoint(app, "GET statistics", {}, () => ({
    onlineUsers: 1180 + users().filter((user) => user.online).length,
    totalUsers: 48_210,
    activeBattles: battles().filter((battle) => statusOf(battle) === "ACTIVE").length,
  }));

  every(app, 1000, announceChanges);
  every(app, 2000, () => {
    for (const user of users()) {
      const channel = `active-battles:${user.userId}`;
      // The figures are worked out just for users with an open socket, since activeBattles goes
      // through the battles again for each user.
      if (listening(channel).length) publish(channel, activeBattles(user));
    }
  });
  every(app, 15_000, () => {
    if (isLively()) publish("leaderboard", leaderboard());
  });
  every(app, 30_000, () => {
    if (isLively()) keepBattlesComing();
  });
  every(app, 150_000, () => {
    if (isLively()) somethingHappens();
  });

  command(
    app,
    "force-logout",
    "{ email?, sessionId? }: ends the user's latest session, as a sign-in elsewhere does",
    z.strictObject({ email: z.string().default(DEMO_EMAIL), sessionId: z.number().optional() }),
    ({ email, sessionId }) => {
      const { userId } = found(findUser(email), "User");
      // Without a sessionId the message names the user's latest session.
      const message = { concernTrigger: "FORCE_LOGOUT", sessionId: sessionId ?? lastSessionOf(userId) };
      return { reached: publish(`presence:${userId}`, message) };
    },
  );
  command(
    app,
    "balance",
    "{ email?, balance }: the user's balance, pushed at once",
    z.strictObject({ email: z.string().default(DEMO_EMAIL), balance: z.number() }),
    ({ email, balance }) => {
      const user = found(findUser(email), "User");
      // changeBalance takes a difference, not a target: with 500 in the account and 800 asked for,
      // it gets 300.
      changeBalance(user, balance - user.balance);
    },
  );
}

/**
 * Used both for the first message on a new socket and for the timed pushes, so a client can handle
 * them alike.
 */
function activeBattles(user: User) {
  return {
    type: "user_active_battles",
    battles: battles()
      .filter((battle) => statusOf(battle) === "ACTIVE" && takesPart(battle, user))
      .map((battle) => {
        const { closedPnl, openPnl, equity } = resultOf(battle, user);
        return { battleId: battle.id, totalPnl: round(closedPnl + openPnl, 2), equity };
      }),
  };
}

/** Now and then somebody joins a battle to which the signed-in people look forward. */
function somethingHappens(): void {
  // The filter above the pick stops one short of the limit: with maxParticipants 10, a battle of 8
  // can still gain a ninth here, but one of 9 is passed over.
  const random = draw();
  // The last place is left to whoever plays with this world.
  const open = battles().filter(
    (battle) => statusOf(battle) === "UPCOMING" && battle.participants.length < battle.maxParticipants - 1,
  );
  if (!open.length) return;
  const battle = random.pick(open);
  // Newcomers are offline users with a username, so nobody who is connected finds themselves
  // joined to a battle.
  const newcomers = users().filter((user) => user.username && !user.online && !takesPart(battle, user));
  if (!newcomers.length) return;
  const newcomer = random.pick(newcomers);
  battle.participants.push(newcomer.userId);
  for (const user of users())
    if (user.online && takesPart(battle, user) && user !== newcomer)
      notify(user, "BATTLE_JOIN", "New rival", `${newcomer.username} has joined "${battle.name}"`, battle);
}
