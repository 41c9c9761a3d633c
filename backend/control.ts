/*
 * Registers the /control/ routes, and two hooks through which those routes change how the rest of
 * the server behaves. A command checks its POST body against a schema before running its callback;
 * addControl registers the built-in commands and finally installs the hooks. Apart from OPTIONS, a
 * request outside /control/ is first noted in the received list and then compared with the planned
 * list, which the answer command fills. A match can delay the request, cut it off or answer it
 * before its route runs. The note gets its status and body when the answer leaves, and GET
 * /control/requests reads it back.
 */
import type { FastifyInstance, FastifyRequest } from "fastify";
import { z } from "zod";
import { expireTokens, refuseRefresh } from "./auth";
import { now, setClock } from "./clock";
import { describe, refuse } from "./errors";
import { disconnect, publish } from "./live";
import { mailbox } from "./mailbox";
import { resetWorld, seeded } from "./world";

/**
 * What steers a running server from outside. It exists only here, never in the real back end.
 * Every command is a POST with a JSON body; the two lists are read with GET.
 */

interface PlannedAnswer {
  method: string;
  path: string;
  status: number;
  body: unknown;
  /**
   * Uses left: takePart counts it down, and an entry at 0 stays in the list but no longer matches.
   */
  times: number;
  delay: number;
}

/**
 * Filled in two steps: onRequest sets the first fields and onSend adds body and status, so a
 * request still in progress is listed without them.
 */
interface ReceivedRequest {
  method: string;
  path: string;
  query: unknown;
  body?: unknown;
  headers: Record<string, string | string[] | undefined>;
  status?: number;
}

/**
 * Written in lower case because Node lower-cases incoming header names; other headers are left out
 * of the notes.
 */
const NOTED_HEADERS = ["authorization", "accept-language", "content-type", "apikey", "origin"];

const planned = seeded<PlannedAnswer[]>("planned answers", () => []);
const received = seeded<ReceivedRequest[]>("received requests", () => []);

/**
 * GET /control/ hands out this same object, so commands that areas register later are listed too.
 */
const commands: Record<string, string> = {};

/** Adds POST /control/<name>; areas steer their own records with it. */
export function command<Body>(
  app: FastifyInstance,
  name: string,
  help: string,
  body: z.ZodType<Body>,
  run: (body: Body, params: Record<string, string>) => unknown,
): void {
  commands[name] = help;
  app.post(`/control/${name}`, async (request) => {
    // A POST without a body counts as {}, so commands whose entries are all optional can be sent
    // bare.
    const result = body.safeParse(request.body ?? {});
    if (!result.success) throw refuse(request, describe(result.error, "body"));
    // A callback that returns undefined or null is answered with { done: true }; anything else it
    // returns is the answer itself.
    return (await run(result.data, request.params as Record<string, string>)) ?? { done: true };
  });
}

