/*
 * Runs one chat room per battle over a socket, with endpoints to pin and translate and control
 * commands to speak or delete from outside. Rooms are message lists in shared seeded state, filled
 * with some earlier talk when first asked for. New messages go through say, which appends to the
 * room and then publishes on the battle's channel, so history and listeners agree. While the world
 * is lively, a timer adds talk to rooms that have listeners.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { ChatMessage } from "../../src/core/live/battleChat";
import { type Battle, findBattle, participantsOf } from "../battles/battles";
import { MINUTE, now } from "../clock";
import { command } from "../control";
import { endpoint, flag } from "../endpoint";
import { describe, fail, found } from "../errors";
import { every, listening, publish, socket } from "../live";
import type { Random } from "../random";
import { DEMO_EMAIL, findUser, type User } from "../users";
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
const WELCOME = "Welcome! Be kind, no signals for sale, and questions about the rules go here.";
const SMALL_TALK = [
  ...OPENERS,
  "ok",
  "🚀🚀🚀",
  "سأنتظر افتتاح لندن، ثم نرى 🙂",
  "今日は様子見です。",
  "מישהו עוד בשורט?",
  "if (price < stop) cry(); // <b>my whole system</b>",
  "https://news.example/markets/rates/what-the-committee-said-and-what-it-meant-this-time?ref=chat&page=2",
  "Noooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooo",
  "ไม่แน่ใจเลย รอดูก่อน",
  "Half size, stop under the session low, and then I go for a walk. If it is still alive when I am back it may stay; if not, it was never meant to be and I shall deny having opened it.",
];
const REPLIES = [
  "Ha, we will see about that.",
  "Same here.",
  "Bold move.",
  "Not with that leverage 😅",
  "Agreed!",
];

/**
 * Both shapes are strict, so a frame with type and content together matches neither. Trimming
 * comes before the length check, which refuses content made of blanks only.
 */
const frames = z.union([
  z.strictObject({ type: z.literal("ping") }),
  z.strictObject({ content: z.string().trim().min(1) }),
]);

const state = seeded("chats", (random: Random) => ({ random, rooms: new Map<string, ChatMessage[]>() }));

/** The chat of each battle. */
export default function chat(app: FastifyInstance): void {
  socket(app, "/ws/chat/:id", {
    // The "chat:" prefix plus the battle's id is also what the publish calls build and what the
    // timer below cuts off again; all of them have to change together.
    channel: ({ params }) => `chat:${findBattle(params.id).id}`,
    opened: ({ params, send }) => send(roomOf(findBattle(params.id))),
    received: (message, { user, params, send }) => {
      const frame = frames.safeParse(message);
      if (!frame.success) return console.warn(`[backend] refused a ${describe(frame.error, "chat frame")}`);
      if ("type" in frame.data) return send({ type: "pong" });
      const battle = findBattle(params.id);
      // Longer text is cut to its first 255 characters, not refused.
      say(battle, user, frame.data.content.slice(0, 255));
      // Liveliness is checked when the message arrives, not when the answer is due 2.5 seconds
      // later. Without unref the waiting timer would keep the process from ending.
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
      // Changes the stored message itself, so whoever joins later sees the pin too. Listeners get
      // just the id and the flag and have to merge them into the message they hold.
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
      // Without an email the last participant speaks; a battle with no participants yields
      // undefined, which found has to deal with.
      const author = email ? findUser(email) : participantsOf(battle).at(-1);
      return say(battle, found(author, "User"), text);
    },
  );
  command(
    app,
    "battles/:id/delete-message",
    "{ messageId }: removes a message from the battle's chat",
    z.strictObject({ messageId: z.string() }),
    ({ messageId }, params) => {
      remove(findBattle(params.id), messageId);
    },
  );

  every(app, 9000, () => {
    const { random } = state();
    // Several listeners can share a channel; the set leaves one draw per room, so a full room does
    // not talk faster than a quiet one.
    for (const channel of new Set(listening("chat").map((one) => one.channel))) {
      if (isLively() && random.chance(0.6)) chatter(findBattle(channel.slice("chat:".length)));
    }
  });
}

/** Somebody says something; now and then they think better of it. */
function chatter(battle: Battle): void {
  const { random } = state();
  // The demo user is left out, so the timer never puts words in their mouth.
  const others = participantsOf(battle).filter(({ email }) => email !== DEMO_EMAIL);
  if (!others.length) return;
  const { id } = say(battle, random.pick(others), random.pick(SMALL_TALK));
  if (random.chance(0.1)) setTimeout(() => remove(battle, id), 5000).unref();
}

/**
 * Takes the message out of the history for good, while listeners are told by a deleted mark. An
 * unknown id changes nothing in the room but is still published.
 */
function remove(battle: Battle, messageId: string): void {
  state().rooms.set(
    battle.id,
    roomOf(battle).filter((message) => message.id !== messageId),
  );
  publish(`chat:${battle.id}`, { id: messageId, deleted: true });
}

/**
 * Creates the room on first use and keeps it. An empty list is stored as well, so a battle without
 * participants at that moment does not get the opening talk later.
 */
function roomOf(battle: Battle): ChatMessage[] {
  const { rooms, random } = state();
  const known = rooms.get(battle.id);
  if (known) return known;
  const authors = participantsOf(battle);
  // Six openers, oldest first and seven minutes apart: index 0 is 6 * 7 = 42 minutes old, index 5
  // is 7.
  const messages = authors.length
    ? random
        .shuffle(OPENERS)
        .slice(0, 6)
        .map((text, index) => createMessage(battle, random.pick(authors), text, (6 - index) * 7 * MINUTE))
    : [];
  const creator = authors.find(({ userId }) => userId === battle.createdBy);
  if (creator && creator.email !== DEMO_EMAIL) {
    // At 50 minutes both are older than the oldest opener, so putting them in front keeps the room
    // in order of time.
    const [welcome, regretted] = [WELCOME, "Sell everything!!"].map((text) =>
      createMessage(battle, creator, text, 50 * MINUTE),
    ) as [ChatMessage, ChatMessage];
    messages.unshift({ ...welcome, pined: true }, { ...regretted, deleted: true });
  }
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
  // Compares by reference, so participantsOf has to return the same user object that the socket
  // was given.
  const others = participantsOf(battle).filter((user) => user !== to);
  if (others.length) say(battle, state().random.pick(others), state().random.pick(REPLIES));
}

/**
 * The age is in milliseconds before now; left out, the message is dated now.
 */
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
