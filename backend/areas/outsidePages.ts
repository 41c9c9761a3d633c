/*
 * Serves the pages outside the client to which it sends people: the trading arena, the website and
 * a public page per battle. The client first asks for a relay token, then opens a page with it in
 * the query, and visitor turns it back into a user. Relay tokens live in the shared relays map
 * from token to user id and are removed when looked up.
 */
import { readFileSync } from "node:fs";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { z } from "zod";
import { checkToken } from "../auth";
import { battles, STARTING_EQUITY } from "../battles/battles";
import { INSTRUMENTS, resultOf } from "../battles/trading";
import { endpoint } from "../endpoint";
import { escapeHtml, page } from "../pages/page";
import type { Random } from "../random";
import { type User, users } from "../users";
import { seeded } from "../world";

/**
 * Resolved against this module, so the directory from which the server is started does not matter.
 */
const ARENA = new URL("../pages/arena.html", import.meta.url);
const APP_URL_SCHEME = process.env.QUELLORS_APP_URL_SCHEME || "quellors";

/** One-time tokens that sign a user in on the trading platform and the website. */
const relays = seeded("relays", (random: Random) => ({ random, tokens: new Map<string, string>() }));

/** The trading platform and the service's website, as far as the client leads there. */
export default function outsidePages(app: FastifyInstance): void {
  endpoint(
    app,
    "POST auth/create-relay",
    {
      body: z.strictObject({
        remember_me: z.boolean(),
        refresh_token: z.string().min(1).optional(),
        session_id: z.number().optional(),
        expires_at: z.string().min(1).optional(),
      }),
    },
    ({ user }) => {
      const token = relays().random.uuid();
      relays().tokens.set(token, user.userId);
      return { relay_token: token };
    },
  );

  app.get("/trade/arena/:code", async (request, reply) => {
    const { code } = request.params as { code: string };
    // The path may hold either a battle's code or its id. With neither, the page still opens, with
    // starting equity and the FOREX instruments.
    const battle = battles().find((one) => one.code === code || one.id === code);
    // Looking up the visitor uses up the relay token, so call it once per request and keep the
    // result.
    const user = visitor(request);
    // Both tokens are taken out here so that the remaining options can be shown on the page
    // without them.
    const { token, auth_relay, ...options } = request.query as Record<string, string>;
    const data = {
      title: battle?.name ?? (code === "tour" ? "Arena tour" : code),
      endsAt: battle?.endsAt ?? null,
      user: user?.username ?? null,
      opened: {
        code,
        ...options,
        signedIn: user ? `${user.email} (${token ? "token" : "relay token"})` : "no",
      },
      equity: battle && user ? resultOf(battle, user).equity : STARTING_EQUITY,
      instruments: (battle?.markets ?? ["FOREX"]).flatMap((market) => INSTRUMENTS[market]),
      isFramedApp: Boolean(token),
    };
    // The placeholder is replaced together with its quotes, so an object stands there, not a
    // string. The replacement is a function because in a plain string a sequence such as "$&" in a
    // battle's name would be expanded. Writing "<" as an escape keeps text in the data from
    // forming a tag.
    const document = readFileSync(ARENA, "utf8").replace('"%DATA%"', () =>
      JSON.stringify(data).replaceAll("<", "\\u003c"),
    );
    return reply.type("text/html; charset=utf-8").send(document);
  });

  // Android's way back from the sign-in page: the browser hands the answer over to the app.
  app.get("/website/mobile-callback", async (request, reply) =>
    reply.redirect(`${APP_URL_SCHEME}://auth/callback?${request.url.split("?")[1] ?? ""}`),
  );
  app.get("/website", showWebsite);
  // The router prefers the fixed mobile-callback path to this wildcard.
  app.get("/website/*", showWebsite);
  app.get("/api/public/share/battle/:key", async (request, reply) => {
    const { key } = request.params as { key: string };
    const battle = battles().find((one) => one.code === key || one.id === key);
    if (!battle) return reply.code(404).type("text/html").send(page("This battle does not exist", ""));
    return reply.type("text/html").send(page(battle.name, `<p>${escapeHtml(battle.description)}</p>`));
  });

  async function showWebsite(
    request: FastifyRequest,
    reply: { type(type: string): { send(text: string): unknown } },
  ) {
    // "/website/help?x=1" becomes "/help", and a bare "/website" becomes "/".
    const path = request.url.split("?")[0]?.replace("/website", "") || "/";
    const user = visitor(request);
    const who = user ? `Signed in as ${user.username ?? user.email}` : "Not signed in";
    return reply.type("text/html").send(page(`Quellors website: ${path}`, `<p>${escapeHtml(who)}</p>`));
  }
}

/**
 * A session token takes precedence, and then the relay token is left untouched. Otherwise the
 * relay token is deleted as soon as it is read, so reloading the same address shows nobody signed
 * in. An unknown token gives undefined.
 */
function visitor(request: FastifyRequest): User | undefined {
  const { token, auth_relay = "" } = request.query as Record<string, string>;
  if (token) return checkToken(token)?.user;
  const userId = relays().tokens.get(auth_relay);
  relays().tokens.delete(auth_relay);
  return users().find((user) => user.userId === userId);
}
