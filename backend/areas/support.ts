/*
 * Handles support requests on top of a seeded list of tickets. A new request and each later
 * message pass through say, which appends the message, moves lastUpdate and publishes on the
 * channel of that ticket; the stream route listens on the same channel. After a user has written,
 * a canned answer is scheduled and takes the same path a few seconds later. Reads are narrowed to
 * the tickets that the calling user owns. The frequently asked questions are a constant list,
 * searched by text.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { FaqItem, SupportTicket, TicketMessage } from "../../src/core/api/support/types";
import { checkToken } from "../auth";
import { DAY, HOUR, timeFromNow } from "../clock";
import { endpoint, isWithin, openEndpoint, upload } from "../endpoint";
import { fail, found } from "../errors";
import { publish, stream } from "../live";
import { ORIGIN } from "../origin";
import { DEMO_EMAIL, findUser, type User } from "../users";
import { seeded } from "../world";

/**
 * The keys are what clients send and tickets store, the labels are what ticketRecord returns and
 * matches searches. Renaming a key therefore changes the accepted input of two routes.
 */
const CATEGORIES = {
  TECHNICAL_ISSUES: "Technical Issues",
  ACCOUNT_AND_VERIFICATION: "Account & Verification",
  TRADING_AND_BATTLE: "Trading & Battle",
  DEPOSITS_AND_WITHDRAWALS: "Deposits & Withdrawals",
  GENERAL_INQUIRES: "General Inquiries",
};
type Category = keyof typeof CATEGORIES;

/**
 * Milliseconds between a user's message and the canned answer.
 */
const ANSWER_DELAY = 4000;

interface Ticket {
  /**
   * The routes use two identifiers: GET support/ticket/:id compares this number, while the message
   * and stream routes compare ticketId.
   */
  id: number;
  ticketId: string;
  ownerId: string;
  category: Category;
  status: string;
  createdAt: string;
  lastUpdate: string;
  /**
   * Filled by the seed alone. Answers from answerSoon go into messages and leave this field as it
   * is.
   */
  publicReply: string;
  messages: TicketMessage[];
}

/**
 * A row with a reply needs a daysAgo above 0.125, because the reply is dated three hours after the
 * question and would otherwise lie in the future.
 */
const PAST_REQUESTS: [Category, status: string, daysAgo: number, question: string, reply: string][] = [
  [
    "TRADING_AND_BATTLE",
    "Open",
    0.3,
    "My stop loss closed two points below the level I set. Is that slippage?",
    "",
  ],
  [
    "TECHNICAL_ISSUES",
    "Pending",
    2,
    "The chart freezes when I switch from one battle to another.",
    "We can reproduce this and are working on it.",
  ],
  [
    "ACCOUNT_AND_VERIFICATION",
    "On Hold",
    6,
    "I moved to another country. Do I have to verify my address again?",
    "Please send us a document that is not older than three months.",
  ],
  [
    "GENERAL_INQUIRES",
    "Solved",
    19,
    "Can I take part in two battles at the same time?",
    "Yes. Every battle has its own account and its own balance.",
  ],
  [
    "TRADING_AND_BATTLE",
    "Closed",
    41,
    "Why did I get no points for a battle that was cancelled?",
    "Cancelled battles are not ranked. Your entry fee has been returned.",
  ],
];

/**
 * The callback reads AGENT, a const declared below, so it must not run before this module has
 * finished loading.
 */
const tickets = seeded("tickets", () => {
  const owner = findUser(DEMO_EMAIL);
  const list: Ticket[] = [];
  // Without the demo user there is nobody to own the past requests, and the list starts empty.
  if (!owner) return list;
  for (const [category, status, daysAgo, question, reply] of PAST_REQUESTS) {
    // Negative, as it is an offset from now: a request from 2 days ago gets its reply at -48 + 3
    // hours, so 45 hours ago.
    const opened = -daysAgo * DAY;
    // The list is handed over because it is still being built here; open cannot ask tickets() for
    // it.
    const ticket = open(list, owner, category, question, timeFromNow(opened));
    // open gives every ticket the status "Open" and no public reply, so both are set afterwards.
    ticket.status = status;
    ticket.publicReply = reply;
    if (reply) say(ticket, AGENT, reply, timeFromNow(opened + 3 * HOUR));
  }
  return list;
});

const AGENT = {
  userId: "support-team",
  username: "Nell from support",
  avatarUrl: `${ORIGIN}/media/avatars/99.svg`,
};