export function addControl(app: FastifyInstance): void {
  app.get("/", async (_request, reply) => reply.redirect("/control/"));
  app.get("/favicon.ico", async (_request, reply) => reply.code(204).send());
  app.get("/control/", async () => ({
    POST: commands,
    GET: {
      "requests?path=": "the requests received since the last reset, those whose path begins so",
      battles: "all battles, with ids, codes and states",
      "mail?email=": "the messages sent, newest first: codes and links",
    },
  }));

  command(
    app,
    "reset",
    "{ seed?, now?, lively? }: a fresh world in which nobody acts by themselves unless it is lively; tokens of its accounts stay valid",
    z.strictObject({
      seed: z.number().optional(),
      now: z.coerce.date().optional(),
      lively: z.boolean().optional(),
    }),
    ({ seed, now: time, lively }) => resetWorld(seed, time?.getTime(), lively),
  );
  command(
    app,
    "answer",
    "{ method?, path, status, body?, times?, delay? }: the next answers there; `*` in the path stands for anything, status 0 cuts the connection, status 200 without a body only delays",
    z.strictObject({
      method: z.string().default("*"),
      path: z.string(),
      status: z.number().default(200),
      body: z.unknown().optional(),
      times: z.number().default(1),
      delay: z.number().default(0),
    }),
    (answer) => {
      // Appended at the end, and takePart searches from the front, so two plans for one path are
      // used up in the order they were sent.
      planned().push({ ...answer, body: answer.body });
    },
  );
  command(
    app,
    "tokens/expire",
    "every token handed out so far has expired",
    z.strictObject({}),
    expireTokens,
  );
  command(
    app,
    "refresh",
    "{ refuse }: whether sessions can be refreshed",
    z.strictObject({ refuse: z.boolean() }),
    ({ refuse: refused }) => refuseRefresh(refused),
  );
  command(
    app,
    "push",
    "{ channel, message }: to the sockets and streams of a channel: presence, chat:<battle id>, active-battles, leaderboard, support:<ticket id>",
    z.strictObject({ channel: z.string(), message: z.unknown() }),
    ({ channel, message }) => ({ reached: publish(channel, message) }),
  );
  command(
    app,
    "disconnect",
    "{ channel, code? }: closes the sockets and streams of a channel",
    z.strictObject({ channel: z.string(), code: z.number().optional() }),
    ({ channel, code }) => ({ reached: disconnect(channel, code) }),
  );
  command(
    app,
    "clock",
    "{ now } or { advance: milliseconds }: the world's time",
    z.strictObject({ now: z.coerce.date().optional(), advance: z.number().default(0) }),
    ({ now: time, advance }) => {
      // Both entries add up: { advance: 60000 } moves the present reading on by a minute, { now }
      // alone sets that moment, and an empty body passes the present reading back.
      setClock((time?.getTime() ?? now()) + advance);
      return { now: new Date(now()).toISOString() };
    },
  );

  app.get("/control/requests", async (request) => {
    const { path = "" } = request.query as { path?: string };
    return received().filter((one) => one.path.startsWith(path));
  });
  app.get("/control/mail", async (request) => {
    const { email } = request.query as { email?: string };
    return mailbox().filter((mail) => !email || mail.to === email);
  });

  takePart(app);
}

/** Notes every request and gives the planned answers in place of the real ones. */
function takePart(app: FastifyInstance): void {
  const notes = new WeakMap<FastifyRequest, ReceivedRequest>();

  app.addHook("onRequest", async (request, reply) => {
    const path = pathOf(request);
    // Leaves /control/ reachable even when a plan for `*` matches every path, so such a plan can
    // still be reset; CORS preflights use up no plan.
    if (path.startsWith("/control/") || request.method === "OPTIONS") return;
    const headers = Object.fromEntries(
      NOTED_HEADERS.filter((name) => request.headers[name]).map((name) => [name, request.headers[name]]),
    );
    const note: ReceivedRequest = { method: request.method, path, query: request.query, headers };
    notes.set(request, note);
    // Noted before any waiting, so the list keeps the order of arrival even when answers are
    // delayed.
    received().push(note);
    // Drops the oldest note, which keeps the list at 5000 entries.
    if (received().length > 5000) received().shift();

    const answer = planned().find(
      (one) =>
        one.times > 0 && (one.method === "*" || one.method === request.method) && matches(one.path, path),
    );
    if (!answer) return;
    // Counted before the delay, so a second request arriving during the wait cannot take the same
    // last use.
    answer.times--;
    if (answer.delay) await new Promise((resolve) => setTimeout(resolve, answer.delay));
    if (answer.status === 0) {
      // Hijacking tells Fastify to send nothing itself; destroying the request then breaks the
      // connection, and the client sees a network failure instead of a status.
      reply.hijack();
      request.raw.destroy();
    } else if (answer.status !== 200 || answer.body !== undefined) {
      note.status = answer.status;
      if (typeof answer.body === "string") reply.type("text/plain; charset=utf-8");
      // Returning the reply ends the request here, so its route never runs. Status 200 without a
      // body skips this branch and goes on to the real handler, with one use spent.
      return reply.code(answer.status).send(answer.body);
    }
  });

  app.addHook("onSend", async (request, reply) => {
    const note = notes.get(request);
    // The body is taken here because Fastify has not parsed it yet in onRequest. Assigning into
    // the note also updates the received list, which holds the same object.
    if (note) Object.assign(note, { status: reply.statusCode, body: request.body });
  });
}

function pathOf(request: FastifyRequest): string {
  return request.url.split("?")[0] ?? "";
}

function matches(pattern: string, path: string): boolean {
  const parts = pattern.split("*").map((part) => part.replace(/[.+?^${}()|[\]\\]/g, "\\$&"));
  return new RegExp(`^${parts.join(".*")}$`).test(path);
}
