import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { ChatMessage } from "../../src/core/live/battleChat";
import { type Battle, findBattle } from "../battles/battles";
import { MINUTE, now } from "../clock";
import { command } from "../control";
import { endpoint, flag } from "../endpoint";
import { describe, fail, found } from "../errors";
import { publish, socket } from "../live";
import type { Random } from "../random";
import { type User, users } from "../users";
import { isLively, seeded } from "../world";

const OPENERS = [
  "Good luck everybody!",
  "Who else is watching gold today?",
  "I closed too early. Again.",
  "That spread though…",
  "Anyone else short on the index?",
  "gm 👋",
  "Reminder that the bell rings on the dot, positions are closed at the last price. Do not ask me how I know.",
  "Nice comeback",
];
const REPLIES = [
  "Ha, we will see about that.",
  "Same here.",
  "Bold move.",
  "Not with that leverage 😅",
  "Agreed!",
];

const frames = z.union([
  z.strictObject({ type: z.literal("ping") }),
  z.strictObject({ content: z.string().trim().min(1) }),
]);

const state = seeded("chats", (random: Random) => ({ random, rooms: new Map<string, ChatMessage[]>() }));

/** The chat of each battle. */
export default function chat(app: FastifyInstance): void {
  socket(app, "/ws/chat/:id", {
    channel: ({ params }) => `chat:${findBattle(params.id).id}`,
    opened: ({ params, send }) => send(roomOf(findBattle(params.id))),
    received: (message, { user, params, send }) => {
      const frame = frames.safeParse(message);
      if (!frame.success) return console.warn(`[backend] refused a ${describe(frame.error, "chat frame")}`);
      if ("type" in frame.data) return send({ type: "pong" });
      const battle = findBattle(params.id);
      say(battle, user, frame.data.content.slice(0, 255));
      if (isLively()) setTimeout(() => answer(battle, user), 2500).unref();
    },
  });

  endpoint(
    app,
    "PATCH chat/pin_message",
    { query: z.strictObject({ pined: flag, battleId: z.string(), messageId: z.string() }) },
    ({ user, query }) => {
      const battle = findBattle(query.battleId);
      if (battle.createdBy !== user.userId) return fail(400, "Only the creator can pin messages");
      const message = found(
        roomOf(battle).find((one) => one.id === query.messageId),
        "Message",
      );
      message.pined = query.pined;
      publish(`chat:${battle.id}`, { id: message.id, pined: message.pined });
    },
  );
  endpoint(
    app,
    "POST chat/translate",
    { body: z.strictObject({ text: z.string(), targetLang: z.string() }) },
    ({ body }) => ({ translatedText: `[${body.targetLang}] ${body.text}` }),
  );

  command(
    app,
    "battles/:id/say",
    "{ text, email? }: somebody writes into the battle's chat",
    z.strictObject({ text: z.string(), email: z.string().optional() }),
    ({ text, email }, params) => {
      const battle = findBattle(params.id);
      const author = users().find((user) =>
        email ? user.email === email : battle.participants.at(-1) === user.userId,
      );
      return say(battle, found(author, "User"), text);
    },
  );
  command(
    app,
    "battles/:id/delete-message",
    "{ messageId }: removes a message from the battle's chat",
    z.strictObject({ messageId: z.string() }),
    ({ messageId }, params) => {
      const battle = findBattle(params.id);
      state().rooms.set(
        battle.id,
        roomOf(battle).filter((message) => message.id !== messageId),
      );
      publish(`chat:${battle.id}`, { id: messageId, deleted: true });
    },
  );
}

function roomOf(battle: Battle): ChatMessage[] {
  const { rooms, random } = state();
  const known = rooms.get(battle.id);
  if (known) return known;
  const authors = users().filter((user) => battle.participants.includes(user.userId));
  const messages = authors.length
    ? random
        .shuffle(OPENERS)
        .slice(0, 6)
        .map((text, index) => createMessage(battle, random.pick(authors), text, (6 - index) * 7 * MINUTE))
    : [];
  rooms.set(battle.id, messages);
  return messages;
}

function say(battle: Battle, author: User, text: string): ChatMessage {
  const message = createMessage(battle, author, text);
  roomOf(battle).push(message);
  publish(`chat:${battle.id}`, message);
  return message;
}

function answer(battle: Battle, to: User): void {
  const others = users().filter((user) => user !== to && battle.participants.includes(user.userId));
  if (others.length) say(battle, state().random.pick(others), state().random.pick(REPLIES));
}

function createMessage(battle: Battle, author: User, content: string, age = 0): ChatMessage {
  return {
    id: state().random.uuid(),
    content,
    sender: author.username ?? author.email,
    senderAvatar: author.avatarUrl,
    userId: author.userId,
    creatorId: battle.createdBy,
    pined: false,
    createdAt: new Date(now() - age).toISOString(),
  };
}