/**
 * Adds a ticket whose number follows from the length of the list: the first gets id 301 and
 * ticketId "QS-2107" (301 * 7). This keeps ids unique only while tickets are appended and never
 * removed.
 */
function open(list: Ticket[], owner: User, category: Category, description: string, at = timeFromNow(0)) {
  const id = 301 + list.length;
  const ticket: Ticket = {
    id,
    ticketId: `QS-${id * 7}`,
    ownerId: owner.userId,
    category,
    status: "Open",
    createdAt: at,
    lastUpdate: at,
    publicReply: "",
    messages: [],
  };
  // The description becomes the first message of the discussion, with the same time as the ticket
  // itself.
  say(ticket, owner, description, at);
  list.push(ticket);
  return ticket;
}

/**
 * The one place where messages are added. Ids count up within the ticket, so the second message of
 * "QS-2107" is "QS-2107-2".
 */
function say(
  ticket: Ticket,
  author: Pick<User, "userId" | "username" | "avatarUrl">,
  text: string,
  at = timeFromNow(0),
): void {
  ticket.messages.push({
    id: `${ticket.ticketId}-${ticket.messages.length + 1}`,
    userId: author.userId,
    senderName: author.username ?? "",
    senderAvatar: author.avatarUrl,
    text,
    createdAt: at,
  });
  // Takes the time of the newest call, not the latest time of all messages, so messages have to be
  // added in the order of their dates.
  ticket.lastUpdate = at;
  // Comes after the push, so that whoever reacts to the event finds the message in place. The
  // event carries only the ticketId and not the text.
  publish(`support:${ticket.ticketId}`, { ticketId: ticket.ticketId });
}

const REPLIES = [
  "Thank you, that helps. I am looking into it now.",
  "Could you tell me the time at which you saw this, and on which device?",
  "I have passed this on to the team that runs the arena. You will hear from us here.",
];

/**
 * Picks the answer by the number of messages, so the user's message must be added first. When each
 * answer is awaited, the counts are 1, 3, 5 and the replies have index 1, 0, 2: a new request is
 * first asked for the time and the device.
 */
function answerSoon(ticket: Ticket): void {
  const reply = REPLIES[ticket.messages.length % REPLIES.length] ?? "";
  // The text is fixed now, but say runs later and dates it then. With unref, a waiting answer does
  // not keep the process alive.
  setTimeout(() => say(ticket, AGENT, reply), ANSWER_DELAY).unref();
}

const dates = { from: z.string().optional(), to: z.string().optional() };
/**
 * category is free text to search for, whereas categories holds exact keys. A filter that is left
 * out does not narrow the result, and an unknown key is rejected.
 */
const filters = z.strictObject({
  category: z.string().min(1).optional(),
  categories: z.array(z.enum(Object.keys(CATEGORIES) as Category[])).optional(),
  statuses: z.array(z.string()).optional(),
  createdAtFrom: dates.from,
  createdAtTo: dates.to,
  lastUpdateFrom: dates.from,
  lastUpdateTo: dates.to,
  sortOrder: z.enum(["asc", "desc"]).optional(),
});

