import { createHmac } from "node:crypto";
import type { FastifyRequest } from "fastify";
import { HOUR, now } from "./clock";
import { fail } from "./errors";
import { type User, users } from "./users";
import { seeded } from "./world";

const TOKEN_LIFETIME = HOUR;

interface Claims {
  sub: string;
  email: string;
  session_id: number;
  iat: number;
  exp: number;
  /** When it was issued, in milliseconds. */
  issued: number;
}

const state = seeded("sign-ins", () => ({
  /** Not from 1, so that a restart does not hand out the ids that browsers still hold. */
  lastSession: Math.floor(now() / 1000),
  /** Tokens issued up to this moment count as expired. */
  expiredUpTo: 0,
  refuseRefresh: false,
  latest: new Map<string, number>(),
}));

/** Signed web tokens, so that a sign-in outlives a restart of the server. */
function sign(claims: Claims): string {
  const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString("base64url");
  const text = `${encode({ alg: "HS256", typ: "JWT" })}.${encode(claims)}`;
  return `${text}.${signature(text)}`;
}

function signature(text: string): string {
  return createHmac("sha256", "stand-in").update(text).digest("base64url");
}

function read(token: string): Claims | undefined {
  const [header, claims, mark] = token.split(".");
  if (!claims || mark !== signature(`${header}.${claims}`)) return undefined;
  return JSON.parse(Buffer.from(claims, "base64url").toString());
}

export function createSession(user: User, remember = true, sessionId = ++state().lastSession) {
  state().latest.set(user.userId, sessionId);
  const seconds = Math.floor(now() / 1000);
  const lifetime = TOKEN_LIFETIME / 1000;
  const claims = {
    sub: user.userId,
    email: user.email,
    session_id: sessionId,
    iat: seconds,
    exp: seconds + lifetime,
    issued: Math.max(now(), state().expiredUpTo + 1),
  };
  return {
    access_token: sign(claims),
    refresh_token: sign({ ...claims, exp: seconds + 720 * lifetime }),
    token_type: "bearer",
    expires_in: lifetime,
    expires_at: new Date(claims.exp * 1000).toISOString(),
    session_id: sessionId,
    remember_me: remember,
  };
}

/** Whose token it is, and of which session; undefined when it is forged, expired or its user is gone. */
export function checkToken(token: string | undefined, options: { expired?: "accepted" } = {}) {
  const claims = token ? read(token) : undefined;
  const user = claims && users().find((candidate) => candidate.userId === claims.sub);
  if (!user) return undefined;
  const isExpired = claims.exp * 1000 <= now() || claims.issued <= state().expiredUpTo;
  if (isExpired && options.expired !== "accepted") return undefined;
  return { user, sessionId: claims.session_id };
}

export function bearerToken(request: FastifyRequest): string | undefined {
  return request.headers.authorization?.match(/^Bearer (.+)$/)?.[1];
}

export function requireUser(request: FastifyRequest): User {
  return (
    checkToken(bearerToken(request))?.user ??
    fail(401, "Full authentication is required to access this resource")
  );
}

/** A new session for the owner of a token that may have expired. */
export function refreshSession(token: string | undefined) {
  const owner = checkToken(token, { expired: "accepted" });
  if (!owner || state().refuseRefresh) return fail(401, "Invalid refresh token");
  return { ...createSession(owner.user, true, owner.sessionId), user: owner.user };
}

export function expireTokens(): void {
  state().expiredUpTo = now();
}

export function refuseRefresh(refused: boolean): void {
  state().refuseRefresh = refused;
}

export function lastSessionOf(userId: string): number | undefined {
  return state().latest.get(userId);
}
