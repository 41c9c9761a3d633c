/*
 * Plays a hosted sign-in with social accounts. The authorize route shows a consent page, consent
 * sends the browser back with a code or an error, and token exchanges that code, a refresh token
 * or an identity token for a session. Consent and token share the map of grants, where each code
 * waits until it is looked up. The user route then answers for whoever holds a session's token.
 */
import { createHash } from "node:crypto";
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import { bearerToken, checkToken, createSession } from "../auth";
import { escapeHtml, page } from "../pages/page";
import type { Random } from "../random";
import { addUser, DEMO_EMAIL, findUser, type User } from "../users";
import { seeded } from "../world";

const BASE = "/hosted-auth/auth/v1";
/**
 * The keys are also the list of accepted providers, for the consent page as well as for identity
 * tokens.
 */
const PROVIDERS: Record<string, string> = { google: "Google", apple: "Apple", facebook: "Facebook" };

/**
 * What consent has to remember for the exchange: whose account was chosen, and the challenge that
 * the verifier will be compared with.
 */
interface Grant {
  email: string;
  challenge?: string;
  method?: string;
}

const state = seeded("consents", (random: Random) => ({ random, grants: new Map<string, Grant>() }));

/** The hosted sign-in with social accounts: the provider's page, and the exchange for a session. */
export default function hostedAuth(app: FastifyInstance): void {
  app.get(`${BASE}/authorize`, async (request, reply) => {
    const { provider = "", redirect_to } = request.query as Record<string, string>;
    const name = PROVIDERS[provider];
    // A missing return address is refused here as well, since consent could not send the browser
    // anywhere.
    if (!name || !redirect_to) return refuse(reply, 400, "validation_failed", "Unsupported provider");
    return reply.type("text/html").send(consentPage(name, request.query as Record<string, string>));
  });

  app.get(`${BASE}/consent`, async (request, reply) => {
    // The rest is the query of the authorize request, which the page carried along in hidden
    // fields.
    const { answer, email = DEMO_EMAIL, ...asked } = request.query as Record<string, string>;
    const target = new URL(asked.redirect_to ?? "");
    // Any answer other than "accept" counts as a refusal. Setting parameters on the parsed address
    // keeps those it already had.
    if (answer === "accept") {
      const code = state().random.uuid();
      state().grants.set(code, {
        email,
        challenge: asked.code_challenge,
        method: asked.code_challenge_method,
      });
      target.searchParams.set("code", code);
    } else {
      target.searchParams.set("error", "access_denied");
      target.searchParams.set("error_description", "The user denied the request");
    }
    return reply.redirect(target.href);
  });

  app.post(`${BASE}/token`, async (request, reply) => {
    if (!request.headers.apikey) return refuse(reply, 401, "no_authorization", "No API key found in request");
    const { grant_type = "" } = request.query as Record<string, string>;
    const body = (request.body ?? {}) as Record<string, string>;
    // An unknown kind of exchange finds no function and ends in the same 400 as a refused one.
    // GRANTS is defined further down, which works because this runs only once requests come in.
    const user = GRANTS[grant_type]?.(body);
    return user ? hostedSession(user) : refuse(reply, 400, "invalid_grant", "Invalid or expired credentials");
  });

  app.get(`${BASE}/user`, async (request, reply) => {
    const user = checkToken(bearerToken(request))?.user;
    return user ? hostedUser(user) : refuse(reply, 403, "bad_jwt", "invalid JWT: token is expired");
  });

  app.post(`${BASE}/logout`, async (_request, reply) => reply.code(204).send());

  // Where Apple's native sign-in returns to; nothing is left to do there.
  app.all(`${BASE}/callback`, async (_request: FastifyRequest, reply) =>
    reply.type("text/html").send(page("Signed in", "<p>You can close this page.</p>")),
  );
}

/** How each kind of exchange finds its user; undefined when it is refused. */
const GRANTS: Record<string, (body: Record<string, string>) => User | undefined> = {
  pkce: ({ auth_code = "", code_verifier = "" }) => {
    const grant = state().grants.get(auth_code);
    // Deleted before the check, so a code works once, and a wrong verifier uses it up too.
    state().grants.delete(auth_code);
    if (!grant || (grant.challenge && grant.challenge !== challengeOf(code_verifier, grant.method)))
      return undefined;
    return socialUser(grant.email);
  },
  refresh_token: ({ refresh_token }) => checkToken(refresh_token)?.user,
  id_token: ({ id_token, provider = "" }) =>
    id_token && PROVIDERS[provider] ? socialUser(emailOf(id_token) ?? DEMO_EMAIL) : undefined,
};

/**
 * Only "plain" compares the verifier as it is; every other method, or none, means its SHA-256 hash
 * in base64url without padding.
 */
function challengeOf(verifier: string, method?: string): string {
  return method === "plain" ? verifier : createHash("sha256").update(verifier).digest("base64url");
}

/**
 * Reads the claims from the second of the parts between dots. Whatever cannot be decoded or parsed
 * ends as undefined, not as an error.
 */
function emailOf(idToken: string): string | undefined {
  try {
    return JSON.parse(Buffer.from(idToken.split(".")[1] ?? "", "base64url").toString()).email;
  } catch {
    return undefined;
  }
}

/**
 * The first sign-in with an address creates the user, later ones find the same user again.
 */
function socialUser(email: string): User {
  return findUser(email) ?? addUser({ email });
}

function hostedSession(user: User) {
  // Takes out two fields that the hosted answer does not carry. The expiry changes from a date
  // string to seconds: one minute after the epoch parses to 60000 milliseconds and becomes 60.
  const { session_id, remember_me, ...session } = createSession(user);
  return { ...session, expires_at: Date.parse(session.expires_at) / 1000, user: hostedUser(user) };
}

function hostedUser(user: User) {
  return {
    id: user.userId,
    aud: "authenticated",
    role: "authenticated",
    email: user.email,
    app_metadata: {},
    user_metadata: {},
    created_at: user.memberSince,
  };
}

function refuse(reply: FastifyReply, status: number, code: string, message: string): FastifyReply {
  return reply.code(status).send({ code: status, error_code: code, msg: message });
}

/**
 * A form sent with GET replaces the query of its action, so the original parameters travel as
 * hidden fields. Names and values both come from the request and are escaped. Cancel skips
 * validation, so it works with an empty e-mail field.
 */
function consentPage(provider: string, asked: Record<string, string>): string {
  const hidden = Object.entries(asked)
    .map(
      ([name, value]) =>
        `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(String(value))}">`,
    )
    .join("");
  return page(
    `Sign in with ${provider}`,
    `<p>Quellors would like to know your name and e-mail address.</p>
    <form action="${BASE}/consent">${hidden}
      <label>Account <input type="email" name="email" value="${DEMO_EMAIL}" required></label>
      <button name="answer" value="accept">Continue</button>
      <button name="answer" value="refuse" class="quiet" formnovalidate>Cancel</button>
    </form>`,
  );
}