/** Support requests with their discussions, and the frequently asked questions. */
export default function support(app: FastifyInstance): void {
  endpoint(
    app,
    "POST support",
    {
      multipart: true,
      body: z.strictObject({
        form: z.strictObject({
          quelorName: z.string().min(1),
          emailAddress: z.email(),
          requestCategory: z.enum(Object.keys(CATEGORIES) as Category[]),
          description: z.string().min(1),
          fileUrl: z.null(),
        }),
        files: upload.optional(),
      }),
    },
    ({ user, body: { form } }) => {
      // The owner is the calling user, whatever name and address the form contains.
      answerSoon(open(tickets(), user, form.requestCategory, form.description));
    },
  );

  // Oldest first unless "desc" is asked for. filter has already made a new array, so sort leaves
  // the order of the stored tickets alone.
  endpoint(app, "POST support/tickets", { body: filters }, ({ user, body }) =>
    tickets()
      .filter((ticket) => ticket.ownerId === user.userId && matches(ticket, body))
      .sort(
        (a, b) => (Date.parse(a.createdAt) - Date.parse(b.createdAt)) * (body.sortOrder === "desc" ? -1 : 1),
      )
      .map(ticketRecord),
  );
  endpoint(app, "GET support/ticket/:id", {}, ({ user, params }) =>
    ticketRecord(ownTicket(user, (ticket) => String(ticket.id) === params.id)),
  );

  const discussion = (user: User, ticketId = "") => ownTicket(user, (ticket) => ticket.ticketId === ticketId);
  endpoint(
    app,
    "GET support/:ticketId/messages",
    {},
    ({ user, params }) => discussion(user, params.ticketId).messages,
  );
  endpoint(
    app,
    "PATCH support/:ticketId/messages",
    { body: z.strictObject({ text: z.string().trim().min(1) }) },
    ({ user, params, body }) => {
      // Looked up before anything is written, so a user can't add to a ticket of somebody else.
      const ticket = discussion(user, params.ticketId);
      say(ticket, user, body.text);
      answerSoon(ticket);
    },
  );
  // The handler is given no user, so it works out the user from the token in the query. The ticket
  // is then looked up for that user before the stream opens.
  openEndpoint(
    app,
    "GET support/stream/:ticketId",
    { query: z.strictObject({ token: z.string() }) },
    ({ params, query, request, reply }) => {
      const user = checkToken(query.token)?.user ?? fail(401, "Invalid token");
      const { ticketId } = discussion(user, params.ticketId);
      return stream(request, reply, `support:${ticketId}`, { ticketId });
    },
  );

  endpoint(
    app,
    "GET support/faq",
    { query: z.strictObject({ question: z.string().optional(), language: z.string().optional() }) },
    ({ query: { question = "" } }) => {
      // The whole input is searched as one phrase, without regard to case: "Entry Fee" finds the
      // answer about battles that do not fill up.
      const words = question.toLowerCase();
      return FAQ.filter((entry) => `${entry.question} ${entry.answer}`.toLowerCase().includes(words));
    },
  );
}

/**
 * A ticket of another user fails in the same way as one that does not exist, so the reply does not
 * tell the two apart.
 */
function ownTicket(user: User, isMeant: (ticket: Ticket) => boolean): Ticket {
  return found(
    tickets().find((ticket) => ticket.ownerId === user.userId && isMeant(ticket)),
    "Ticket",
  );
}

/**
 * Drops the owner and the messages, which have a route of their own, and replaces the category key
 * by its label.
 */
function ticketRecord({ ownerId, category, messages, ...ticket }: Ticket): SupportTicket {
  return { ...ticket, requestCategory: CATEGORIES[category] };
}

/**
 * All conditions must hold together. The text search covers the category label and the public
 * reply, but not the messages. For the two lists, leaving one out lets every ticket through, while
 * an empty list lets none through.
 */
function matches(ticket: Ticket, filter: z.infer<typeof filters>): boolean {
  const text = `${CATEGORIES[ticket.category]} ${ticket.publicReply}`.toLowerCase();
  // Reduces a status to its letters, so that "ON_HOLD" and "On Hold" both become "onhold".
  const plain = (status: string) => status.toLowerCase().replace(/[^a-z]/g, "");
  return (
    text.includes((filter.category ?? "").toLowerCase()) &&
    (!filter.categories || filter.categories.includes(ticket.category)) &&
    (!filter.statuses || filter.statuses.map(plain).includes(plain(ticket.status))) &&
    isWithin(ticket.createdAt, filter.createdAtFrom, filter.createdAtTo) &&
    isWithin(ticket.lastUpdate, filter.lastUpdateFrom, filter.lastUpdateTo)
  );
}

/**
 * The search covers question and answer but not type, so a word found only in a type has no hits.
 */
const FAQ: FaqItem[] = [
  {
    type: "Battles",
    question: "How do I join a battle?",
    answer:
      "Open the list of battles, choose one that has not started yet and join it. Some battles also let you in during the first minutes.",
  },
  {
    type: "Battles",
    question: "How is the winner found?",
    answer:
      "Everybody starts with the same balance. Who has gained the most in percent when the battle ends takes first place.",
  },
  {
    type: "Battles",
    question: "What happens when a battle does not fill up?",
    answer: "It is cancelled when it should have started, and every entry fee is returned.",
  },
  {
    type: "Points and rewards",
    question: "What is the difference between tier points and reward points?",
    answer:
      "Tier points decide your tier, from Bronze to Diamond. Reward points are yours to collect and reveal.",
  },
  {
    type: "Points and rewards",
    question: "Do rewards expire?",
    answer: "A reward that you have not revealed expires 30 days after you earned it.",
  },
  {
    type: "Account",
    question: "Can I change my username?",
    answer: "Yes, on your profile page, as long as the new name is free.",
  },
  {
    type: "Account",
    question: "How do I delete my account?",
    answer:
      "Open your profile page and choose to delete the account. We send you a code by e-mail to confirm it.",
  },
];
